import { createServerFn } from '@tanstack/react-start'
import { open } from '#core/operations/guards.ts'
import { signInOptions } from '#service/accounts/providers/stand-in.ts'

export const getSignInOptions = createServerFn({ method: 'GET' })
  .middleware([open])
  .handler(() => signInOptions())
