import { useState } from 'react'
import { FailureLine } from '#core/errors/FailureLine.tsx'
import { lazyDialog, lazyPart } from '#core/ui/lazy-part.tsx'
import { Skeleton } from '#core/ui/status/Skeleton.tsx'
import type { Post } from '#posts/post.ts'
import { AccountsSection } from './accounts/AccountsSection.tsx'
import { LiveLinks } from './accounts/LiveLinks.tsx'
import { PostMedia } from './media/PostMedia.tsx'
import { VideoBox } from './media/VideoBox.tsx'
import { PostDetailContext } from './post-detail.ts'
import { PostHead } from './PostHead.tsx'
import { PostMissing } from './PostMissing.tsx'
import { PostScheduleDialog } from './schedule/PostScheduleDialog.tsx'
import { ScheduledPostPanel } from './schedule/ScheduledPostPanel.tsx'
import { ShareBar } from './ShareBar.tsx'
import { TextSection } from './text/TextSection.tsx'
import { usePostState } from './use-post-state.ts'

const PostExtras = lazyPart(async () => (await import('./PostExtras.tsx')).PostExtras)
const TikTokPostDialog = lazyDialog(
  async () => (await import('#posts/publish/TikTokPostDialog.tsx')).TikTokPostDialog,
)

interface PostWorkspaceProps {
  post: Post
  isGone: boolean
  /** Why the post could not be read again, so that what is shown may be out of date. */
  readError: Error | null
}

export function PostWorkspace({ post, isGone, readError }: PostWorkspaceProps) {
  const detail = usePostState(post)
  const { caption } = detail.texts
  const isVideo = post.mediaKind === 'video'
  // A file that has to be picked again is the first thing to do; its box does not move once it is picked.
  const [isFileFirst] = useState(!detail.video.file && post.status !== 'scheduled')
  const videoBox = isVideo && <VideoBox />
  if (isGone) return <PostMissing unsaved={caption.isChanged ? caption.value : undefined} />

  return (
    <PostDetailContext value={detail}>
      <div className="post-layout">
        <PostHead />
        <PostMedia />
        <div className="grid grid-cols-1 content-start gap-8">
          <FailureLine error={readError} />
          <LiveLinks />
          <ScheduledPostPanel />
          {isFileFirst && videoBox}
          <TextSection />
          <AccountsSection />
          {!isFileFirst && videoBox}
          <PostExtras fallback={<Skeleton className="h-96" />} />
        </div>
      </div>
      <ShareBar />
      <PostScheduleDialog />
      {isVideo && <TikTokPostDialog {...detail.run.tiktokDialog} />}
    </PostDetailContext>
  )
}
