/*
 * Serves the kept mails as a page at `/mailbox` and reports where it can be read. Each request
 * reads the list anew and writes it in the language of the call.
 */
import { isDevHost, MAKER_DOMAIN, MAKER_SITE_ORIGIN } from '#core/config/hosts.ts'
import { defineTexts } from '#core/config/locale.ts'
import { safeHref } from '#core/config/safe-href.ts'
import { formatDateTime } from '#locale/dates.ts'
import type { Call, Handlers } from '#service/feature.ts'
import { openAddress } from '#service/http/address.ts'
import { html, plainPage } from '#service/http/plain-page.ts'
import { listMails } from './mailbox.ts'

const TEXTS = defineTexts({
  tr: {
    title: 'Posta kutusu',
    lead: 'Bu kurulum e-posta göndermez; hepsi burada durur.',
    empty: 'Henüz e-posta yok.',
  },
  en: {
    title: 'Mailbox',
    lead: 'This installation sends no mail; all of it stays here.',
    empty: 'No mail yet.',
  },
})

/**
 * `?to=` narrows the list to one recipient, whatever the case of the letters; without it every
 * kept mail is shown.
 */
function mailboxPage({ url, locale }: Call): Response {
  const texts = TEXTS[locale]
  const mails = listMails(url.searchParams.get('to')).map(({ to, subject, text, link, sentAt }) => {
    // The reader sees the localized time, while the `datetime` attribute keeps the ISO string.
    const time = formatDateTime(sentAt, locale)
    return html`<article>
      <h2>${subject}</h2>
      <p class="soft">${to} · <time datetime="${sentAt}">${time}</time></p>
      <p class="text">${text}</p>
      ${link && html`<a class="button" href="${safeHref(link.href)}">${link.label}</a>`}
    </article>`
  })
  return plainPage({
    locale,
    title: texts.title,
    body: html`<p class="soft">${texts.lead}</p>
      ${mails.length ? mails : html`<p>${texts.empty}</p>`}`,
  })
}

export const handlers: Handlers = {
  addresses: [openAddress('GET', '/mailbox', mailboxPage, { host: 'maker', devOnly: true })],
  // The line appears only where the maker's domain is a dev host, in keeping with the `devOnly`
  // address above.
  report: () => (isDevHost(MAKER_DOMAIN) ? [`Mails can be read at ${MAKER_SITE_ORIGIN}/mailbox`] : []),
}
