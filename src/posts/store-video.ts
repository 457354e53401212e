import { fetchBlob } from '#media/data-url.ts'
import { uploadImageBlob } from '#media/upload/upload-image-blob.ts'
import { attachPostVideo } from './operations.ts'

const storedVideos = new Map<string, File>()

function videoExtension({ type, name }: File): 'mov' | 'mp4' {
  return /quicktime|\.mov$/i.test(`${type} ${name}`) ? 'mov' : 'mp4'
}

async function storeCover(file: File): Promise<string> {
  const { captureVideoCover } = await import('#media/video-cover.ts')
  const { cover } = await captureVideoCover(file)
  return (await uploadImageBlob(await fetchBlob(cover), 'jpg', 'processed')).assetId
}

/**
 * Leaves a post's video with the server, which publishes from it when this device is away. Once for each file. One that
 * was picked for a post which is there already brings its cover.
 */
export async function storePostVideo(
  postId: string,
  file: File,
  { isNew, onProgress }: { isNew?: boolean; onProgress?: (percentage: number) => void } = {},
): Promise<void> {
  if (storedVideos.get(postId) === file) return
  const coverId = isNew ? await storeCover(file) : undefined
  const { assetId } = await uploadImageBlob(file, videoExtension(file), 'video', onProgress)
  const { untilAnswered } = await import('#media/upload/upload-client.ts')
  await untilAnswered(() => attachPostVideo({ data: { postId, assetId, coverId } }))
  storedVideos.set(postId, file)
}
