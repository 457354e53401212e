import { useQueryClient } from '@tanstack/react-query'
import { useState } from 'react'
import { useChange } from '#core/data/use-change.ts'
import { SAVE_FAILED } from '#core/errors/save-failed.ts'
import { tellFailure } from '#core/errors/tell-failure.ts'
import { toast } from '#core/ui/overlay/toast.ts'
import { useTexts } from '#locale/use-locale.ts'
import { normalizeHashtagText } from '#platforms/caption/hashtags.ts'
import { stageOf } from '#posts/detail/post-stage.ts'
import { isTextOpen, POST_CHANGED, type Post } from '#posts/post.ts'
import { latestPost, postQuery, savePostTextMutation } from '#posts/queries.ts'
import { SENT_FOR_APPROVAL } from '#posts/review/approval.ts'
import { stopWatching } from '#posts/watch-post.ts'
import { captionWith, listChanges, type OwnChanges, textsOf } from './own-changes.ts'
import { useDispute } from './use-dispute.ts'
import type { OwnOfPage } from './use-own-changes.ts'

interface Ready {
  /** As it is stored now, with the texts that were changed here. */
  post: Post
  /** What the person still wants of all that was changed here. */
  changes: OwnChanges
}

/** What goes before every action of a post's page. */
export function usePreparation(post: Post, own: OwnOfPage) {
  const { id } = post
  const client = useQueryClient()
  const sentForApproval = useTexts(SENT_FOR_APPROVAL)
  const changed = useTexts(POST_CHANGED)
  const { dispute, settle } = useDispute(own)
  const [isPreparing, setPreparing] = useState(false)
  const saving = useChange(savePostTextMutation(), {
    title: useTexts(SAVE_FAILED),
    onDone: ({ awaitsApproval }) => awaitsApproval && toast.success(sentForApproval),
  })

  async function saveTexts(now: Post, texts: OwnChanges, saved?: string): Promise<boolean> {
    // Or the saved words would pass for a rewrite whose answer was lost.
    stopWatching(id)
    const request = {
      id,
      productName: texts.title?.value ?? now.productName ?? '',
      caption: captionWith(now, texts),
      hashtags: normalizeHashtagText(texts.hashtags?.value ?? now.hashtags),
      edits: now.edits,
    }
    const isSaved = await saving.send(
      request,
      ({ awaitsApproval }) => saved && !awaitsApproval && toast.success(saved),
    )
    if (isSaved) own.release(texts)
    return isSaved
  }

  /**
   * Reads the post anew, has the person choose where somebody else has changed the same, and stores the texts that were
   * changed here. `also` is what else the action changes. Without an answer, the action must not follow.
   */
  async function prepare(
    also: Pick<OwnChanges, 'time' | 'accounts'> = {},
    saved?: string,
  ): Promise<Ready | undefined> {
    if (isPreparing) return undefined
    setPreparing(true)
    try {
      const now = await latestPost(client, id)
      // What is right for a draft may be wrong for a plan that somebody has made of it meanwhile.
      if (!saved && stageOf(now) !== stageOf(post)) {
        toast(changed)
        return undefined
      }
      // The words for a post that has gone out meanwhile stay on the page, which says that they were not saved.
      const isOpen = isTextOpen(now)
      const changes = await settle(now, { ...(isOpen && textsOf(own.changes)), ...also })
      if (!changes) return undefined
      own.markSent(changes)
      const texts = textsOf(changes)
      if (listChanges(texts).length > 0) {
        if (!(await saveTexts(now, texts, saved))) return undefined
      } else if (saved && isOpen) toast.success(saved)
      return { post: client.getQueryData(postQuery(id).queryKey) ?? now, changes }
    } catch (error) {
      tellFailure(error)
      void client.invalidateQueries({ queryKey: postQuery(id).queryKey })
      return undefined
    } finally {
      setPreparing(false)
    }
  }

  return { prepare, dispute, isPreparing, isSaving: saving.isPending }
}
