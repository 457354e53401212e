import type { CanvasContext } from '#media/canvas.ts'
import { contrastRatio, hexToRgba, luma, parseHexColor, type Rgb } from '#media/color.ts'
import { clamp } from '#media/geometry.ts'
import type { Picture } from '#media/load-image.ts'
import { traceRoundRect } from '#media/round-rect.ts'
import { templateLineColorFor, templateTextColorFor, type ColorSampler } from './auto-color.ts'
import { cssFont, serif } from './fonts.ts'
import {
  BEFORE_ANCHOR,
  CONTACT_GAP,
  type BadgeMark,
  type Mark,
  type ShapeMark,
  type TextMark,
} from './marks.ts'

/** What all marks of one layout are painted with. */
interface Easel {
  ctx: CanvasContext
  /** Pixels for each unit of the layout. */
  scale: number
  /** The width of the picture in those units. */
  W: number
  logo: Picture | null
  initials: string
  lineColor: string
  textColor: string
  autoColor: boolean
  /** Null where nothing lies beneath. */
  sampler: ColorSampler | null
}

export function paintMark(easel: Easel, mark: Mark) {
  easel.ctx.save()
  switch (mark.kind) {
    case 'text':
      paintText(easel, mark)
      break
    case 'badge':
    case 'logo':
      if (easel.logo) drawLogoDisc(easel, easel.logo, mark)
      else if (mark.kind === 'badge') paintInitials(easel, mark)
      break
    default:
      paintShape(easel, mark)
  }
  easel.ctx.restore()
}

/** Shadows are measured in pixels, whatever the context's transform is. */
function castShadow({ ctx, scale }: Easel, alpha: number, blur: number, drop: number, color = '#000000') {
  ctx.shadowColor = hexToRgba(color, alpha)
  ctx.shadowBlur = blur * scale
  ctx.shadowOffsetY = drop * scale
}

function traceCircle(ctx: CanvasContext, x: number, y: number, radius: number) {
  ctx.beginPath()
  ctx.arc(x, y, radius, 0, 2 * Math.PI)
}

function paintShape(easel: Easel, shape: ShapeMark) {
  const { ctx, scale, W } = easel
  ctx.scale(scale, scale)
  if (shape.kind === 'fade') {
    const gradient = ctx.createLinearGradient(0, shape.top, 0, shape.bottom)
    gradient.addColorStop(0, shape.from)
    gradient.addColorStop(1, shape.to)
    ctx.fillStyle = gradient
    ctx.fillRect(0, shape.top, W, shape.bottom - shape.top)
    return
  }

  if (shape.kind === 'rect')
    traceRoundRect(ctx, shape.x, shape.y, shape.width, shape.height, shape.radius ?? 0)
  else if (shape.kind === 'disc') traceCircle(ctx, shape.x, shape.y, shape.radius)
  else {
    ctx.beginPath()
    for (const [x, y] of shape.points) ctx.lineTo(x, y)
  }

  if (shape.raised) castShadow(easel, 0.22, 24, 6)
  if (shape.fill) {
    ctx.fillStyle = shape.fill
    ctx.fill()
  }
  if (shape.stroke) {
    ctx.strokeStyle = shape.stroke
    ctx.lineWidth = shape.lineWidth ?? 1
    ctx.stroke()
  }
}

/** In pixels, as wide as a text may be in any picture. */
const widestFor = (maxWidth: number) => clamp(maxWidth, 20, 1040)

/**
 * Shortens a text until it fits with its ellipsis. One character always stays. Beside a phone the address gives way,
 * for nobody can call half a number.
 */
export function fitText(text: string, maxWidth: number, measure: (text: string) => number): string {
  const limit = widestFor(maxWidth)
  if (measure(text) <= limit) return text
  const [start = '', phone] = text.split(CONTACT_GAP)
  const end = phone ? `…${CONTACT_GAP}${phone}` : '…'
  const characters = Array.from(start)
  while (characters.length > 1 && measure(characters.join('') + end) > limit) characters.pop()
  return characters.join('') + end
}

/** A long name gets smaller letters before it loses any. Those of an address are as small as can be read. */
const SMALLEST_NAME = 28

function setFont({ ctx, scale }: Easel, { font, value, maxWidth }: TextMark) {
  let { size } = font
  ctx.font = cssFont(font, scale)
  while (size > SMALLEST_NAME && ctx.measureText(value).width > widestFor(maxWidth * scale))
    ctx.font = cssFont({ ...font, size: --size }, scale)
}

/** A dark shadow would only blur dark letters. */
function shadowColorFor(ink: string): string {
  const rgb = parseHexColor(ink)
  return rgb && luma(...rgb) < 128 ? '#ffffff' : '#000000'
}

/** With its shadow, a text can be read from here on. */
const SEEN_FROM = 2

/** Whether a chosen colour is gone where the text stands on the photo itself, as white is on a cut-out's ground. */
function isLostOn(beneath: Rgb, { color, shadow }: TextMark): boolean {
  const ink = shadow ? parseHexColor(color) : null
  return ink !== null && contrastRatio(ink, beneath) < SEEN_FROM
}

function paintText(easel: Easel, mark: TextMark) {
  if (!mark.value) return
  const { ctx, scale, W, autoColor, sampler } = easel
  const { align = 'left', font } = mark
  ctx.translate((mark.x ?? W / 2) * scale, mark.y * scale)
  if (mark.upwards) ctx.rotate(-Math.PI / 2)
  ctx.textAlign = align
  ctx.textBaseline = 'middle'
  if (mark.spacing && 'letterSpacing' in ctx) ctx.letterSpacing = `${mark.spacing * scale}px`
  setFont(easel, mark)

  const measure = (text: string) => ctx.measureText(text).width
  const maxWidth = mark.maxWidth * scale
  const width = Math.max(1, Math.min(measure(mark.value), maxWidth))
  const height = Math.round(font.size * scale)
  const beneath = sampler?.(-width * BEFORE_ANCHOR[align], -height / 2, width, height)

  const isChosen = !beneath || !(autoColor || isLostOn(beneath, mark))
  const ink = isChosen ? mark.color : templateTextColorFor(beneath)
  ctx.fillStyle = ink
  if (mark.shadow) castShadow(easel, mark.shadow, 14, 2, shadowColorFor(ink))
  ctx.fillText(fitText(mark.value, maxWidth, measure), 0, 0)
}

function paintInitials(easel: Easel, { x, y, size, ring, fill, letters }: BadgeMark) {
  if (!easel.initials) return
  const radius = size / 2
  const centre = { x: x + radius, y: y + radius }
  const { scale, autoColor, sampler, lineColor } = easel
  // The line colour stands out from the photo, which says nothing of the strip that a badge may stand on.
  const beneath = autoColor && sampler?.(x * scale, y * scale, size * scale, size * scale)
  paintMark(easel, {
    kind: 'disc',
    ...centre,
    radius,
    fill: fill ?? (beneath ? templateLineColorFor(beneath) : lineColor),
    stroke: ring,
    lineWidth: 3,
  })
  paintMark(easel, {
    kind: 'text',
    value: easel.initials,
    x: centre.x,
    y: centre.y + 0.03 * size,
    maxWidth: 0.8 * size,
    font: serif(600, 0.38 * size),
    color: letters ?? easel.textColor,
    align: 'center',
  })
}

function drawLogoDisc({ ctx, scale }: Easel, logo: Picture, mark: BadgeMark) {
  const [x, y, size] = [mark.x * scale, mark.y * scale, mark.size * scale]
  traceCircle(ctx, x + size / 2, y + size / 2, size / 2)
  ctx.save()
  try {
    ctx.clip()
    ctx.drawImage(logo, x, y, size, size)
  } catch {
    // A logo that cannot be drawn does not cost the picture.
    return
  } finally {
    ctx.restore()
  }
  if (!mark.ring) return
  ctx.strokeStyle = mark.ring
  ctx.lineWidth = 3
  ctx.stroke()
}
