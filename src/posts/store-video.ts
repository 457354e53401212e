import { fetchBlob } from '#media/data-url.ts'
import { uploadImageBlob } from '#media/upload/upload-image-blob.ts'
import { attachPostVideo } from './operations.ts'
import { addressOfPicked, setPickedVideo } from './picked-video.ts'
import { livePlatforms, type Post } from './post.ts'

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
 * was picked for a post which is there already brings its cover. Answers where the server plays it.
 */
export async function storePostVideo(
  postId: string,
  file: File,
  { pickedFor, onProgress }: { pickedFor?: Post; onProgress?: (percentage: number) => void } = {},
): Promise<string> {
  const stored = addressOfPicked(postId, file)
  if (stored) return stored
  const picked = pickedFor && { coverId: await storeCover(file), live: livePlatforms(pickedFor) }
  const { assetId, ref } = await uploadImageBlob(file, videoExtension(file), 'video', onProgress)
  const { untilAnswered } = await import('#media/upload/upload-client.ts')
  await untilAnswered(() => attachPostVideo({ data: { postId, assetId, ...picked } }))
  setPickedVideo(postId, file, ref)
  return ref
}
