import { defineTexts } from '#core/config/locale.ts'

/** Said of accounts that have no text of their own. */
export const BORROWED_TEXT = defineTexts({
  tr: (names: string, source: string) => `${names} için ayrı metin yok; ${source} metni gider.`,
  en: (names, source) => `No separate text for ${names}; the ${source} text is sent.`,
})
