const INVISIBLE = /[\u200B-\u200F\u2060\uFEFF\u00AD]/g

/** Without soft hyphens and the like, which come along with a copied text. */
export const withoutInvisible = (text: string) => text.replace(INVISIBLE, '')

/** For a name that is kept: other invisible letters hold emojis and Persian words together. */
export const withoutSoftHyphens = (text: string) => text.replaceAll('\u00AD', '')
