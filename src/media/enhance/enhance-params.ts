import { clamp } from '#media/geometry.ts'
import { IDEAL_LUMA, type AiImageAnalysis, type EnhanceParams } from '#media/score/image-score.ts'
import type { PixelFacts } from '#media/score/measure-pixels.ts'

/** Less sharpening than this is none. */
export const LEAST_SHARPEN = 0.03
/** From this score on, the analysis's own corrections are all that a photo gets. */
const GOOD_SCORE = 88
const NO_FIX: EnhanceParams = { exposure: 0, contrast: 0, saturation: 0, warmth: 0, sharpen: 0 }

type Rating = Pick<AiImageAnalysis, 'overall' | 'light' | 'contrast' | 'color' | 'sharpness' | 'fix'>

export function clampEnhanceParams(params: EnhanceParams): EnhanceParams {
  return {
    exposure: clamp(params.exposure, -0.25, 0.25),
    contrast: clamp(params.contrast, -0.2, 0.2),
    saturation: clamp(params.saturation, -0.25, 0.2),
    warmth: clamp(params.warmth, -0.15, 0.15),
    sharpen: clamp(params.sharpen, 0, 0.3),
  }
}

export function isNegligibleFix({ exposure, contrast, saturation, warmth, sharpen }: EnhanceParams): boolean {
  return (
    [exposure, contrast, saturation, warmth].every((value) => Math.abs(value) < 0.02) &&
    sharpen < LEAST_SHARPEN
  )
}

/** A suggested correction stays where it is large enough to be seen; elsewhere the band's score chooses one. */
export function deriveEnhanceParams({
  light,
  contrast,
  color,
  sharpness,
  fix = NO_FIX,
}: Rating): EnhanceParams {
  const visibleOr = (suggested: number, otherwise: number) =>
    Math.abs(suggested) >= 0.03 ? suggested : otherwise
  const inFairLight = light > 88 ? -0.05 : 0.06
  const sharpen = sharpness < 75 ? 0.14 : 0.08
  return clampEnhanceParams({
    exposure: visibleOr(fix.exposure, light < 75 ? 0.1 : inFairLight),
    contrast: visibleOr(fix.contrast, contrast < 75 ? 0.12 : 0.08),
    saturation: visibleOr(fix.saturation, color < 75 ? 0.1 : 0.06),
    warmth: visibleOr(fix.warmth, 0.04),
    sharpen: fix.sharpen >= 0.04 ? fix.sharpen : sharpen,
  })
}

export function correctionsFor(rating: Rating): EnhanceParams {
  const { fix = NO_FIX, overall } = rating
  return isNegligibleFix(fix) || overall < GOOD_SCORE ? deriveEnhanceParams(rating) : fix
}

/** Past either, the score falls with more sharpness and contrast. */
const ENOUGH_DETAIL = 40
const MUCH_CLIPPED = 0.04

/**
 * The device's light band is low for too bright as for too dark, so the picture's brightness tells the way. Where
 * there is detail enough, or much is plain black or white, neither sharpness nor contrast is added.
 */
export function correctionsOnDevice(
  rating: Rating,
  { meanLuma, detail, clippedShare }: Pick<PixelFacts, 'meanLuma' | 'detail' | 'clippedShare'>,
): EnhanceParams {
  const params = deriveEnhanceParams(rating)
  const exposure = Math.abs(params.exposure) * Math.sign(IDEAL_LUMA - meanLuma)
  const isHarsh = detail > ENOUGH_DETAIL || clippedShare > MUCH_CLIPPED
  return { ...params, exposure, ...(isHarsh && { contrast: 0, sharpen: 0 }) }
}
