import { createCanvas, releaseCanvas } from '#media/canvas.ts'
import { PHOTO_FAILURES } from '#media/failures.ts'
import { loadImage } from '#media/load-image.ts'
import {
  captionPattern,
  fillSlideCaption,
  slideAt,
  type SlideshowItem,
  type SlideshowOptions,
  wrapCanvasText,
} from './slideshow.ts'

const WIDTH = 720
const UPRIGHT_HEIGHT = 1280
const ZOOM_GROWTH = 0.15
/** A photo slides in during this share of its time. */
const SLIDE_IN = 0.25
const BAND_HEIGHT = 170
/** Not every device has the lira sign, so the page's own font for it stands behind. */
const CAPTION_FONT = 'bold 44px sans-serif, Lira'
const CAPTION_WIDTH = 640
/** Above the lower edge, one for each line that is drawn. */
const BASELINES = [100, 48]

export interface Stage {
  canvas: HTMLCanvasElement
  /** Draws the frame after this share of the video's length. */
  draw: (share: number) => void
  release: () => void
}

export function loadCrossOriginImage(address: string): Promise<HTMLImageElement> {
  return loadImage(address).catch((cause: unknown) => {
    throw new Error('Fotoğraf açılamadı', { cause })
  })
}

const coverScale = (photo: { width: number; height: number }, height: number) =>
  Math.max(WIDTH / photo.width, height / photo.height)

/** A phone cannot scale twelve megapixels thirty times a second, so each photo is scaled once, beforehand. */
function shrink(image: HTMLImageElement, height: number): Promise<ImageBitmap> {
  const scale = Math.min(1, coverScale(image, height) * (1 + ZOOM_GROWTH))
  const context = createCanvas(Math.ceil(image.width * scale), Math.ceil(image.height * scale))
  context.drawImage(image, 0, 0, context.canvas.width, context.canvas.height)
  // A browser puts drawing off until the pixels are needed, which would be in the middle of the recording.
  return createImageBitmap(context.canvas).finally(() => releaseCanvas(context.canvas))
}

function drawCaption(context: CanvasRenderingContext2D, caption: string): void {
  const { height } = context.canvas
  context.fillStyle = 'rgba(0,0,0,0.55)'
  context.fillRect(0, height - BAND_HEIGHT, WIDTH, BAND_HEIGHT)
  context.fillStyle = '#ffffff'
  context.font = CAPTION_FONT
  context.textAlign = 'center'
  wrapCanvasText(context, caption, CAPTION_WIDTH)
    .slice(0, BASELINES.length)
    .forEach((line, row) => context.fillText(line, WIDTH / 2, height - BASELINES[row]!, CAPTION_WIDTH))
}

/** Loads the photos, and gives the canvas on which they are shown in turn. */
export async function prepareStage(options: SlideshowOptions, items: SlideshowItem[]): Promise<Stage> {
  const height = options.ratio === '1:1' ? WIDTH : UPRIGHT_HEIGHT
  const images = await Promise.all(items.map(({ photo }) => loadCrossOriginImage(photo)))
  await document.fonts.load(CAPTION_FONT, '₺').catch(() => undefined)
  const photos = await Promise.all(images.map((image) => shrink(image, height)))
  const captions = items.map((item) => fillSlideCaption(captionPattern(options), item))
  const canvas = Object.assign(document.createElement('canvas'), { width: WIDTH, height })
  const context = canvas.getContext('2d')
  if (!context) throw new Error(PHOTO_FAILURES.noCanvas)

  return {
    canvas,
    draw(share) {
      const { index, progress } = slideAt(share, items.length)
      const photo = photos[index]!
      const scale = coverScale(photo, height) * (options.style === 'zoom' ? 1 + ZOOM_GROWTH * progress : 1)
      const offset = options.style === 'slide' ? (1 - Math.min(1, progress / SLIDE_IN)) * WIDTH : 0
      const [wide, high] = [photo.width * scale, photo.height * scale]
      context.fillStyle = '#000000'
      context.fillRect(0, 0, WIDTH, height)
      context.drawImage(photo, (WIDTH - wide) / 2 + offset, (height - high) / 2, wide, high)
      if (captions[index]) drawCaption(context, captions[index])
    },
    release() {
      releaseCanvas(canvas)
      for (const photo of photos) photo.close()
    },
  }
}
