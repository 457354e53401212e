import { createServerFn } from '@tanstack/react-start'
import { open } from '#core/operations/guards.ts'
import { readReleaseAccess } from '#service/android/android-package.ts'

export const getReleaseAccess = createServerFn({ method: 'GET' })
  .middleware([open])
  .handler(() => readReleaseAccess())
