import { createServerFn } from '@tanstack/react-start'
import { currentSiteTexts } from '#service/site-texts/site-texts.ts'

export const getSiteTexts = createServerFn({ method: 'GET' }).handler(() => currentSiteTexts())
