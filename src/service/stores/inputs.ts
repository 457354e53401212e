/*
 * Sets the shapes and size limits of what callers may send about stores: credentials, a product to
 * write, and a stock or price by SKU.
 */
import { z } from 'zod'
import { NOTES_MAX } from '#service/posts/inputs.ts'
import { CARD_NAME_MAX } from '#shopdesk/products/product-card.ts'
import { SKU_MAX } from '#shopdesk/stores/store.ts'

export const id = z.string().max(100)
/**
 * Trimmed first, so that spaces around it don't count towards the limit.
 */
export const address = z.string().trim().max(2000)

const key = z.string().max(4000)
/**
 * The price stays text as typed, such as “1.250,50 TL”; store-calls.ts turns it into a number.
 */
const numbers = { price: z.string().max(40).optional(), stock: z.number().optional() }

export const credentials = z.object({ storeId: id, shopUrl: address, token: key, extra: key })

export const product = z
  .object({
    connectionId: id,
    title: z.string().trim().min(1).max(CARD_NAME_MAX),
    description: z.string().max(70_000),
    areNotes: z.boolean().optional(),
    imageUrl: z.string().optional(),
    ...numbers,
  })
  // Each word of notes is weighed, so that long ones would hold up everybody.
  .refine(({ areNotes, description }) => !areNotes || description.length <= NOTES_MAX)

export const stockPrice = z.object({
  connectionId: id,
  sku: z.string().trim().min(1).max(SKU_MAX),
  ...numbers,
})
