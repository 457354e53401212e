import { useState } from 'react'
import { defineTexts } from '#core/config/locale.ts'
import { useChange } from '#core/data/use-change.ts'
import { useTexts } from '#locale/use-locale.ts'
import type { PostActionRequest } from '#posts/publish/publish-server.ts'
import { postActionMutation } from '#posts/publish/queries.ts'
import { usePostDetail } from './post-detail.ts'

const FAILED = defineTexts({ tr: 'İşlem başarısız. Yeniden dene.', en: 'That did not work. Try again.' })

/** Rejects, plans or cancels the plan, with the texts as they stand in the fields. */
export function usePostAction(onDone: () => void) {
  const { post, texts, textActions } = usePostDetail()
  const [videoPercent, setVideoPercent] = useState(0)
  const fallback = useTexts(FAILED)
  const { send, isPending } = useChange(postActionMutation(post.id, setVideoPercent), { onDone, fallback })

  async function apply(action: Omit<PostActionRequest, 'id'>, ifStillHere?: () => void) {
    if (!(await textActions.saveChanges('title'))) return
    setVideoPercent(0)
    await send(
      { id: post.id, caption: texts.caption.value, hashtags: texts.hashtags.value, ...action },
      ifStillHere,
    )
  }

  return { apply, isPending, videoPercent }
}
