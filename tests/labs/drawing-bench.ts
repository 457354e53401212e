import type { PostImageRequest } from '#media/compose/request.ts'
import { convertImageFile } from '#media/convert/convert-file.ts'
import { readBlobAsDataUrl } from '#media/data-url.ts'
import { processPostImage } from '#media/process.ts'
import { cameraPhoto } from './intake-bench.ts'

/** The master of a 12-megapixel photo as a data URL, the form that costs most to hand to the worker. */
export async function masterPhoto(): Promise<string> {
  const file = new File([Uint8Array.fromBase64(await cameraPhoto(3000, 4000))], 'camera.jpg')
  return readBlobAsDataUrl((await convertImageFile(file, () => {})).master)
}

/** How long composing takes, and the longest that a timer of the page had to wait meanwhile. */
export async function timeComposing(request: PostImageRequest) {
  const start = performance.now()
  let lastBeat = start
  let blocked = 0
  const beat = () => {
    blocked = Math.max(blocked, performance.now() - lastBeat)
    lastBeat = performance.now()
  }
  const timer = setInterval(beat)
  URL.revokeObjectURL((await processPostImage(request)).processed)
  clearInterval(timer)
  beat()
  return { took: lastBeat - start, blocked }
}
