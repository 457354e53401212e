import { useState } from 'react'
import { useTexts } from '#locale/use-locale.ts'
import { NOT_SCHEDULED } from './post-status.ts'
import { isDraft, type Post } from './post.ts'

interface CardTimeProps {
  post: Pick<Post, 'status' | 'createdAt' | 'scheduledAt' | 'publishedAt'>
  format: (time: string, now: number) => string
}

/** The time that matters, as on the post's page: a wished one is no plan, and counts as none once it has passed. */
export function CardTime({ post: { status, createdAt, scheduledAt, publishedAt }, format }: CardTimeProps) {
  const [now] = useState(Date.now)
  const notScheduled = useTexts(NOT_SCHEDULED)
  const isWished = isDraft(status) && Date.parse(scheduledAt ?? '') > now
  const due = isWished || !isDraft(status) ? scheduledAt : null

  return (
    <span className="ml-auto text-end text-smallest text-soft tabular-nums">
      {isWished && <span className="block">{notScheduled} </span>}
      {format(publishedAt || due || createdAt, now)}
    </span>
  )
}
