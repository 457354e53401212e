/** What a picture looks like: its type, its size, and the RGBA colour in the middle of each quarter. */
export async function look(picture: Blob | string) {
  const blob = typeof picture === 'string' ? await (await fetch(picture)).blob() : picture
  const bitmap = await createImageBitmap(blob)
  const { width, height } = bitmap
  const context = new OffscreenCanvas(width, height).getContext('2d', { willReadFrequently: true })!
  context.drawImage(bitmap, 0, 0)
  const quarters = [0.25, 0.75].flatMap((y) =>
    [0.25, 0.75].map((x) => [...context.getImageData(x * width, y * height, 1, 1).data]),
  )
  return { type: blob.type, width, height, quarters }
}
