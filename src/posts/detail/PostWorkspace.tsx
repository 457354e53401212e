/*
 * Lays out the page of one post. `usePostState` builds a single detail object, and
 * PostDetailContext hands it to the parts below, which is how RunResults or AccountsSection get
 * their data without props. The stage and whether the text is open decide which parts stand.
 * Several of them are fetched with an import of their own, some with a skeleton in their place
 * meanwhile. A post that is gone replaces the whole page with PostMissing.
 */
import { useState } from 'react'
import { pageUsable } from '#core/browser/page-usable.ts'
import { FailureLine } from '#core/errors/FailureLine.tsx'
import { lazyDialog, lazyPart } from '#core/ui/lazy-part.tsx'
import { Skeleton } from '#core/ui/status/Skeleton.tsx'
import type { Post } from '#posts/post.ts'
import { PostHead } from './head/PostHead.tsx'
import { PostStand } from './head/PostStand.tsx'
import { NextStepBar } from './NextStepBar.tsx'
import { PostDetailContext } from './post-detail.ts'
import { ApprovalLine } from './review/ApprovalLine.tsx'
import { PostScheduleDialog } from './schedule/PostScheduleDialog.tsx'
import { PublishedText } from './text/PublishedText.tsx'
import { TextSection } from './text/TextSection.tsx'
import { usePostState } from './use-post-state.ts'

/**
 * The loader has to resolve to the component itself, so it picks the named export out of the
 * imported module.
 */
const AccountsSection = lazyPart(async () => (await import('./accounts/AccountsSection.tsx')).AccountsSection)
const PlanBreaks = lazyPart(async () => (await import('./schedule/PlanBreaks.tsx')).PlanBreaks)
const PostExtras = lazyPart(async () => (await import('./PostExtras.tsx')).PostExtras)
const PostMissing = lazyPart(async () => (await import('./PostMissing.tsx')).PostMissing)
const PostNotices = lazyPart(
  async () => (await import('./head/PostNotices.tsx')).PostNotices,
  // Most posts have none.
  pageUsable,
)
const PostReviewPanel = lazyPart(
  async () => (await import('#posts/review/PostReviewPanel.tsx')).PostReviewPanel,
)
const RunResults = lazyPart(async () => (await import('./accounts/RunResults.tsx')).RunResults)
const ScheduledPostPanel = lazyPart(
  async () => (await import('./schedule/ScheduledPostPanel.tsx')).ScheduledPostPanel,
)
const VideoBox = lazyPart(async () => (await import('./media/VideoBox.tsx')).VideoBox)
/**
 * Rendered only while there is a `dispute`, whose fields are spread as its props.
 */
const WhichStays = lazyDialog(async () => (await import('./own/WhichStays.tsx')).WhichStays)
const TikTokPostDialog = lazyDialog(
  async () => (await import('#posts/publish/TikTokPostDialog.tsx')).TikTokPostDialog,
)

interface PostWorkspaceProps {
  /**
   * When true, nothing of the workspace is rendered, whatever `readError` says.
   */
  post: Post
  isGone: boolean
  /** Why the post could not be read again, so that what is shown may be out of date. */
  readError: Error | null
}

export function PostWorkspace({ post, isGone, readError }: PostWorkspaceProps) {
  // Runs before the `isGone` branch, because hooks must be called in the same order on every
  // render and because that branch still needs what was typed, which is in `own`.
  const detail = usePostState(post)
  const { stage, isTextOpen, own, video, dispute } = detail
  const isVideo = post.mediaKind === 'video'
  // A file that has to be picked or sent again is the first thing to do; its box does not move once that is done.
  const [isFileFirst] = useState((video.isMissing || video.isOnlyHere) && stage !== 'planned')
  // Placed at one of two spots below, and the opposite tests on `isFileFirst` keep it from
  // standing twice. A draft whose video is missing at the first render gets the box above the
  // text, and it stays there after the file arrives. For a photo, or while the text is closed,
  // this is false and renders nothing.
  const videoBox = isVideo && isTextOpen && <VideoBox fallback={<Skeleton className="h-44" />} />
  // The typed caption is handed on only if it differs from the stored one. Otherwise there is
  // nothing to rescue, and `undefined` keeps the field away.
  if (isGone)
    return <PostMissing fallback={null} unsaved={own.caption === post.caption ? undefined : own.caption} />

  return (
    <PostDetailContext value={detail}>
      <div className="post-layout">
        <PostHead />
        <PostStand />
        <div className="grid grid-cols-1 content-start gap-5">
          {/* What has happened, and what waits for the reader. */}
          {/* An action that fails for the same reason says so itself. */}
          <FailureLine isTold error={readError} />
          <RunResults />
          <ApprovalLine />
          <PostNotices />
          <PlanBreaks />
          {stage === 'planned' && <ScheduledPostPanel fallback={<Skeleton className="h-36" />} />}
          {isFileFirst && videoBox}

          {isTextOpen ? <TextSection /> : <PublishedText />}
          {detail.review.areNotesOpen && (
            <PostReviewPanel postId={post.id} fallback={<Skeleton className="h-28" />} />
          )}
          {isTextOpen && <AccountsSection fallback={<Skeleton className="h-64" />} />}
          {!isFileFirst && videoBox}
          <PostExtras fallback={<Skeleton className="h-64" />} />
        </div>
      </div>
      <NextStepBar />
      <PostScheduleDialog />
      {dispute && <WhichStays {...dispute} />}
      {isVideo && <TikTokPostDialog {...detail.run.tiktokDialog} />}
    </PostDetailContext>
  )
}
