/*
 * Builds the paragraph with the links to the WhatsApp and notification pages, passing the locale
 * on as `lang` so that the next page can open in the same language.
 */
import { defineTexts, type Locale } from '#core/config/locale.ts'
import { html, type Html } from '#service/http/plain-page.ts'

const TEXTS = defineTexts({
  tr: {
    whatsapp: 'WhatsApp: telefonlar ve şablonlar',
    notify: 'Dışarıdan bildirim gönder',
  },
  en: {
    whatsapp: 'WhatsApp: phones and templates',
    notify: 'Send a notification from outside',
  },
})

export function phoneLinks(locale: Locale): Html {
  const { whatsapp, notify } = TEXTS[locale]
  return html`<p>
    <a class="button" href="/whatsapp?lang=${locale}">${whatsapp}</a>
    <a class="button" href="/notify?lang=${locale}">${notify}</a>
  </p>`
}
