import { createServerFn } from '@tanstack/react-start'
import { signedIn } from '#core/operations/guards.ts'
import { listCards } from '#service/products/cards.ts'

export const listProductCards = createServerFn({ method: 'GET' })
  .middleware([signedIn])
  .handler(({ context }) => listCards(context.actor.workspaceId))
