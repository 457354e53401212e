export { convertImageFile } from '#media/convert/convert-file.ts'

let bare: Worker | undefined

/**
 * Calls must follow one another, since each takes over the worker's one message handler.
 */
export function doBareWork(file: File): Promise<unknown> {
  // Started by the first call and kept, so later calls do not pay for the start.
  const worker = (bare ??= new Worker(new URL('./bare-worker.ts', import.meta.url), { type: 'module' }))
  worker.postMessage(file)
  return new Promise((resolve) => (worker.onmessage = resolve))
}

/** The sample photo at a camera's size, with a sensor's grain so that it weighs what a real one does. */
export async function cameraPhoto(width: number, height: number): Promise<string> {
  const grain = new ImageData(256, 256)
  // Each fourth byte is alpha: 14 of 255 lays the noise over the photo at about 5.5 percent.
  grain.data.set(grain.data.map((_, at) => (at % 4 === 3 ? 14 : Math.random() * 255)))
  const context = new OffscreenCanvas(width, height).getContext('2d')!
  context.drawImage(
    await createImageBitmap(await (await fetch('/samples/borek.jpg')).blob()),
    0,
    0,
    width,
    height,
  )
  // The 256-pixel tile of noise is repeated across the whole photo.
  context.fillStyle = context.createPattern(await createImageBitmap(grain), 'repeat')!
  context.fillRect(0, 0, width, height)
  return (
    await (await context.canvas.convertToBlob({ type: 'image/jpeg', quality: 0.92 })).bytes()
  ).toBase64()
}
