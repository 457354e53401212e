import { createServerFn } from '@tanstack/react-start'
import { signedIn } from '#core/operations/guards.ts'
import { shopScoreOf } from '#service/today/shop-score.ts'

export const getShopScore = createServerFn({ method: 'GET' })
  .middleware([signedIn])
  .handler(({ context }) => shopScoreOf(context.actor))
