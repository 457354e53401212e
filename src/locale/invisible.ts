const INVISIBLE = /[\u200B-\u200F\u2060\uFEFF\u00AD]/g

/** Without soft hyphens and the like, which come along with a copied text. */
export const withoutInvisible = (text: string) => text.replace(INVISIBLE, '')
