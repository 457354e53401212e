/*
 * Names the Ardena home page in each language, importable without the page's longer texts.
 */
import { defineTexts } from '#core/config/locale.ts'

export const SHOP_DESK_HOME_TITLE = defineTexts({
  tr: 'Ardena – Dovrel Works | Dükkan günü',
  en: 'Ardena – Dovrel Works | Shop day',
})
