/*
 * Guesses what kind of product a picture shows from its palette, and words the guess in Turkish.
 * `guessProductVision` measures the palette, picks a category and a look by fixed limits, then
 * gathers selling points, to which a score adds its own if there is one. `describeVision` joins
 * the result into a single line of text.
 */
import type { Pixels } from '#media/pixels.ts'
import { weakestBand, type ImageScore } from './image-score.ts'
import { measurePalette, type Palette } from './palette.ts'

type VisionCategory = 'yemek' | 'firin' | 'tatli' | 'moda' | 'kozmetik' | 'elisi' | 'ev' | 'genel'

/** A guess at the product, made from the picture's colours alone. */
export interface ProductVision {
  name: string
  category: VisionCategory
  categoryLabel: string
  look: string
  sellingPoints: string[]
  /**
   * A fixed number that belongs to the rule that matched, not a measured probability.
   */
  confidence: number
}

const VISION_CATEGORY_LABELS: Record<VisionCategory, string> = {
  yemek: 'Yemek / taze ürün',
  firin: 'Fırın / unlu mamul',
  tatli: 'Tatlı / pasta',
  moda: 'Giyim / aksesuar',
  kozmetik: 'Bakım / kozmetik',
  elisi: 'El emeği / atölye',
  ev: 'Ev / dekor',
  genel: 'Vitrin ürünü',
}

const VISION_CATEGORY_NAMES: Record<VisionCategory, string> = {
  yemek: 'Günün tabağı',
  firin: 'Fırından taze',
  tatli: 'Günün tatlısı',
  moda: 'Yeni sezon parça',
  kozmetik: 'Bakım ürünü',
  elisi: 'El emeği',
  ev: 'Ev seçkisi',
  genel: 'Vitrin ürünü',
}

const FRESH = 'Taze çıktı hissi, bugünün vitrini'
const CATEGORY_POINTS: Partial<Record<VisionCategory, string>> = {
  yemek: FRESH,
  firin: FRESH,
  tatli: FRESH,
  moda: 'Yeni sezon, vitrine asılmış duruş',
  elisi: 'El emeği, tek tek hazırlanmış',
}

export const FALLBACK_VISION: ProductVision = {
  name: VISION_CATEGORY_NAMES.genel,
  category: 'genel',
  categoryLabel: VISION_CATEGORY_LABELS.genel,
  look: 'net',
  sellingPoints: ['Vitrin ürünü'],
  confidence: 40,
}

/**
 * The first rule that matches wins, so their order is part of the result. Hue shares count only
 * coloured pixels, while the other figures cover all samples: a mostly white picture with a small
 * pink spot can have a pink share near 1.
 */
function categoryOf({
  hues,
  saturation,
  warm,
  cool,
  baked,
  white,
}: Palette): [VisionCategory, confidence: number] {
  if (hues.orange + hues.yellow + hues.red > 0.48 && warm > 0.38 && saturation > 0.28) {
    return [baked > 0.12 ? 'firin' : 'yemek', 78]
  }
  // Red counts here too, for pictures that were not warm or saturated enough for the rule above.
  if (hues.pink + hues.red > 0.32 && white > 0.12) return [saturation > 0.35 ? 'tatli' : 'kozmetik', 72]
  if (hues.green > 0.28 && warm > 0.22) return ['yemek', 74]
  if (hues.pink + hues.purple > 0.28 && saturation > 0.22) return ['kozmetik', 70]
  if (cool > 0.34 && saturation < 0.28) return ['moda', 68]
  if (baked > 0.16 && saturation < 0.4) return ['elisi', 66]
  if (white > 0.22 && saturation < 0.25) return ['ev', 62]
  if (hues.blue + hues.cyan > 0.3) return ['moda', 64]
  return ['genel', 54]
}

/**
 * Warmth is asked first: with `warm` 0.5 and `saturation` 0.45 both of the first two looks would
 * fit, and the warm one is taken.
 */
function lookOf({ warm, saturation, white }: Palette): string {
  if (warm > 0.45 && saturation > 0.32) return 'sıcak ve iştah açıcı'
  if (saturation > 0.4) return 'canlı ve vitrinlik'
  return white > 0.2 ? 'sade ve temiz' : 'net ve duru'
}

function pointsFromScore({ product, social, bands }: ImageScore): string[] {
  const points = [
    product >= 70 ? 'Ürün kadrajda okunuyor, tanıtıma uygun' : 'Ürünü biraz daha yakın ve aydınlık çek',
  ]
  if (social >= 75) points.push('Akışta duracak kontrast ve renk')
  // Also guards `weakestBand`, which throws on an empty list: `some` is false when there are no
  // bands, as in a failed score.
  if (bands.some((band) => band.value < 62)) {
    const { label, hint } = weakestBand(bands)
    points.push(`Zayıf yan: ${label.toLocaleLowerCase('tr')} — ${hint}`)
  }
  return points
}

export function guessProductVision(pixels: Pixels, score?: ImageScore | null): ProductVision {
  const palette = measurePalette(pixels)
  const [category, confidence] = categoryOf(palette)
  const categoryLabel = VISION_CATEGORY_LABELS[category]
  const look = lookOf(palette)
  // Order is priority, since only four stay. With a score that adds three points there are five in
  // all, and the category's own point drops out. Categories without such a point yield undefined,
  // which the filter removes before the cut.
  const sellingPoints = [
    `${categoryLabel} görünümü, ${look}`,
    ...(score ? pointsFromScore(score) : []),
    CATEGORY_POINTS[category],
  ]
    .filter((point) => point !== undefined)
    .slice(0, 4)
  return { name: VISION_CATEGORY_NAMES[category], category, categoryLabel, look, sellingPoints, confidence }
}

/** The guess as notes for whoever writes the caption. */
export function describeVision({ name, categoryLabel, look, sellingPoints }: ProductVision): string {
  return [`Görselden tanıma: ${name} (${categoryLabel}, ${look})`, ...sellingPoints].join(' · ')
}
