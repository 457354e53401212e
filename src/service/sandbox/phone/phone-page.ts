/*
 * Gives the sandbox's phone pages their common frame: a kicker, an optional refusal above the
 * content and a link back to the list of posts. The links to the phone tools are a separate piece
 * of markup, which a caller has to place itself.
 */
import { defineTexts, type Locale } from '#core/config/locale.ts'
import { html, type Html, plainPage } from '#service/http/plain-page.ts'

const TEXTS = defineTexts({
  tr: {
    kicker: 'Deneme ortamı (sandbox): buradan yazılanlar gerçek bir telefona gitmez.',
    whatsapp: 'WhatsApp: telefonlar ve şablonlar',
    notify: 'Dışarıdan bildirim gönder',
    all: 'Bütün yayınlananlar',
  },
  en: {
    kicker: 'Sandbox: nothing written here reaches a real phone.',
    whatsapp: 'WhatsApp: phones and templates',
    notify: 'Send a notification from outside',
    all: 'All published posts',
  },
})

export function phoneLinks(locale: Locale): Html {
  const { whatsapp, notify } = TEXTS[locale]
  return html`<p>
    <a class="button" href="/whatsapp?lang=${locale}">${whatsapp}</a>
    <a class="button" href="/notify?lang=${locale}">${notify}</a>
  </p>`
}

/** With a `refusal` it is the answer to a form that was not taken. */
export function phonePage(locale: Locale, title: string, content: Html, refusal?: string): Response {
  const { kicker, all } = TEXTS[locale]
  const body = html`${refusal && html`<p role="alert">${refusal}</p>`} ${content}
    <p><a href="/?lang=${locale}">${all}</a></p>`
  // The refusal decides the status as well as the alert, so a form that was not taken answers 400
  // and everything else 200.
  return plainPage({ locale, kicker, title, body, status: refusal ? 400 : 200 })
}
