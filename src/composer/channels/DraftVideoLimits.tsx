import { useWordlessDraft } from '#composer/draft/draft-store.ts'
import { instagramFormatOf } from '#composer/draft/frame.ts'
import { VideoLimits } from '#platforms/rules/VideoLimits.tsx'
import { draftTargets } from './selection.ts'

/** Stands beside the picked video, and beside the accounts, where a tick may add to it. */
export function DraftVideoLimits() {
  const draft = useWordlessDraft()
  const { videoFile, videoSeconds } = draft
  if (!videoFile) return null
  return (
    <VideoLimits
      platforms={draftTargets(draft).ruleTargets}
      bytes={videoFile.size}
      seconds={videoSeconds}
      isStory={instagramFormatOf(draft) === 'story'}
    />
  )
}
