/*
 * Checks the fields of a card that is to be saved, where most facts come as a flag and a value
 * that may be null.
 */
import { z } from 'zod'
import { BRAND_VOICES, CARD_NAME_MAX, CARD_TEXT_MAX, FACTS } from '#shopdesk/products/product-card.ts'

const flag = z.boolean()
const number = z.number().nullable()
const text = z.string().trim().max(CARD_TEXT_MAX).nullable()

/**
 * A fact without a value must be sent as null, since a missing key fails. Only changes may be left
 * out.
 */
export const newCard = z.object({
  saveCard: z.literal(true),
  changes: z.object({ cardId: z.string().max(64), facts: z.array(z.enum(FACTS)) }).optional(),
  name: z.string().trim().min(1).max(CARD_NAME_MAX),
  photo: z.string(),
  hasPrice: flag,
  priceTl: number,
  hasDiscount: flag,
  discountPercent: number,
  hasStock: flag,
  stockCount: number,
  hasMaterial: flag,
  material: text,
  hasColor: flag,
  color: text,
  hasUse: flag,
  useInstruction: text,
  hasLocation: flag,
  location: text,
  hasSavedTags: flag,
  savedTags: text,
  hasBrandVoice: flag,
  brandVoice: z.enum(BRAND_VOICES).nullable(),
})
