import { useIsMutating } from '@tanstack/react-query'
import { useState } from 'react'
import type { PlatformId } from '#core/config/platforms.ts'
import { useMinute } from '#locale/clock.ts'
import {
  isApproved,
  isBareStory,
  isLiveOn,
  isPublished,
  isTextOpen,
  livePlatforms,
  type Post,
  targetsLeft,
} from '#posts/post.ts'
import { postChangeKey } from '#posts/publish/queries.ts'
import { usePublishRun } from '#posts/publish/use-publish-run.ts'
import { useAccounts } from './accounts/use-accounts.ts'
import { usePickedVideo } from './media/use-picked-video.ts'
import { useOptions } from './options/use-options.ts'
import { accountsToSend, listChanges, platformsIn, textsOf } from './own/own-changes.ts'
import { useOwnChanges } from './own/use-own-changes.ts'
import { usePreparation } from './own/use-preparation.ts'
import { stageOf } from './post-stage.ts'
import { useReview } from './review/use-review.ts'
import { useSchedule } from './schedule/use-schedule.ts'
import { useCaptionTabs } from './text/use-caption-tabs.ts'
import { useTextActions } from './text/use-text-actions.ts'

/** The pieces of state of a post's page, and what follows from several of them. */
export function usePostState(post: Post) {
  const own = useOwnChanges(post)
  const targets = platformsIn(own.valueOf('accounts'))
  const now = useMinute()
  const [showsSource, setShowsSource] = useState(false)
  const [areCommentsOn, setCommentsOn] = useState<boolean>()
  const accounts = useAccounts()
  const video = usePickedVideo(post)
  const options = useOptions(post)
  const schedule = useSchedule(post, own)
  const preparation = usePreparation(options, own, () => {
    schedule.setOpen(false)
    window.scrollTo({ top: 0 })
  })
  const { prepare, dispute } = preparation
  const textActions = useTextActions(post.id, own, preparation)
  const review = useReview(post)
  const isMoving = useIsMutating({ mutationKey: postChangeKey(post.id) }) > 0
  const isChanging = isMoving || preparation.isPreparing || textActions.rewriting
  const isAsApproved =
    isApproved({ approval: review.approval, status: post.status }) &&
    listChanges(textsOf(own.changes)).length === 0 &&
    targets.every((platform) => post.targets.includes(platform))
  const asksOwner = review.mustWait && !isAsApproved
  const run = usePublishRun({
    post,
    platforms: targets,
    // Until it has come, the server goes by what is stored.
    noLocation: options.shown.locationOff,
    video: video.file,
    videoDurationSec: video.durationSec,
    busy: isChanging,
    async prepare() {
      const ready = await prepare({ also: { accounts: own.changes.accounts }, sends: 'all' })
      if (!ready) return undefined
      const shown = { ...ready.shown, toOwner: asksOwner }
      return { ...ready, shown, targets: accountsToSend(ready.post, ready.changes) }
    },
  })

  const stage = stageOf(post, schedule.wish, now)
  /** The owner's decision, which stores the texts too. */
  const isToDecide = review.approval === 'pending' && review.mayDecide

  return {
    post,
    now,
    stage,
    isToDecide,
    /** Sharing only asks the owner. What they have approved goes out as it is, to those accounts or fewer. */
    asksOwner,
    /** A plan goes out by itself, with the texts that are stored. */
    savesInBar: stage === 'planned' && !isToDecide,
    /** As a plan stands, it reaches one of its accounts at least. */
    goesOut:
      !post.heldBy && targetsLeft(post).some((platform) => !accounts.lacks([platform], post.scheduledAt)),
    published: isPublished(post.status),
    live: livePlatforms(post),
    isAllSent: isLiveOn(post, targets),
    isTextOpen: isTextOpen(post),
    /** What would be typed now would be replaced by the rewrite, or miss the run. */
    isTextHeld: textActions.rewriting || run.busy,
    isBareStory: isBareStory(post, targets),
    /** On Instagram, whatever other platforms get. */
    isStory: isBareStory(post, ['instagram']),
    shownImage: showsSource ? post.originalImage : post.processedImage,
    /** Something is changing the post, and nothing else may start. */
    busy: isChanging || run.busy,
    targets,
    setTargets: (chosen: PlatformId[]) => own.set('accounts', chosen.join(' ')),
    showsSource,
    setShowsSource,
    /** As the comments' card last reported it. */
    areCommentsOn,
    setCommentsOn,
    accounts,
    video,
    own,
    prepare,
    dispute,
    caption: useCaptionTabs(post, own),
    textActions,
    schedule,
    review,
    options,
    run,
  }
}

export type PostDetail = ReturnType<typeof usePostState>
