import { useQueryClient } from '@tanstack/react-query'
import { useState } from 'react'
import { defineTexts } from '#core/config/locale.ts'
import { useTexts } from '#locale/use-locale.ts'
import type { Post } from '#posts/post.ts'
import { postActionMutation } from '#posts/publish/queries.ts'
import type { PostActionRequest } from '#posts/publish/requests.ts'
import { postQuery } from '#posts/queries.ts'
import { usePostChange } from '#posts/use-post-change.ts'
import { MAYBE_DONE } from '#posts/watch-post.ts'
import { usePostDetail } from './post-detail.ts'

const FAILED = defineTexts({ tr: 'İşlem başarısız. Yeniden dene.', en: 'That did not work. Try again.' })

function hasHappened(post: Post, { action, scheduledAt, platforms = [] }: PostActionRequest): boolean {
  if (action === 'reject') return post.status === 'rejected'
  if (action === 'cancel_schedule') return post.status !== 'scheduled' && !post.scheduledAt
  return (
    post.status === 'scheduled' &&
    post.scheduledAt === scheduledAt &&
    post.targets.join() === platforms.join()
  )
}

/** Rejects, plans or cancels the plan, with the texts as they stand in the fields. `onDone` gets the new post. */
export function usePostAction(onDone: (post: Post | undefined) => void) {
  const { post, texts, textActions } = usePostDetail()
  const client = useQueryClient()
  const [videoPercent, setVideoPercent] = useState(0)
  const { send, isPending } = usePostChange(post.id, postActionMutation(post.id, setVideoPercent), {
    fallback: useTexts(FAILED),
    maybe: useTexts(MAYBE_DONE),
    onDone: () => onDone(client.getQueryData(postQuery(post.id).queryKey)),
    answerIn: (now, request) => now && hasHappened(now, request) && ({ ok: true } as const),
  })

  async function apply(action: Omit<PostActionRequest, 'id'>, ifStillHere?: () => void): Promise<boolean> {
    if (!(await textActions.saveChanges('title'))) return false
    setVideoPercent(0)
    const request = { id: post.id, caption: texts.caption.value, hashtags: texts.hashtags.value, ...action }
    return send(request, ifStillHere)
  }

  return { apply, isPending, videoPercent }
}
