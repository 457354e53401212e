import { useState } from 'react'
import { toDateTimeLocalValue } from '#locale/dates.ts'
import { takePendingSchedule } from '#posts/pending-schedule.ts'
import type { Post } from '#posts/post.ts'

/** The plan dialog, and the time that somebody has named for the post: here, earlier, or in the composer. */
export function useSchedule(post: Post) {
  const [handedOver] = useState(() => takePendingSchedule(post.id))
  const [chosen, choose] = useState<string>()
  const [isOpen, setOpen] = useState(false)
  const stored = toDateTimeLocalValue(post.scheduledAt) || undefined
  if (chosen && chosen === stored) choose(undefined)
  const wish = stored ?? handedOver
  return { wish, named: chosen ?? wish, choose, isOpen, setOpen }
}
