/*
 * Draws transparent PNG overlays of 1080 by 1350 pixels: an accent shape that depends on the
 * layout and, when there is a name, a title bar across the top. The looks come from the seeded
 * variants, and colours in the request replace theirs. Each overlay gets its own canvas and they
 * are made side by side, so one that fails rejects the whole request.
 */
import type { CanvasContext } from '#media/canvas.ts'
import { toPngDataUrl, withCanvas } from '#media/render.ts'
import { traceRoundRect } from '#media/round-rect.ts'
import { pickOverlayVariants, type OverlayLayout, type OverlayVariant } from './overlay-variants.ts'

const W = 1080
const H = 1350

interface SampleOverlay {
  name: string
  /** A transparent PNG, as a data URL. */
  imageData: string
}

interface SampleOverlayRequest extends Partial<Pick<OverlayVariant, 'ink' | 'paper' | 'accent'>> {
  businessName: string
  /** Travels with the name; no overlay draws it. */
  location?: string
  /** Without one, every call gives new looks. */
  seed?: number
}

/**
 * The shapes start below y = 176, where the title bar and its strip end, so the bar covers none of
 * them.
 */
const ACCENTS: Record<OverlayLayout, (ctx: CanvasContext) => void> = {
  'top-bar': (ctx) => ctx.fillRect(56, 188, 160, 8),
  'bottom-band': (ctx) => ctx.fillRect(W - 220, H - 104, 160, 8),
  'corner-card': (ctx) => ctx.strokeRect(64, 220, 180, 210),
  frame: (ctx) => ctx.strokeRect(36, 196, W - 72, H - 310),
  'side-rail': (ctx) => ctx.fillRect(0, 188, 22, H - 300),
  stamp(ctx) {
    // No path is begun here, so this counts on a fresh canvas whose path is still empty.
    ctx.arc(W / 2, H / 2, 86, 0, 2 * Math.PI)
    ctx.stroke()
  },
  'split-title': (ctx) => ctx.fillRect(0, 196, 16, H - 310),
  pill(ctx) {
    traceRoundRect(ctx, W / 2 - 70, H / 2 - 18, 140, 36, 18)
    ctx.stroke()
  },
}

function drawSampleOverlay(ctx: CanvasContext, variant: OverlayVariant, title: string) {
  ctx.fillStyle = variant.accent
  ctx.strokeStyle = variant.accent
  ctx.lineWidth = 4
  ACCENTS[variant.layout](ctx)
  // Without a name the overlay is the accent shape alone.
  if (!title) return

  ctx.fillRect(0, 168, W, 8)
  ctx.fillStyle = variant.ink
  ctx.fillRect(0, 0, W, 168)
  ctx.fillStyle = variant.paper
  ctx.font = `700 ${variant.titleSize}px ${variant.font}`
  ctx.textBaseline = 'middle'
  // The last argument squeezes a long title into 968 pixels, which keeps the margin of 56 on both
  // sides; 84 is the middle of the bar.
  ctx.fillText(title, 56, 84, W - 112)
}

function renderOverlays(request: SampleOverlayRequest, count: number): Promise<SampleOverlay[]> {
  const { businessName, ink, paper, accent, seed = Date.now() ^ (Math.random() * 2_147_483_647) } = request
  const title = businessName.trim().slice(0, 28)
  return Promise.all(
    pickOverlayVariants(seed, count).map((variant) =>
      withCanvas({ width: W, height: H }, async (ctx) => {
        // An empty colour counts as not given and falls back to the variant's.
        const colors = {
          ink: ink || variant.ink,
          paper: paper || variant.paper,
          accent: accent || variant.accent,
        }
        drawSampleOverlay(ctx, { ...variant, ...colors }, title)
        // Encoding is awaited inside the callback, because the canvas is freed as soon as that
        // settles.
        return { name: variant.label, imageData: await toPngDataUrl(ctx) }
      }),
    ),
  )
}

/** Four ready-made overlays with the business's name. Agreed with others, like the next; no screen here offers them. */
export function makeSampleOverlays(request: SampleOverlayRequest): Promise<SampleOverlay[]> {
  return renderOverlays(request, 4)
}

/**
 * For the same seed this is the first of the four that makeSampleOverlays returns.
 */
export async function makeSampleOverlay(request: SampleOverlayRequest): Promise<string> {
  const [first] = await renderOverlays(request, 1)
  return first?.imageData ?? ''
}
