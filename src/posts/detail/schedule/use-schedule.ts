import { useState } from 'react'
import { storedValue } from '#posts/detail/own/own-changes.ts'
import type { OwnOfPage } from '#posts/detail/own/use-own-changes.ts'
import { takePendingSchedule } from '#posts/pending-schedule.ts'
import type { Post } from '#posts/post.ts'

/** The plan dialog, and the time that somebody has named for the post: here, earlier, or in the composer. */
export function useSchedule(post: Post, own: OwnOfPage) {
  const [handedOver] = useState(() => takePendingSchedule(post.id))
  const [isOpen, setOpen] = useState(false)
  const wish = storedValue(post, 'time') || handedOver
  return {
    wish,
    named: own.changes.time?.value ?? wish,
    choose: (time = '') => own.set('time', time),
    isOpen,
    setOpen,
  }
}
