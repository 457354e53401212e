// The least that converting a photo can cost: what the benchmark holds our own worker against.
import { readBytes } from '#media/convert/bytes.ts'
import { loadHeifReader } from '#media/convert/heif-in-browser.ts'
import { fitWithin } from '#media/formats.ts'

async function browsersOwnWork(file: File) {
  const bitmap = await createImageBitmap(file)
  const { width, height } = fitWithin(bitmap.width, bitmap.height)
  const context = new OffscreenCanvas(width, height).getContext('2d')!
  context.imageSmoothingQuality = 'high'
  context.drawImage(bitmap, 0, 0, width, height)
  await context.canvas.convertToBlob({ type: 'image/jpeg', quality: 0.93 })
  bitmap.close()
}

/** From the file's bytes to its RGBA pixels at full size, and nothing else. */
async function decoderAlone(file: File) {
  const { readPixels } = await loadHeifReader()
  await readPixels(await readBytes(file))
}

self.onmessage = async ({ data: file }: MessageEvent<File>) => {
  await (file.name.endsWith('.heic') ? decoderAlone(file) : browsersOwnWork(file))
  self.postMessage('done')
}
