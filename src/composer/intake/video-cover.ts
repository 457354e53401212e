const COVER_WIDTH = 720
const PATIENCE_MS = 8000
/** Many clips begin with a black frame, so the cover is taken a moment later, unless the clip is this short. */
const SHORT_CLIP_SECONDS = 0.4
const COVER_SECOND = 0.25

/** A JPEG data URL; empty where the page can draw none. */
function drawCover(height: number, quality: number, draw: (ctx: CanvasRenderingContext2D) => void): string {
  try {
    const canvas = Object.assign(document.createElement('canvas'), { width: COVER_WIDTH, height })
    const ctx = canvas.getContext('2d')
    if (!ctx) return ''
    draw(ctx)
    return canvas.toDataURL('image/jpeg', quality)
  } catch {
    return ''
  }
}

function videoCoverPlaceholder(): string {
  return drawCover(1280, 0.8, (ctx) => {
    ctx.fillStyle = '#12141c'
    ctx.fillRect(0, 0, COVER_WIDTH, 1280)
    ctx.fillStyle = '#f4f1ea'
    ctx.font = '600 48px sans-serif'
    ctx.fillText('Video', 48, 640)
  })
}

function grabFrame(video: HTMLVideoElement): string {
  if (video.videoWidth <= 0) return ''
  const height = Math.max(1, Math.round((COVER_WIDTH * video.videoHeight) / video.videoWidth))
  return drawCover(height, 0.82, (ctx) => ctx.drawImage(video, 0, 0, COVER_WIDTH, height))
}

function waitForFrame(video: HTMLVideoElement, settle: (frame: string) => void): void {
  const grab = () => settle(grabFrame(video))
  video.onerror = () => settle('')
  video.onloadeddata = () => {
    const duration = Number.isFinite(video.duration) ? video.duration : 0
    if (duration <= SHORT_CLIP_SECONDS) return grab()
    video.onseeked = grab
    try {
      video.currentTime = Math.min(COVER_SECOND, duration / 2)
    } catch {
      grab()
    }
  }
}

/** Never fails: a video that gives no frame in time gets the placeholder. */
export async function captureVideoCover(file: File): Promise<string> {
  const src = URL.createObjectURL(file)
  const video = Object.assign(document.createElement('video'), {
    preload: 'auto',
    muted: true,
    playsInline: true,
    src,
  })
  let timer: ReturnType<typeof setTimeout> | undefined
  const frame = await new Promise<string>((settle) => {
    timer = setTimeout(settle, PATIENCE_MS, '')
    waitForFrame(video, settle)
  })
  clearTimeout(timer)
  // Phones have few decoders, and the preview's player needs one.
  video.removeAttribute('src')
  video.load()
  URL.revokeObjectURL(src)
  return frame || videoCoverPlaceholder()
}
