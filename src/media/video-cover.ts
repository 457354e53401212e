import { luma } from './color.ts'

const COVER_WIDTH = 720
const PATIENCE_MS = 8000
/** Many clips begin in black or fade in, so later frames are looked at too, none in the clip's second half. */
const COVER_SECONDS = [0.25, 1, 2, 4, 8, 16]
const SAMPLE_SIDE = 16
const DARK_BELOW = 24

function draw(size: Record<'width' | 'height', number>, paint: (ctx: CanvasRenderingContext2D) => void) {
  const canvas = Object.assign(document.createElement('canvas'), size)
  const ctx = canvas.getContext('2d')
  if (!ctx) throw new Error('This page can draw nothing.')
  paint(ctx)
  return { canvas, ctx }
}

function videoCoverPlaceholder(): string {
  const { canvas } = draw({ width: COVER_WIDTH, height: 1280 }, (ctx) => {
    ctx.fillStyle = '#12141c'
    ctx.fillRect(0, 0, COVER_WIDTH, 1280)
    ctx.fillStyle = '#f4f1ea'
    ctx.font = '600 48px sans-serif'
    ctx.fillText('Video', 48, 640)
  })
  return canvas.toDataURL('image/jpeg', 0.8)
}

function grabFrame(video: HTMLVideoElement): string {
  const height = Math.max(1, Math.round((COVER_WIDTH * video.videoHeight) / video.videoWidth))
  const { canvas } = draw({ width: COVER_WIDTH, height }, (ctx) =>
    ctx.drawImage(video, 0, 0, COVER_WIDTH, height),
  )
  return canvas.toDataURL('image/jpeg', 0.82)
}

function isDark(video: HTMLVideoElement): boolean {
  const { ctx } = draw({ width: SAMPLE_SIDE, height: SAMPLE_SIDE }, (sample) =>
    sample.drawImage(video, 0, 0, SAMPLE_SIDE, SAMPLE_SIDE),
  )
  const { data } = ctx.getImageData(0, 0, SAMPLE_SIDE, SAMPLE_SIDE)
  const pixels = Array.from({ length: SAMPLE_SIDE ** 2 }, (_, at) => at * 4)
  return pixels.every((at) => luma(data[at]!, data[at + 1]!, data[at + 2]!) < DARK_BELOW)
}

const once = (video: HTMLVideoElement, event: 'loadeddata' | 'seeked') =>
  new Promise<unknown>((resolve, reject) => {
    video.addEventListener(event, resolve, { once: true })
    video.addEventListener('error', reject, { once: true })
  })

/** Tells each frame that would do better than the one before. */
async function lookForFrame(video: HTMLVideoElement, tell: (frame: string) => void): Promise<void> {
  // Unless it is told to load or to play, an iPhone reads no more than the length, and no frame comes.
  video.autoplay = true
  video.load()
  await once(video, 'loadeddata')
  video.pause()
  if (video.videoWidth <= 0) return
  tell(grabFrame(video))
  // That of a recording may be unknown.
  const half = Number.isFinite(video.duration) ? video.duration / 2 : 0
  for (const second of new Set(COVER_SECONDS.map((wanted) => Math.min(wanted, half)))) {
    const seeked = once(video, 'seeked')
    video.currentTime = second
    await seeked
    if (isDark(video)) continue
    return tell(grabFrame(video))
  }
}

export interface VideoCover {
  /** A JPEG data URL. A video that gives no frame in time gets the placeholder. */
  cover: string
  /** Its length; null where this browser cannot tell. */
  seconds: number | null
}

export async function captureVideoCover(file: File): Promise<VideoCover> {
  const src = URL.createObjectURL(file)
  const video = Object.assign(document.createElement('video'), {
    preload: 'auto',
    muted: true,
    playsInline: true,
    src,
  })
  let cover = ''
  let timer: ReturnType<typeof setTimeout> | undefined
  const patience = new Promise((resolve) => {
    timer = setTimeout(resolve, PATIENCE_MS)
  })
  await Promise.race([lookForFrame(video, (frame) => (cover = frame)).catch(() => undefined), patience])
  clearTimeout(timer)
  const seconds = Number.isFinite(video.duration) ? video.duration : null
  // Phones have few decoders, and the preview's player needs one.
  video.removeAttribute('src')
  video.load()
  URL.revokeObjectURL(src)
  return { cover: cover || videoCoverPlaceholder(), seconds }
}
