/*
 * Holds the bilingual sentence for a save that failed.
 */
import { defineTexts } from '#core/config/locale.ts'

export const SAVE_FAILED = defineTexts({
  tr: 'Kaydedilemedi. Yeniden dene.',
  en: "Couldn't save. Try again.",
})
