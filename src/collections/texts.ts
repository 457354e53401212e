/*
 * Messages for collections that fail to open and for an addition that fails.
 */
import { defineTexts } from '#core/config/locale.ts'

export const COLLECTIONS_NOT_OPENED = defineTexts({
  tr: 'Koleksiyonlar açılamadı. Tekrar dene.',
  en: 'Collections could not be opened. Try again.',
})

export const NOT_ADDED = defineTexts({ tr: 'Eklenemedi.', en: 'Could not save.' })
