import { createServerFn } from '@tanstack/react-start'
import { open } from '#core/operations/guards.ts'
import { listPlatformSoon } from '#service/family/platform-statuses.ts'

export const getPlatformSoon = createServerFn({ method: 'GET' })
  .middleware([open])
  .handler(() => listPlatformSoon())
