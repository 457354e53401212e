/*
 * Serves a sandbox page that sends one person a notification as if it came from another product. A
 * GET draws the form from the query string, so `email` and `kind` can be filled in by a link. A
 * POST reads the same fields, lets `send` turn them into an outcome, and draws the same page again
 * with that outcome. The message list feeds both the choices on the page and the lookup in `send`,
 * so an entry added there is offered and accepted at once.
 */
import { randomUUID } from 'node:crypto'
import { defineTexts, type Locale } from '#core/config/locale.ts'
import { findUserByEmail } from '#service/accounts/auth.ts'
import type { Call, Handlers } from '#service/feature.ts'
import { sandboxAddress } from '#service/http/address.ts'
import { readForm } from '#service/http/body.ts'
import { html } from '#service/http/plain-page.ts'
import { type Message, notify } from '#service/notifications/notify.ts'
import { sandboxPage } from '#service/sandbox/page.ts'
import { MAX_CHAT_TEXT_LENGTH } from './writing.ts'

/** What the maker and the ads product send. */
const MESSAGES: Omit<Message, 'isOpen'>[] = [
  { kind: 'campaign', product: 'studio', path: '/', title: { tr: 'Kampanya', en: 'Campaign' } },
  {
    kind: 'support_reply',
    product: 'pelora',
    path: '/bugun',
    title: { tr: 'Destek yanıtı', en: 'Support reply' },
  },
  { kind: 'ad_rejected', product: 'ads', path: '/', title: { tr: 'Reklam reddedildi', en: 'Ad rejected' } },
  {
    kind: 'ad_account',
    product: 'ads',
    path: '/',
    title: { tr: 'Reklam hesabı durumu', en: 'Ad account health' },
  },
]

/**
 * The last four keys of each language match the members of `Outcome`, because a refusal's sentence
 * is looked up by the outcome itself.
 */
const TEXTS = defineTexts({
  tr: {
    title: 'Dışarıdan bildirim gönder',
    email: 'Kime (e-posta)',
    kind: 'Tür',
    text: 'Metin',
    send: 'Gönder',
    told: 'Bildirim zile düştü. Cihaza gidip gitmeyeceğini kişinin ayarları belirler.',
    incomplete: 'Bir tür seç ve metni yaz.',
    unknown: 'Bu e-posta adresiyle bir hesap yok.',
    noConsent: 'Gönderilmedi: bu kişi kampanya bildirimlerine izin vermedi.',
  },
  en: {
    title: 'Send a notification from outside',
    email: 'To (email)',
    kind: 'Kind',
    text: 'Text',
    send: 'Send',
    told: 'It is in the bell. The person’s switches decide whether a device gets it.',
    incomplete: 'Choose a kind and write the text.',
    unknown: 'No account has this email address.',
    noConsent: 'Not sent: this person has not agreed to campaign notifications.',
  },
})

type Outcome = 'told' | 'incomplete' | 'unknown' | 'noConsent'

/** The form's id makes a reload of its answer send nothing again. */
function notifyPage(locale: Locale, form: URLSearchParams, outcome?: Outcome): Response {
  const texts = TEXTS[locale]
  // Stays undefined on a first visit and after a success, so only the three failures are passed on
  // as a refusal.
  const refusal = outcome && outcome !== 'told' ? texts[outcome] : undefined
  const kinds = MESSAGES.map(
    ({ kind, title }) =>
      html`<option value="${kind}" ${kind === form.get('kind') && 'selected'}>${title[locale]}</option>`,
  )
  // The text is put back only after a refusal. Once a message is sent the area is empty, while the
  // address and the kind stay for the next one.
  const typed = refusal && form.get('text')
  const body = html`${outcome === 'told' && html`<p role="status">${texts.told}</p>`}
    <form method="post">
      <input type="hidden" name="id" value="${randomUUID()}" />
      <label for="email">${texts.email}</label>
      <input id="email" name="email" type="email" value="${form.get('email')}" required />
      <label for="kind">${texts.kind}</label>
      <select id="kind" name="kind">
        ${kinds}
      </select>
      <label for="text">${texts.text}</label>
      <textarea id="text" name="text" rows="3" maxlength="${MAX_CHAT_TEXT_LENGTH}" required>
${typed}</textarea>
      <p><button class="filled">${texts.send}</button></p>
    </form>`
  return sandboxPage({ locale, title: texts.title, body, refusal })
}

function send(form: URLSearchParams): Outcome {
  const message = MESSAGES.find(({ kind }) => kind === form.get('kind'))
  // Trimming comes before the cut, so leading blanks do not use up the limit, and a text of blanks
  // alone becomes empty and counts as incomplete.
  const text = form.get('text')?.trim().slice(0, MAX_CHAT_TEXT_LENGTH)
  const userId = findUserByEmail(form.get('email') ?? '')
  if (!message || !text) return 'incomplete'
  if (!userId) return 'unknown'
  // A UUID has 36 characters, so the form's own id passes the cut at 40 whole. A missing or empty
  // id gets a fresh one, otherwise all such forms would share the key `outside/`.
  const key = `outside/${form.get('id')?.slice(0, 40) || randomUUID()}`
  // The one typed text fills both languages. A falsy answer from `notify` is reported as missing
  // consent.
  return notify(userId, { ...message, isOpen: false, key, body: { tr: text, en: text } })
    ? 'told'
    : 'noConsent'
}

async function takeForm({ request, locale }: Call): Promise<Response> {
  const form = await readForm(request)
  return notifyPage(locale, form, send(form))
}

export const handlers: Handlers = {
  addresses: [
    sandboxAddress('GET', '/notify', ({ url, locale }) => notifyPage(locale, url.searchParams)),
    sandboxAddress('POST', '/notify', takeForm),
  ],
}
