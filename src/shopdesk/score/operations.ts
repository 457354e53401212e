/*
 * Answers with shopScoreOf for the actor in the guard's context; the handler reads no input.
 */
import { signedIn } from '#core/operations/guards.ts'
import { shopScoreOf } from '#service/today/shop-score.ts'

export const getShopScore = signedIn().handler(({ context }) => shopScoreOf(context.actor))
