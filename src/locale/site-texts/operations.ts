import { createServerFn } from '@tanstack/react-start'
import { DEFAULT_SITE_TEXTS } from './site-texts.ts'

export const getSiteTexts = createServerFn({ method: 'GET' }).handler(() => DEFAULT_SITE_TEXTS)
