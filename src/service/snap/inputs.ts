/*
 * Sets the shapes and limits of what the snap and shelf pages may send, before any of it is worked
 * on. The limits come from the modules that own the drafts and cards, so form and service agree on
 * them.
 */
import { z } from 'zod'
import { PRODUCT_NAME_MAX } from '#composer/create/generation-input.ts'
import { SHELF_FINDS_MAX } from '#composer/shelf/shelf-item.ts'
import {
  SNAP_DESCRIPTION_MAX,
  SNAP_PRICE_MAX,
  SNAP_TARGETS,
  SNAP_TEXT_MAX,
} from '#composer/snap/snap-draft.ts'
import { SPOKEN_TEXT_MAX } from '#composer/voice/voice-post.ts'
import { PLATFORM_IDS } from '#core/config/platforms.ts'
import { CARD_NAME_MAX } from '#shopdesk/products/product-card.ts'

/**
 * Tests just the beginning of the data address; the picture behind it is checked where it is used.
 */
const image = z.string().startsWith('data:image/')
const price = z.string().max(SNAP_PRICE_MAX)
const text = z.string().max(SNAP_TEXT_MAX)
const word = z.string().max(CARD_NAME_MAX)

export const snapPhoto = z.object({ image, spoken: z.string().max(SPOKEN_TEXT_MAX) })

/**
 * The name is the one text that must not be blank. The price may be empty or in words here, as
 * only the product card insists on a number.
 */
export const snapApproval = z.object({
  image,
  draft: z.object({
    name: z.string().trim().min(1).max(PRODUCT_NAME_MAX),
    price,
    description: z.string().max(SNAP_DESCRIPTION_MAX),
    platforms: z.array(z.object({ platform: word, text })).max(PLATFORM_IDS.length),
    ads: z.array(z.object({ text })).max(10),
  }),
  want: z.record(z.enum(SNAP_TARGETS), z.boolean()),
})

export const shelfPhoto = z.object({ image })

/**
 * An empty list passes; each item brings its own photo.
 */
export const shelfProducts = z.object({
  items: z
    .array(z.object({ name: word, category: word, color: word, size: word, price, photo: image }))
    .max(SHELF_FINDS_MAX),
})
