// Only a provider can see a photo. Without one the answers are empty, and the page uses its own score.
import { z } from 'zod'
import type { AiImageAnalysis } from '#media/score/image-score.ts'
import type { Actor } from '#service/accounts/actor.ts'
import { ask, isBusy } from './ask.ts'
import { analysisPrompt, titlePrompt } from './prompts.ts'
import { textsFrom } from './truth/written.ts'

const score = z.number().min(0).max(100)
/**
 * A hint that is missing, not a string or over 400 characters becomes empty instead of failing the
 * whole analysis. A score has no such fallback: 101 or a missing one fails the object.
 */
const hint = z.string().max(400).catch('')
/**
 * One amount out of range, such as 1.5, makes `fix` undefined as a whole, while the scores and
 * hints around it stay.
 */
const amount = z.number().min(-1).max(1)

const analysis = z.object({
  overall: score,
  light: score,
  contrast: score,
  color: score,
  sharpness: score,
  framing: score,
  hints: z.object({ light: hint, contrast: hint, color: hint, sharpness: hint, framing: hint }),
  verdict: hint,
  fix: z
    .object({ exposure: amount, contrast: amount, saturation: amount, warmth: amount, sharpen: amount })
    .optional()
    .catch(undefined),
})

export async function suggestTitle(
  { workspaceId: shop, locale }: Actor,
  photo: string,
): Promise<{ title: string; isBusy?: boolean }> {
  const title = textsFrom('').name
  const answer = await ask(titlePrompt(locale), z.object({ title }), { photo, shop })
  // `isBusy` is set only beside an empty title, so a caller can tell a failed request from a title
  // that was found.
  return answer?.value ?? { title: '', isBusy: isBusy(true) }
}

export async function analyzePhoto(
  { workspaceId: shop, locale }: Actor,
  photo: string,
): Promise<{ analysis: AiImageAnalysis | null }> {
  return { analysis: (await ask(analysisPrompt(locale), analysis, { photo, shop }))?.value ?? null }
}
