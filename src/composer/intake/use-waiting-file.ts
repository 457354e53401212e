import { useEffect } from 'react'
import { changeCrop } from '#composer/draft/crop-store.ts'
import { currentDraft, useWordlessDraft } from '#composer/draft/draft-store.ts'
import { keptPosts } from '#composer/draft/kept-posts.ts'
import { isIntakeOpen } from './intake.ts'
import { handlePhotoFile } from './take-photo.ts'
import { handleVideoFile } from './take-video.ts'

async function readWaitingFile(): Promise<void> {
  const { waiting, mediaKind } = currentDraft()
  const { crop } = keptPosts.get()
  if (!waiting?.file || isIntakeOpen()) return
  if (mediaKind === 'video') return handleVideoFile(waiting.file)
  if ((await handlePhotoFile(waiting.file)) && crop) changeCrop(crop)
}

/** Makes the photo or the video again of the file that an earlier page has left. Names a file that is gone. */
export function useWaitingFile(): string | undefined {
  const { waiting } = useWordlessDraft()
  useEffect(() => void readWaitingFile(), [waiting])
  return waiting && !waiting.file ? waiting.name : undefined
}
