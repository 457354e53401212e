import { createServerFn } from '@tanstack/react-start'
import { open } from '#core/operations/guards.ts'
import { currentSiteTexts } from '#service/site-texts/site-texts.ts'

export const getSiteTexts = createServerFn({ method: 'GET' })
  .middleware([open])
  .handler(() => currentSiteTexts())
