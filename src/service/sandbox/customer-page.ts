/*
 * Draws the sandbox form on which somebody writes to a connected account, or comments on a
 * published copy, as a customer. `customerPage` takes the form's values, looks up the exchanges
 * under the trimmed name, and has `recipientField` and `history` turn both into markup. Nothing is
 * remembered between requests: the name in the form is what finds the history again.
 * `customerLink` builds the link to this page and can name a copy, which the recipient list then
 * preselects.
 */
import { defineTexts, type Locale } from '#core/config/locale.ts'
import { formatDateTime } from '#locale/dates.ts'
import { html, type Html } from '#service/http/plain-page.ts'
import { accountName } from './audience-forms.ts'
import { accountKey } from './audience.ts'
import type { Remark } from './comments.ts'
import { copies, type Copy, newRemoteId } from './copies.ts'
import {
  type CustomerForm,
  type Exchange,
  exchangesOf,
  MAX_CUSTOMER_NAME_LENGTH,
  MAX_TEXT_LENGTH,
  MOST_HOURS_AGO,
  reachableAccounts,
  takesComments,
} from './customer.ts'
import { sandboxPage } from './page.ts'

const OFFERED_COPIES = 50

const TEXTS = defineTexts({
  tr: {
    title: 'Müşteri olarak yaz',
    comment: 'Müşteri olarak yorum yaz',
    to: 'Kime',
    messages: 'Direkt mesaj',
    comments: 'Yorum',
    name: 'Adın',
    text: 'Mesajın',
    hoursAgo: 'Kaç saat önce (isteğe bağlı)',
    send: 'Gönder',
    sendPhoto: 'Fotoğraf gönder',
    photo: 'Fotoğraf',
    history: 'Yazdıkların ve yanıtları',
    unanswered: 'Henüz yanıt yok.',
    refresh: 'Yenile',
  },
  en: {
    title: 'Write as a customer',
    comment: 'Comment as a customer',
    to: 'To',
    messages: 'Direct message',
    comments: 'Comment',
    name: 'Your name',
    text: 'Your message',
    hoursAgo: 'Hours ago (optional)',
    send: 'Send',
    sendPhoto: 'Send a photo',
    photo: 'Photo',
    history: 'What you wrote, and the answers',
    unanswered: 'No answer yet.',
    refresh: 'Refresh',
  },
})

/**
 * Without a copy the spread adds nothing and the query is only `lang=en`; with one it becomes
 * `to=<id>&lang=en`, and the label speaks of a comment.
 */
export function customerLink(locale: Locale, copy?: Copy): Html {
  const query = new URLSearchParams({ ...(copy && { to: copy.id }), lang: locale })
  const label = TEXTS[locale][copy ? 'comment' : 'title']
  return html`<p><a class="button" href="/customer?${query.toString()}">${label}</a></p>`
}

const copyName = (copy: Copy) => `${accountName(copy)} · ${copy.title.slice(0, 60)}`

/**
 * The option values come in two shapes, an account key or a copy's id. `writeAsCustomer` tells
 * them apart by trying the accounts first.
 */
function recipientField(chosen: string, locale: Locale): Html {
  const texts = TEXTS[locale]
  const option = (value: string, label: string) =>
    html`<option value="${value}" ${value === chosen && 'selected'}>${label}</option>`
  // Places are counted after `takesComments`, so closed copies and stories use none up. Places 0
  // to 49 pass; a copy at place 73 passes only when it is the chosen one. Without that exception a
  // link to it would leave the select on some other recipient.
  const offered = copies
    .everyone()
    .map(({ value }) => value)
    .filter(takesComments)
    .filter((copy, place) => place < OFFERED_COPIES || copy.id === chosen)

  return html`<label for="to">${texts.to}</label>
    <select id="to" name="to">
      <optgroup label="${texts.messages}">
        ${reachableAccounts().map((account) => option(accountKey(account), accountName(account)))}
      </optgroup>
      <optgroup label="${texts.comments}">${offered.map((copy) => option(copy.id, copyName(copy)))}</optgroup>
    </select>`
}

function history(exchanges: Exchange[], locale: Locale): Html {
  const texts = TEXTS[locale]
  // An empty text means that only a photo was sent, since `readRemark` lets no other empty message
  // through.
  const line = ({ author, text }: Remark) =>
    html`<p><strong>${author}</strong> <span class="text">${text || texts.photo}</span></p>`
  const exchange = ({ to, replies, ...remark }: Exchange) => {
    // An account key finds no copy and is shown as it stands. So is the id of a copy that can no
    // longer be found.
    const copy = copies.findByKey(to)?.value
    return html`<article>
      <p class="soft">${copy ? copyName(copy) : to} · ${formatDateTime(remark.at, locale)}</p>
      ${line(remark)} ${replies.length ? replies.map(line) : html`<p class="soft">${texts.unanswered}</p>`}
    </article>`
  }
  // The empty `href` leads to the page's own address with its query, so a name held there finds
  // the history again, with new replies.
  return html`<section>
    <h2>${texts.history}</h2>
    <a class="button" href="">${texts.refresh}</a>
    ${exchanges.map(exchange)}
  </section>`
}

/** With a `refusal` it is the answer to a form that was not taken, and holds what was typed. */
export function customerPage(form: CustomerForm, locale: Locale, refusal?: string): Response {
  const texts = TEXTS[locale]
  // Remarks are stored under the trimmed name, so an untrimmed one would find nothing.
  const exchanges = exchangesOf(form.name.trim())
  // The hidden id is made once for each drawn page, so the same form sent twice carries the same
  // id. With no recipient given, the one of the latest-dated exchange is chosen, which keeps the
  // choice after a redirect that carries only the name. `formnovalidate` lets the photo button
  // send an empty text; a missing name is then caught by `readRemark`.
  const body = html`<form method="post">
      <input type="hidden" name="id" value="${newRemoteId()}" />
      ${recipientField(form.to || (exchanges.at(-1)?.to ?? ''), locale)}
      <label for="name">${texts.name}</label>
      <input id="name" name="name" value="${form.name}" maxlength="${MAX_CUSTOMER_NAME_LENGTH}" required />
      <label for="text">${texts.text}</label>
      <textarea id="text" name="text" rows="3" maxlength="${MAX_TEXT_LENGTH}" required>${form.text}</textarea>
      <label for="hours">${texts.hoursAgo}</label>
      <input id="hours" name="hoursAgo" type="number" min="0" max="${MOST_HOURS_AGO}" step="any" />
      <p>
        <button class="filled">${texts.send}</button>
        <button name="photo" value="yes" formnovalidate>${texts.sendPhoto}</button>
      </p>
    </form>
    ${exchanges.length > 0 && history(exchanges, locale)}`
  return sandboxPage({ locale, title: texts.title, body, refusal })
}
