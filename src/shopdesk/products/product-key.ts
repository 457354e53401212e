import { withoutInvisible } from '#locale/invisible.ts'

/**
 * Two spellings of one name give the same text: case and invisible letters are ignored, the four letters i count as one,
 * and so do the apostrophes and blanks of a phone, of Excel and of a store.
 */
export const productKey = (name: string) =>
  withoutInvisible(name)
    .trim()
    .replace(/\s+/g, ' ')
    .replace(/[‘’´`]/g, "'")
    .replace(/[İIı]/g, 'i')
    .toLowerCase()

/** What tells the cards of a shop apart that have no SKU. */
export const lookOf = ({ name, color }: { name: string; color?: string | null }) =>
  `${productKey(name)}\n${productKey(color ?? '')}`
