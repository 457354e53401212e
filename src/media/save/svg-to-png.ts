/**
 * Rasterises an SVG text into a square PNG with sides of this many pixels, stretching a drawing of
 * other proportions. Any step that fails rejects with an error named after it.
 */
export const PNG_SIDE = 1024

/** Without smoothing, so that a QR code keeps its hard edges. */
export async function svgToPngBlob(svg: string): Promise<Blob> {
  const image = new Image()
  image.src = URL.createObjectURL(new Blob([svg], { type: 'image/svg+xml' }))
  try {
    await image.decode().catch((cause) => Promise.reject(new Error('svg', { cause })))
    const canvas = Object.assign(document.createElement('canvas'), { width: PNG_SIDE, height: PNG_SIDE })
    const context = canvas.getContext('2d')
    if (!context) throw new Error('canvas')
    context.imageSmoothingEnabled = false
    context.drawImage(image, 0, 0, PNG_SIDE, PNG_SIDE)
    const png = await new Promise<Blob | null>((resolve) => canvas.toBlob(resolve, 'image/png'))
    if (!png) throw new Error('png')
    return png
  } finally {
    // The address must live until the image is decoded, and is freed on failure too.
    URL.revokeObjectURL(image.src)
  }
}
