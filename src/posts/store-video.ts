import { fetchBlob } from '#media/data-url.ts'
import { uploadImageBlob } from '#media/upload/upload-image-blob.ts'
import { attachPostVideo } from './operations.ts'
import { addressOfPicked, setPickedVideo } from './picked-video.ts'
import { livePlatforms, type Post } from './post.ts'

function videoExtension({ type, name }: File): 'mov' | 'mp4' {
  return /quicktime|\.mov$/i.test(`${type} ${name}`) ? 'mov' : 'mp4'
}

async function coverOf(file: File): Promise<Blob> {
  const { captureVideoCover } = await import('#media/video-cover.ts')
  return fetchBlob((await captureVideoCover(file)).cover)
}

type OnProgress = (percentage: number) => void

interface Transfer {
  stored: Promise<string>
  followers: Set<OnProgress>
}

/** Whoever needs a file that is already on its way waits for the same upload. */
const underWay = new Map<File, Transfer>()

async function transfer(
  postId: string,
  file: File,
  pickedFor: Post | undefined,
  onProgress: OnProgress,
): Promise<string> {
  const cover = pickedFor && (await coverOf(file))
  const { assetId, ref } = await uploadImageBlob(file, videoExtension(file), 'video', onProgress)
  const picked = cover && {
    coverId: (await uploadImageBlob(cover, 'jpg', 'processed')).assetId,
    live: livePlatforms(pickedFor),
  }
  const { untilAnswered } = await import('#media/upload/upload-client.ts')
  await untilAnswered(() => attachPostVideo({ data: { postId, assetId, ...picked } }))
  setPickedVideo(postId, file, ref)
  return ref
}

/**
 * Leaves a post's video with the server, which publishes from it when this device is away. Once for each file. One that
 * was picked for a post which is there already brings its cover. Answers where the server plays it.
 */
export async function storePostVideo(
  postId: string,
  file: File,
  { pickedFor, onProgress }: { pickedFor?: Post; onProgress?: OnProgress } = {},
): Promise<string> {
  const stored = addressOfPicked(postId, file)
  if (stored) return stored
  let sending = underWay.get(file)
  if (!sending) {
    const followers = new Set<OnProgress>()
    const tell: OnProgress = (percentage) => followers.forEach((follow) => follow(percentage))
    sending = {
      stored: transfer(postId, file, pickedFor, tell).finally(() => underWay.delete(file)),
      followers,
    }
    underWay.set(file, sending)
  }
  if (onProgress) sending.followers.add(onProgress)
  return sending.stored
}
