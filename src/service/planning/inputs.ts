import { z } from 'zod'
import { isDay } from '#locale/dates.ts'
import { id, text } from '#service/posts/inputs.ts'

export const byId = z.object({ id })

export const specialDay = z.object({ key: text(200), date: text(10).refine(isDay), en: z.boolean() })

export const campaign = z.object({ key: text(64), start: text(20), locale: z.enum(['tr', 'en']) })
