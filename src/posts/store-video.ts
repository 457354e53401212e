import { uploadImageBlob } from '#media/upload/upload-image-blob.ts'
import { attachPostVideo } from './operations.ts'

const storedVideos = new Map<string, File>()

function videoExtension({ type, name }: File): 'mov' | 'mp4' {
  return /quicktime|\.mov$/i.test(`${type} ${name}`) ? 'mov' : 'mp4'
}

/** Leaves a post's video with the server, which publishes from it when this device is away. Once for each file. */
export async function storePostVideo(
  postId: string,
  file: File,
  onProgress?: (percentage: number) => void,
): Promise<void> {
  if (storedVideos.get(postId) === file) return
  const { assetId } = await uploadImageBlob(file, videoExtension(file), 'video', onProgress)
  const { untilAnswered } = await import('#media/upload/upload-client.ts')
  await untilAnswered(() => attachPostVideo({ data: { postId, assetId } }))
  storedVideos.set(postId, file)
}
