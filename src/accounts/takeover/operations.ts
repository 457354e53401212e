import { createServerFn } from '@tanstack/react-start'
import { signedIn } from '#core/operations/guards.ts'
import { readTakeover } from '#service/accounts/takeover/take-over.ts'

export const getTakeover = createServerFn({ method: 'GET' })
  .middleware([signedIn])
  .handler(({ context }) => readTakeover(context.actor))
