/*
 * Puts the reading of AI credits behind the signed-in guard.
 */
import { signedIn } from '#core/operations/guards.ts'
import { readAiCredits } from '#service/writer/draw-image.ts'

export const getAiCredits = signedIn().handler(() => readAiCredits())
