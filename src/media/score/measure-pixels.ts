import { luma } from '#media/color.ts'
import type { Pixels } from '#media/pixels.ts'

const VISIBLE_FROM = 128
/** Of one that fills the middle and nothing else. */
const CUTOUT_LEAD = 45
/** More would count as harsh. A cut-out has no calm ground to make up for a rich grain. */
const MOST_CUTOUT_DETAIL = 46

const drawnOf = (values: Float64Array) => values.filter((value) => !Number.isNaN(value))
const drawnShare = (values: Float64Array) => drawnOf(values).length / Math.max(1, values.length)

function meanOf(values: Float64Array): number {
  return values.reduce((sum, value) => sum + value, 0) / Math.max(1, values.length)
}

function spreadOf(values: Float64Array): number {
  const mean = meanOf(values)
  return Math.sqrt(meanOf(values.map((value) => (value - mean) ** 2)))
}

/** The mean strength of edges and fine grain. Where a cut-out ends there is no edge of its own. */
function detailOf(lumas: Float64Array, width: number, height: number): number {
  let sum = 0
  let count = 0
  for (let y = 1; y < height - 1; y++) {
    for (let x = 1; x < width - 1; x++) {
      const at = y * width + x
      const left = lumas[at - 1]!
      const right = lumas[at + 1]!
      const above = lumas[at - width]!
      const below = lumas[at + width]!
      const grain = Math.abs(4 * lumas[at]! - left - right - above - below)
      const strength = Math.abs(right - left) + Math.abs(below - above) + 0.35 * grain
      if (Number.isNaN(strength)) continue
      sum += strength
      count++
    }
  }
  const detail = sum / Math.max(1, count)
  return lumas.some(Number.isNaN) ? Math.min(detail, MOST_CUTOUT_DETAIL) : detail
}

/** How much brighter the middle is than what lies around it. A cut-out stands out by lying there. */
function centreLeadOf(lumas: Float64Array, width: number, height: number): number {
  const inCentre = (at: number) => {
    const x = at % width
    const y = Math.floor(at / width)
    const inColumns = x >= Math.floor(0.3 * width) && x < Math.ceil(0.7 * width)
    return inColumns && y >= Math.floor(0.28 * height) && y < Math.ceil(0.72 * height)
  }
  const centre = lumas.filter((_, at) => inCentre(at))
  const around = lumas.filter((_, at) => !inCentre(at))
  if (lumas.some(Number.isNaN)) return CUTOUT_LEAD * (drawnShare(centre) - drawnShare(around))
  return around.length > 0 ? meanOf(centre) - meanOf(around) : 0
}

export type PixelFacts = ReturnType<typeof measurePixels>

/** The plain facts of a picture that its score is made from. What is transparent plays no part. */
export function measurePixels({ data, width, height }: Pixels) {
  const size = width * height
  const lumas = new Float64Array(size).fill(Number.NaN)
  const redGreen = lumas.slice()
  const yellowBlue = lumas.slice()
  let clipped = 0
  let neon = 0
  for (let at = 0; at < size; at++) {
    if (data[at * 4 + 3]! < VISIBLE_FROM) continue
    const red = data[at * 4]!
    const green = data[at * 4 + 1]!
    const blue = data[at * 4 + 2]!
    const brightness = luma(red, green, blue)
    const max = Math.max(red, green, blue)
    lumas[at] = brightness
    redGreen[at] = red - green
    yellowBlue[at] = (red + green) / 2 - blue
    if (brightness < 14 || brightness > 242) clipped++
    if (max > 60 && (max - Math.min(red, green, blue)) / max > 0.85) neon++
  }
  const [drawn, redGreens, yellowBlues] = [lumas, redGreen, yellowBlue].map(drawnOf) as [
    Float64Array,
    Float64Array,
    Float64Array,
  ]
  const count = Math.max(1, drawn.length)
  return {
    meanLuma: meanOf(drawn),
    lumaSpread: spreadOf(drawn),
    colorfulness:
      Math.hypot(meanOf(redGreens), meanOf(yellowBlues)) +
      0.3 * Math.hypot(spreadOf(redGreens), spreadOf(yellowBlues)),
    neonShare: neon / count,
    clippedShare: clipped / count,
    detail: detailOf(lumas, width, height),
    centreLead: centreLeadOf(lumas, width, height),
  }
}
