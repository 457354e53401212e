import { z } from 'zod'
import { text } from '#service/posts/inputs.ts'
import { BIO_TAP_KINDS, type BioClickBeacon, MAX_TAP_SOURCE_LENGTH } from '#site/bio/bio-page.ts'
import { MAX_SLUG_LENGTH, MAX_WHATSAPP_LENGTH } from '#site/bio/bio-settings.ts'

/** As much as an address holds: a name that is too long is a page that is not there, and no fault. */
const partOfAddress = text(16_384)
const slug = text(MAX_SLUG_LENGTH)

export const pageName = z.object({ slug: partOfAddress, product: partOfAddress.optional() })

export const taggedVisit = z.object({ slug, search: partOfAddress })

export const bioSettings = z.object({
  slug,
  enabled: z.boolean(),
  whatsapp: text(MAX_WHATSAPP_LENGTH),
  locale: z.enum(['tr', 'en']),
})

export const tap: z.ZodType<BioClickBeacon, BioClickBeacon> = z.object({
  slug,
  kind: z.enum(BIO_TAP_KINDS),
  target: text(64),
  src: text(MAX_TAP_SOURCE_LENGTH),
})
