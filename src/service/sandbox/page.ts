/*
 * Wraps a sandbox page's body in the plain page, with the shared sandbox notice, an alert for a
 * refusal and a button to the list of posts.
 */
import { defineTexts, type Locale } from '#core/config/locale.ts'
import { html, type Html, plainPage } from '#service/http/plain-page.ts'

const TEXTS = defineTexts({
  tr: {
    kicker:
      'Deneme ortamı (sandbox): buradaki hiçbir şey gerçek bir platforma, mağazaya ya da telefona gitmez.',
    all: 'Bütün yayınlananlar',
  },
  en: {
    kicker: 'Sandbox: nothing here reaches a real platform, store or phone.',
    all: 'All published posts',
  },
})

interface SandboxPage {
  locale: Locale
  title: string
  body: Html
  /** Makes it the answer to a form that was not taken. */
  refusal?: string
  status?: number
  /** Every other page leads back to the first. */
  isFirst?: boolean
}

/**
 * A refusal answers with 400 whatever `status` says. An empty refusal counts as none: it shows no
 * alert and leaves `status` as it was given.
 */
export function sandboxPage({ locale, title, body, refusal, status, isFirst }: SandboxPage): Response {
  const { kicker, all } = TEXTS[locale]
  return plainPage({
    locale,
    kicker,
    title,
    body: html`${refusal && html`<p role="alert">${refusal}</p>`} ${body}
    ${!isFirst && html`<p><a class="button" href="/?lang=${locale}">${all}</a></p>`}`,
    status: refusal ? 400 : status,
  })
}
