/** Two spellings of one name give the same text: case is ignored, and the four letters i count as one. */
export const productKey = (name: string) => name.trim().replace(/[İIı]/g, 'i').toLowerCase()

/** What tells the cards of a shop apart that have no SKU. */
export const lookOf = ({ name, color }: { name: string; color?: string | null }) =>
  `${productKey(name)}\n${productKey(color ?? '')}`
