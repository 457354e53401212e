import { type CanvasContext, createCanvas, releaseCanvas } from '#media/canvas.ts'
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

/** A browser puts drawing off until the pixels are needed, which would be at the first frame that shows them. */
const drawnNow = ({ canvas }: CanvasContext) => createImageBitmap(canvas).finally(() => releaseCanvas(canvas))

/** The photo at the largest size at which it is shown. */
function scalePhoto(image: HTMLImageElement, height: number, growth: number): Promise<ImageBitmap> {
  const scale = Math.max(WIDTH / image.width, height / image.height) * (1 + growth)
  const [wide, high] = [Math.ceil(image.width * scale), Math.ceil(image.height * scale)]
  // Of a panorama, no more is ever seen than slides past.
  const context = createCanvas(Math.min(wide, 3 * WIDTH), Math.ceil(height * (1 + growth)))
  const { canvas } = context
  context.drawImage(image, (canvas.width - wide) / 2, (canvas.height - high) / 2, wide, high)
  return drawnNow(context)
}

function drawBand(caption: string): Promise<ImageBitmap> {
  const context = createCanvas(WIDTH, BAND_HEIGHT)
  context.fillStyle = 'rgba(0,0,0,0.55)'
  context.fillRect(0, 0, WIDTH, BAND_HEIGHT)
  context.fillStyle = '#ffffff'
  context.font = CAPTION_FONT
  context.textAlign = 'center'
  wrapCanvasText(context, caption, CAPTION_WIDTH)
    .slice(0, BASELINES.length)
    .forEach((line, row) => context.fillText(line, WIDTH / 2, BAND_HEIGHT - BASELINES[row]!, CAPTION_WIDTH))
  return drawnNow(context)
}

/**
 * Loads the photos, and gives the canvas on which they are shown in turn. Photos and captions are drawn
 * beforehand, and each of the hundreds of frames only puts the two together.
 */
export async function prepareStage(options: SlideshowOptions, items: SlideshowItem[]): Promise<Stage> {
  const height = options.ratio === '1:1' ? WIDTH : UPRIGHT_HEIGHT
  const growth = options.style === 'zoom' ? ZOOM_GROWTH : 0
  const images = await Promise.all(items.map(({ photo }) => loadCrossOriginImage(photo)))
  await document.fonts.load(CAPTION_FONT, '₺').catch(() => undefined)
  const slides = await Promise.all(
    items.map(async (item, index) => {
      const caption = fillSlideCaption(captionPattern(options), item)
      const photo = await scalePhoto(images[index]!, height, growth)
      return { photo, band: caption ? await drawBand(caption) : undefined }
    }),
  )
  const canvas = Object.assign(document.createElement('canvas'), { width: WIDTH, height })
  const context = canvas.getContext('2d')
  if (!context) throw new Error(PHOTO_FAILURES.noCanvas)

  return {
    canvas,
    draw(share) {
      const { index, progress } = slideAt(share, items.length)
      const { photo, band } = slides[index]!
      const scale = (1 + growth * progress) / (1 + growth)
      const offset = options.style === 'slide' ? (1 - Math.min(1, progress / SLIDE_IN)) * WIDTH : 0
      const [wide, high] = [photo.width * scale, photo.height * scale]
      const left = (WIDTH - wide) / 2 + offset
      // Black from edge to edge also tells the browser that it need not keep a copy of the last frame.
      context.fillRect(0, 0, WIDTH, height)
      // On whole pixels, a photo that is not scaled is merely copied.
      context.drawImage(photo, growth ? left : Math.round(left), (height - high) / 2, wide, high)
      if (band) context.drawImage(band, 0, height - BAND_HEIGHT)
    },
    release() {
      releaseCanvas(canvas)
      for (const { photo, band } of slides) {
        photo.close()
        band?.close()
      }
    },
  }
}
