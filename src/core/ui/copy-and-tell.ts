import { copyText } from '#core/browser/clipboard.ts'
import { defineTexts, type Locale } from '#core/config/locale.ts'
import { pageLocale } from '#locale/page-locale.ts'
import { toast } from './overlay/toast.ts'

export const NOT_COPIED = defineTexts({
  tr: 'Kopyalanamadı. Metni seçip kendin kopyala.',
  en: "Couldn't copy. Select the text and copy it yourself.",
})

/** For a text that stands on the page, where it can also be selected. `told` is the toast once it is copied. */
export async function copyAndTell(text: string, told: string, locale: Locale = pageLocale()): Promise<void> {
  if (await copyText(text)) toast.success(told)
  else toast.error(NOT_COPIED[locale])
}
