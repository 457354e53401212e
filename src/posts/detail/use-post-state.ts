import { useIsMutating, useQuery } from '@tanstack/react-query'
import { useState } from 'react'
import { useMinute } from '#locale/clock.ts'
import {
  initialTargets,
  isLiveOn,
  isPublished,
  isBareStory,
  isTextOpen,
  livePlatforms,
  type Post,
} from '#posts/post.ts'
import { postChangeKey } from '#posts/publish/queries.ts'
import { usePublishRun } from '#posts/publish/use-publish-run.ts'
import { postLocationOffMutation, postLocationOffQuery } from '#posts/queries.ts'
import { useAccounts } from './accounts/use-accounts.ts'
import { usePickedVideo } from './media/use-picked-video.ts'
import { usePostSwitch } from './options/use-post-switch.ts'
import { stageOf } from './post-stage.ts'
import { useReview } from './review/use-review.ts'
import { useSchedule } from './schedule/use-schedule.ts'
import { useCaptionTabs } from './text/use-caption-tabs.ts'
import { usePostTexts } from './text/use-post-texts.ts'
import { useTextActions } from './text/use-text-actions.ts'

/** The pieces of state of a post's page, and what follows from several of them. */
export function usePostState(post: Post, isFresh: boolean) {
  const [targets, setTargets] = useState(() => initialTargets(post))
  // A member may ask for other accounts while the owner has the page open.
  const asked = post.approval === 'pending' ? post.targets.join() : undefined
  const [lastAsked, setLastAsked] = useState(asked)
  if (asked && asked !== lastAsked) {
    setLastAsked(asked)
    setTargets(initialTargets(post))
  }
  const now = useMinute()
  const [showsSource, setShowsSource] = useState(false)
  const [areCommentsOn, setCommentsOn] = useState<boolean>()
  const accounts = useAccounts()
  const video = usePickedVideo(post.id)
  const texts = usePostTexts(post, isFresh)
  const caption = useCaptionTabs(isTextOpen(post) ? texts.caption.value : post.caption, texts.caption.set)
  const textActions = useTextActions(post, texts)
  const schedule = useSchedule(post)
  const review = useReview(post)
  const storedOff = useQuery(postLocationOffQuery(post.id)).data?.off ?? false
  const locationOff = usePostSwitch(storedOff, postLocationOffMutation(post.id))
  const isMoving = useIsMutating({ mutationKey: postChangeKey(post.id) }) > 0
  const isChanging = isMoving || textActions.saving || textActions.rewriting
  const run = usePublishRun({
    post,
    platforms: targets,
    caption: texts.caption.value,
    hashtags: texts.hashtags.value,
    noLocation: locationOff.on,
    video: video.file,
    videoDurationSec: video.durationSec,
    busy: isChanging,
    saveTitle: () => textActions.saveChanges('title'),
  })

  return {
    post,
    now,
    stage: stageOf(post, schedule.wish, now),
    published: isPublished(post.status),
    live: livePlatforms(post),
    isAllSent: isLiveOn(post, targets),
    isTextOpen: isTextOpen(post),
    /** What would be typed now would be replaced by the rewrite, or miss the run. */
    isTextHeld: textActions.rewriting || run.busy,
    isBareStory: isBareStory(post, targets),
    shownImage: showsSource ? post.originalImage : post.processedImage,
    /** Something is changing the post, and nothing else may start. */
    busy: isChanging || run.busy,
    targets,
    setTargets,
    showsSource,
    setShowsSource,
    /** As the comments' card last reported it. */
    areCommentsOn,
    setCommentsOn,
    accounts,
    video,
    texts,
    caption,
    textActions,
    schedule,
    review,
    locationOff,
    run,
  }
}

export type PostDetail = ReturnType<typeof usePostState>
