/*
 * Carries out an action on a post's plan or rejects the post. `apply` prepares the page's changes,
 * builds the request from what came back, sends it, and releases the wished time and accounts once
 * it has worked. `hasHappened` recognises from a post record that a request took effect.
 */
import { useQueryClient } from '@tanstack/react-query'
import { useState } from 'react'
import { defineTexts } from '#core/config/locale.ts'
import { wallToInstant } from '#locale/dates.ts'
import { useTexts } from '#locale/use-locale.ts'
import type { Post } from '#posts/post.ts'
import { postActionMutation } from '#posts/publish/queries.ts'
import type { PostActionRequest } from '#posts/publish/requests.ts'
import { postQuery } from '#posts/queries.ts'
import { usePostChange } from '#posts/use-post-change.ts'
import { MAYBE_DONE } from '#posts/watch-post.ts'
import { accountsToSend, type OwnChanges, storedValue } from './own/own-changes.ts'
import { usePostDetail } from './post-detail.ts'

const FAILED = defineTexts({ tr: 'İşlem başarısız. Yeniden dene.', en: 'That did not work. Try again.' })

function hasHappened(post: Post, request: PostActionRequest) {
  const { action, scheduledAt, platforms = post.targets, shown } = request
  if (action === 'reject') return post.status === 'rejected'
  if (action === 'cancel_schedule') return post.status !== 'scheduled' && !post.scheduledAt
  // The accounts must match in order too, since the joined strings are compared. If the page
  // showed a hold and the owner is not asked, time and accounts may have matched before the
  // request, so the hold must also have gone or changed.
  return (
    post.status === 'scheduled' &&
    post.scheduledAt === scheduledAt &&
    post.targets.join() === platforms.join() &&
    (shown?.toOwner || !shown?.heldBy || post.heldBy !== shown.heldBy || post.heldWords !== shown.heldWords)
  )
}

/** Rejects, plans or cancels the plan. `onDone` gets the new post. */
export function usePostAction(onDone: (post: Post | undefined) => void) {
  const { post, own, prepare, review } = usePostDetail()
  const client = useQueryClient()
  const [videoPercent, setVideoPercent] = useState(0)
  const { send, isPending } = usePostChange(post.id, postActionMutation(post.id, setVideoPercent), {
    fallback: useTexts(FAILED),
    maybe: useTexts(MAYBE_DONE),
    // Read from the cache when the call is done, because `post` here belongs to an earlier render.
    onDone: () => onDone(client.getQueryData(postQuery(post.id).queryKey)),
    answerIn: (now, request) => now && hasHappened(now, request) && ({ ok: true } as const),
  })

  /** Only a plan has a time and accounts; what was not changed here is taken from the record. */
  async function apply(
    action: PostActionRequest['action'],
    wished: Pick<OwnChanges, 'time' | 'accounts'> = {},
    ifStillHere?: () => void,
  ): Promise<boolean> {
    const ready = await prepare({ also: wished, sends: action === 'schedule' ? 'plan' : undefined })
    if (!ready) return false
    setVideoPercent(0)
    // A changed time wins over the stored one. Both come from `ready`, so they fit the post that
    // was prepared.
    const time = ready.changes.time?.value ?? storedValue(ready.post, 'time')
    const plan = {
      scheduledAt: wallToInstant(time) ?? '',
      platforms: accountsToSend(ready.post, ready.changes),
    }
    // For other actions the spread adds nothing, so a rejection or cancellation carries neither
    // time nor accounts.
    const isDone = await send(
      {
        id: post.id,
        shown: { ...ready.shown, toOwner: review.mustWait },
        action,
        ...(action === 'schedule' && plan),
      },
      ifStillHere,
    )
    // After a failure the wished values stay, so the person can try again without choosing them
    // anew.
    if (isDone) own.release(wished)
    return isDone
  }

  return { apply, isPending, videoPercent }
}
