import { useQueryClient } from '@tanstack/react-query'
import { useState } from 'react'
import { useChange } from '#core/data/use-change.ts'
import { isUnanswered } from '#core/errors/failure-text.ts'
import { SAVE_FAILED } from '#core/errors/save-failed.ts'
import { tellFailure } from '#core/errors/tell-failure.ts'
import { toast } from '#core/ui/overlay/toast.ts'
import { useTexts } from '#locale/use-locale.ts'
import type { useOptions } from '#posts/detail/options/use-options.ts'
import { stageOf } from '#posts/detail/post-stage.ts'
import { hasRun, type Shown, shownOf } from '#posts/goes-out.ts'
import { getPickedVideo } from '#posts/picked-video.ts'
import { isTextOpen, POST_CHANGED, type Post } from '#posts/post.ts'
import { latestPost, postQuery, savePostTextMutation } from '#posts/queries.ts'
import { SENT_FOR_APPROVAL } from '#posts/review/approval.ts'
import { maySendSample } from '#posts/sample-photo.ts'
import { stopWatching } from '#posts/watch-post.ts'
import {
  isStillShown,
  listChanges,
  type OwnChanges,
  type Sends,
  textsOf,
  toldOf,
  withTexts,
} from './own-changes.ts'
import { PART_NAMES, partsWithNews } from './part-names.ts'
import { useDispute } from './use-dispute.ts'
import type { OwnOfPage } from './use-own-changes.ts'

interface Purpose {
  /** What the action changes beside the texts. */
  also?: Pick<OwnChanges, 'time' | 'accounts'>
  /** Missing where nothing is to go out. */
  sends?: Sends
  /** The owner has seen what would go out, and refuses it. */
  refuses?: boolean
  /** Only the texts are to be stored, and this says so. */
  saved?: string
}

interface Ready {
  /** As it is stored now, with the texts that were changed here. */
  post: Post
  /** The same as the page has shown it, for a call that sends. */
  shown: Shown
  /** What the person still wants of all that was changed here. */
  changes: OwnChanges
}

/** What goes before every action of a post's page. `uncover` brings a post that has changed into view. */
export function usePreparation(
  { shown, areStored }: ReturnType<typeof useOptions>,
  own: OwnOfPage,
  uncover: () => void,
) {
  const { id } = shown
  const client = useQueryClient()
  const sentForApproval = useTexts(SENT_FOR_APPROVAL)
  const changed = useTexts(POST_CHANGED)
  const names = useTexts(PART_NAMES)
  const { dispute, settle } = useDispute(own)
  const [isPreparing, setPreparing] = useState(false)
  const saveFailed = useTexts(SAVE_FAILED)
  const saving = useChange(
    {
      ...savePostTextMutation(),
      // A refusal says itself what to do next.
      onError: (error) => tellFailure(error, isUnanswered(error) ? { title: saveFailed } : {}),
    },
    { quiet: true, onDone: ({ awaitsApproval }) => awaitsApproval && toast.success(sentForApproval) },
  )

  async function saveTexts(now: Post, texts: OwnChanges, saved?: string): Promise<boolean> {
    // Or the saved words would pass for a rewrite whose answer was lost.
    stopWatching(id)
    const { productName, caption, hashtags, edits } = withTexts(now, texts)
    const request = { id, productName: productName ?? '', caption, hashtags, edits }
    const isSaved = await saving.send(
      request,
      ({ awaitsApproval }) => saved && !awaitsApproval && toast.success(saved),
    )
    if (isSaved) own.release(texts)
    return isSaved
  }

  /** Whether the action would meet the post that the page shows. */
  function isAsExpected(now: Post, { also, sends, saved }: Purpose): boolean {
    // Words for a draft would bring back what somebody has refused meanwhile.
    if (stageOf(now) === 'rejected' && stageOf(shown) !== 'rejected') return false
    // What is right for a draft may be wrong for a plan that somebody has made of it meanwhile.
    if (!saved && sends !== 'plan' && stageOf(now) !== stageOf(shown) && !(sends && hasRun(now))) return false
    if (!sends) return true
    const { videoSize, videoUrl } = getPickedVideo(now) ? now : shown
    return isStillShown({ ...shown, videoSize, videoUrl }, now, { ...textsOf(own.changes), ...also }, sends)
  }

  /**
   * Reads the post anew, has the person choose where somebody else has changed the same, and stores the texts that were
   * changed here. Without an answer, the action must not follow.
   */
  async function prepare(purpose: Purpose = {}): Promise<Ready | undefined> {
    const { also, saved } = purpose
    if (isPreparing) return undefined
    setPreparing(true)
    try {
      if (!(await areStored())) return undefined
      const now = await latestPost(client, id)
      if (!isAsExpected(now, purpose)) {
        uncover()
        const news = partsWithNews(shown, now, own.changes).map((part) => names[part])
        toast(changed, { description: news.join(', ') })
        return undefined
      }
      if (purpose.sends && !purpose.refuses && !(await maySendSample(now))) return undefined
      // The words for a post that has gone out meanwhile stay on the page, which says that they were not saved.
      const isOpen = isTextOpen(now)
      const changes = await settle(now, { ...(isOpen && textsOf(own.changes)), ...also })
      if (!changes) return undefined
      own.markSent(changes)
      const texts = textsOf(changes)
      if (listChanges(texts).length > 0) {
        if (!(await saveTexts(now, texts, saved))) return undefined
      } else if (saved && isOpen) toast.success(saved)
      return {
        post: client.getQueryData(postQuery(id).queryKey) ?? now,
        shown: { ...shownOf(withTexts(now, texts)), ...toldOf(shown, texts) },
        changes,
      }
    } catch (error) {
      tellFailure(error)
      void client.invalidateQueries({ queryKey: postQuery(id).queryKey })
      return undefined
    } finally {
      setPreparing(false)
    }
  }

  return { prepare, dispute, isPreparing, isSaving: saving.isPending, storeTexts: saving.send }
}
