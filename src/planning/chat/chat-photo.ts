import { compressChatPhoto } from '#media/compress.ts'
import { prepareImageFile } from '#media/convert/prepare.ts'

/** Any photo as a JPEG data URL that is small enough to travel inside a message. */
export async function readChatPhoto(file: File): Promise<string> {
  return compressChatPhoto(await prepareImageFile(file, { maxEdge: 2048, quality: 0.9 }))
}
