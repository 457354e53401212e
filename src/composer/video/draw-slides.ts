import { type CanvasContext, createCanvas, fillWhite, releaseCanvas } from '#media/canvas.ts'
import { PHOTO_FAILURES } from '#media/failures.ts'
import { clamp } from '#media/geometry.ts'
import { loadImage } from '#media/load-image.ts'
import { breakAtWidth, fitLines } from '#media/wrap-words.ts'
import { fetchCardPhoto } from '#shopdesk/products/fetch-card-photo.ts'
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
const CAPTION_WIDTH = 640
/** Two lines of the largest letters, or four that can still be read on a phone. */
const CAPTION = { height: 140, largestLetters: 44, lineHeight: 1.18 }
/** Down to these, a long word makes the letters smaller. A longer one is broken. */
const READABLE_LETTERS = 28
/** Not every device has the lira sign, so the page's own font for it stands behind. */
const captionFont = (fontSize: number) => `bold ${fontSize}px sans-serif, Lira`

export interface Stage {
  canvas: HTMLCanvasElement
  /** Draws the frame after this share of the video's length. */
  draw: (share: number) => void
  release: () => void
}

async function loadSlide({ photo, name }: SlideshowItem): Promise<HTMLImageElement> {
  let address = ''
  try {
    address = URL.createObjectURL(await fetchCardPhoto(photo))
    return await loadImage(address)
  } catch (cause) {
    throw new Error(name ? `“${name}” fotoğrafı açılamadı.` : 'Fotoğraf açılamadı', { cause })
  } finally {
    URL.revokeObjectURL(address)
  }
}

/** A browser puts drawing off until the pixels are needed, which would be at the first frame that shows them. */
const drawnNow = ({ canvas }: CanvasContext) => createImageBitmap(canvas).finally(() => releaseCanvas(canvas))

/** What is seen of the photo, at the largest size at which it is shown. One without ground stands on white. */
function scalePhoto(image: HTMLImageElement, height: number, growth: number): Promise<ImageBitmap> {
  const scale = Math.max(WIDTH / image.width, height / image.height) * (1 + growth)
  const [wide, high] = [Math.ceil(image.width * scale), Math.ceil(image.height * scale)]
  const context = createCanvas(Math.round(WIDTH * (1 + growth)), Math.round(height * (1 + growth)))
  const { canvas } = context
  fillWhite(context)
  context.drawImage(image, (canvas.width - wide) / 2, (canvas.height - high) / 2, wide, high)
  return drawnNow(context)
}

function drawBand(caption: string): Promise<ImageBitmap> {
  const context = createCanvas(WIDTH, BAND_HEIGHT)
  context.fillStyle = 'rgba(0,0,0,0.55)'
  context.fillRect(0, 0, WIDTH, BAND_HEIGHT)
  context.fillStyle = '#ffffff'
  context.textAlign = 'center'
  context.textBaseline = 'middle'
  const measure = (text: string) => context.measureText(text).width
  context.font = captionFont(CAPTION.largestLetters)
  const longestWord = Math.max(...wrapCanvasText(context, caption, 0).map(measure))
  const wholeWords = Math.floor((CAPTION.largestLetters * CAPTION_WIDTH) / longestWord)
  const largestLetters = clamp(wholeWords, READABLE_LETTERS, CAPTION.largestLetters)
  const { lines, step } = fitLines({ ...CAPTION, largestLetters }, (fontSize) => {
    context.font = captionFont(fontSize)
    const wrapped = wrapCanvasText(context, caption, CAPTION_WIDTH)
    return wrapped.flatMap((line) => breakAtWidth(line, CAPTION_WIDTH, measure))
  })
  lines.forEach((line, row) => {
    const middle = BAND_HEIGHT / 2 + (row - (lines.length - 1) / 2) * step
    // A dot parts what stands on one line.
    context.fillText(line.replace(/^· | ·$/g, ''), WIDTH / 2, middle)
  })
  return drawnNow(context)
}

/**
 * Loads the photos, and gives the canvas on which they are shown in turn. Photos and captions are drawn
 * beforehand, and each of the hundreds of frames only puts the two together.
 */
export async function prepareStage(options: SlideshowOptions, items: SlideshowItem[]): Promise<Stage> {
  const height = options.ratio === '1:1' ? WIDTH : UPRIGHT_HEIGHT
  const growth = options.style === 'zoom' ? ZOOM_GROWTH : 0
  const images = await Promise.all(items.map(loadSlide))
  await document.fonts.load(captionFont(CAPTION.largestLetters), '₺').catch(() => undefined)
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

  const drawSlide = (index: number, scale: number, left: number) => {
    const { photo, band } = slides[index]!
    const [wide, high] = [photo.width * scale, photo.height * scale]
    context.drawImage(photo, left + (WIDTH - wide) / 2, (height - high) / 2, wide, high)
    // Only the photo moves. It uncovers its words in their place, where equal ones seem to stand still.
    const uncovered = [WIDTH - left, BAND_HEIGHT] as const
    if (band) context.drawImage(band, left, 0, ...uncovered, left, height - BAND_HEIGHT, ...uncovered)
  }

  return {
    canvas,
    draw(share) {
      const { index, progress } = slideAt(share, items.length)
      // Black from edge to edge tells the browser that it need not keep a copy of the last frame.
      context.fillRect(0, 0, WIDTH, height)
      // Any frame may become the video's cover, so a photo comes in over the one before, and the first is there.
      const isComingIn = options.style === 'slide' && index > 0 && progress < SLIDE_IN
      if (isComingIn) drawSlide(index - 1, 1, 0)
      // On whole pixels, a photo that is not scaled is merely copied.
      const left = isComingIn ? Math.round((1 - progress / SLIDE_IN) * WIDTH) : 0
      drawSlide(index, (1 + growth * progress) / (1 + growth), left)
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
