import { createServerFn } from '@tanstack/react-start'
import { signedIn } from '#core/operations/guards.ts'
import { readAiCredits } from '#service/writer/draw-image.ts'

export const getAiCredits = createServerFn({ method: 'GET' })
  .middleware([signedIn])
  .handler(() => readAiCredits())
