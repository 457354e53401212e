import { defineTexts } from '#core/config/locale.ts'
import { ENGLISH } from './english.ts'
import { POST_WORDS } from './post-words.ts'
import { PUBLIC_WORDS } from './public-words.ts'
import { TURKISH } from './turkish.ts'

/**
 * The texts that the staff can override, by key. The list of keys is closed: a new screen keeps its texts
 * beside itself. Spaces at the ends of a text count, and `{n}` is filled by the caller.
 */
export const UI_DICTIONARY = defineTexts({
  tr: { ...PUBLIC_WORDS.tr, ...POST_WORDS.tr, ...TURKISH },
  en: { ...PUBLIC_WORDS.en, ...POST_WORDS.en, ...ENGLISH },
})

export type DictionaryKey = keyof typeof UI_DICTIONARY.tr
