/*
 * Turns a picture into a score, either from its own pixels or from the figures of an AI analysis.
 * Both ways end in the same shape: five bands with a hint each, a social and a product mark, an
 * overall and a verdict. The pixel path has `measurePixels` supply raw facts, scales them to
 * marks, and weighs those into the totals. The other helpers read a finished score, to look up a
 * band, find the weakest or name a tone.
 */
import { clamp } from '#media/geometry.ts'
import type { Pixels } from '#media/pixels.ts'
import { measurePixels } from './measure-pixels.ts'

type ScoreBandId = 'light' | 'contrast' | 'color' | 'sharp' | 'frame'

interface ScoreBand {
  id: ScoreBandId
  label: string
  value: number
  hint: string
}

/** How well a picture will do. All numbers are whole, from 0 to 100; all texts are Turkish. */
export interface ImageScore {
  overall: number
  /** Does it stop the scroll? */
  social: number
  /** Does the product read? */
  product: number
  bands: ScoreBand[]
  verdict: string
}

/** Corrections that an analysis suggests; 0 leaves the picture as it is. */
export interface EnhanceParams {
  exposure: number
  contrast: number
  saturation: number
  warmth: number
  sharpen: number
}

type AnalysedBand = 'light' | 'contrast' | 'color' | 'sharpness' | 'framing'

/** What the server's AI says about a picture. */
export interface AiImageAnalysis extends Record<AnalysedBand, number> {
  overall: number
  hints: Record<AnalysedBand, string>
  verdict: string
  fix?: EnhanceParams
}

export const FAILED_SCORE: ImageScore = {
  overall: 50,
  social: 50,
  product: 50,
  bands: [],
  verdict: 'Skor hesaplanamadı',
}

/** The mean brightness that gets full marks for light. */
export const IDEAL_LUMA = 132

const BAND_LABELS: Record<ScoreBandId, string> = {
  light: 'Işık',
  contrast: 'Kontrast',
  color: 'Renk',
  sharp: 'Netlik',
  frame: 'Kadraj',
}

/**
 * Clamps before it rounds, so 112.4 becomes 100 and -3 becomes 0.
 */
const points = (value: number) => Math.round(clamp(value, 0, 100))

function band(id: ScoreBandId, value: number, hint: string): ScoreBand {
  return { id, label: BAND_LABELS[id], value: points(value), hint }
}

/**
 * A score without that band answers with its overall: `FAILED_SCORE` has no bands, so each id
 * gives 50.
 */
export function bandValue({ bands, overall }: ImageScore, id: ScoreBandId): number {
  return bands.find((one) => one.id === id)?.value ?? overall
}

export function scoreTone(value: number): 'good' | 'neutral' | 'bad' {
  if (value >= 75) return 'good'
  return value >= 55 ? 'neutral' : 'bad'
}

/** The first of the lowest; the list must not be empty. */
export function weakestBand(bands: readonly ScoreBand[]): ScoreBand {
  return bands.reduce((weakest, next) => (next.value < weakest.value ? next : weakest))
}

/**
 * The band matters only below 72. Its label is lowered by Turkish rules, which turn "Işık" into
 * "ışık"; the general rules would make the first letter a dotted i.
 */
export function verdictFor(overall: number, { label, hint }: ScoreBand): string {
  if (overall >= 85) return 'Akışta durdurur. Ürün net, tanıtıma hazır.'
  if (overall >= 72) return 'Paylaşıma uygun. Küçük bir ışık veya netlik artışı satışı güçlendirir.'
  if (overall >= 55) return `Orta. En zayıf yan: ${label.toLocaleLowerCase('tr')}. ${hint}.`
  return `Zayıf tanıtım karesi. ${hint}. Daha yakın, daha aydınlık çek.`
}

/**
 * Light falls on both sides of the ideal brightness, so a low value alone cannot tell dark from
 * burnt and the hint names both.
 */
function lightHint(light: number): string {
  if (light >= 72) return 'Ürün görünür'
  return light < 45 ? 'Çok karanlık veya yanmış' : 'Işığı dengele'
}

/** The device's own score of a 160 by 160 sample. */
export function scoreImageData(pixels: Pixels): ImageScore {
  const measured = measurePixels(pixels)
  // Loses marks by distance from the ideal: a mean of 132 gives 100, 66 gives 43, and pure black
  // ends at 0.
  const light = points(100 - (Math.abs(measured.meanLuma - IDEAL_LUMA) / IDEAL_LUMA) * 115)
  // A spread of 10 or less gives 0, 36 gives 50, and 62 or more gives 100.
  const contrast = points(((measured.lumaSpread - 10) / 52) * 100)
  // More is not always better: neon colours and harsh edges cost points.
  const neonCost = clamp((measured.neonShare - 0.2) * 2.5, 0, 0.8)
  // The inner `points` caps the colour first, so excess colour cannot pay for neon: a
  // colourfulness of 90 counts as 100, and a neon share of 0.4 halves it to 50.
  const color = points(points(((measured.colorfulness - 8) / 55) * 100) * (1 - neonCost))
  // Peaks at a detail of 46 with 83 marks; beyond it the cost outweighs the gain, so 54 gives 76.
  const sharp = points(points(((measured.detail - 6) / 48) * 100) - Math.max(0, measured.detail - 46) * 3)
  const frame = points(55 + measured.centreLead * 1.1)
  const unclipped = points(100 - measured.clippedShare * 420)

  // The weights of each mark add up to 1, which keeps both on the scale of 0 to 100. `unclipped`
  // counts here but has no band of its own.
  const social = points(0.28 * contrast + 0.3 * color + 0.16 * light + 0.16 * sharp + 0.1 * unclipped)
  const product = points(0.32 * sharp + 0.22 * light + 0.2 * frame + 0.16 * unclipped + 0.1 * contrast)
  const overall = points((social + product) / 2)
  const bands = [
    band('light', light, lightHint(light)),
    band('contrast', contrast, contrast >= 72 ? 'Akışta durur' : 'Daha net gölge-ışık'),
    band('color', color, color >= 70 ? 'Canlı, paylaşılır' : 'Renk soluk — ürün kaybolur'),
    band('sharp', sharp, sharp >= 70 ? 'Detay okunuyor' : 'Bulanık — yaklaştır veya sabitle'),
    band('frame', frame, frame >= 68 ? 'Ürün ortada duruyor' : 'Ürünü kadraja al, kenar boşluğu bırakma'),
  ]
  return { overall, social, product, bands, verdict: verdictFor(overall, weakestBand(bands)) }
}

/**
 * Takes the overall as the analysis gives it, not from the two marks, which are plain means of
 * three values. An empty verdict gets a standard sentence, and `fix` is not carried over.
 */
export function scoreFromAiAnalysis(analysis: AiImageAnalysis): ImageScore {
  const { light, contrast, color, sharpness, framing, hints } = analysis
  return {
    overall: points(analysis.overall),
    social: points((color + contrast + light) / 3),
    product: points((sharpness + framing + light) / 3),
    bands: [
      band('light', light, hints.light),
      band('contrast', contrast, hints.contrast),
      band('color', color, hints.color),
      band('sharp', sharpness, hints.sharpness),
      band('frame', framing, hints.framing),
    ],
    verdict: analysis.verdict || 'Puan yapay zekâ analiziyle hesaplandı.',
  }
}
