import { tryCreateCanvas } from '#media/canvas.ts'
import { loadImageWithCors, withPicture } from '#media/load-image.ts'
import { FAILED_SCORE, scoreImageData, type ImageScore } from './image-score.ts'
import { measurePixels, type PixelFacts } from './measure-pixels.ts'
import { FALLBACK_VISION, guessProductVision, type ProductVision } from './product-vision.ts'

const SAMPLE_SIDE = 160

function samplePixels(picture: CanvasImageSource): ImageData | null {
  const ctx = tryCreateCanvas(SAMPLE_SIDE, SAMPLE_SIDE, { willReadFrequently: true })
  if (!ctx) return null
  // The limits of the score are set for the browser's plain scaling; a finer one would read as blur.
  ctx.imageSmoothingQuality = 'low'
  ctx.drawImage(picture, 0, 0, SAMPLE_SIDE, SAMPLE_SIDE)
  return ctx.getImageData(0, 0, SAMPLE_SIDE, SAMPLE_SIDE)
}

export function scoreImage(picture: CanvasImageSource): ImageScore {
  const pixels = samplePixels(picture)
  return pixels ? scoreImageData(pixels) : FAILED_SCORE
}

export function visionFromImage(picture: CanvasImageSource, score?: ImageScore | null): ProductVision {
  const pixels = samplePixels(picture)
  return pixels ? guessProductVision(pixels, score) : FALLBACK_VISION
}

export function measurePicture(address: string): Promise<PixelFacts | null> {
  return withPicture(address, (picture) => {
    const pixels = samplePixels(picture)
    return pixels && measurePixels(pixels)
  })
}

/** Never fails: a picture that cannot be loaded or read has no score. */
export async function scoreImageUrl(address: string): Promise<ImageScore | null> {
  try {
    const pixels = samplePixels(await loadImageWithCors(address))
    return pixels && scoreImageData(pixels)
  } catch {
    return null
  }
}
