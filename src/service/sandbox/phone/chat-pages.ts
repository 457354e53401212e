/*
 * Draws the phone of the sandbox: a Telegram chat, a WhatsApp number with its chats, and the
 * WhatsApp start page with a number field and the templates that wait for approval. `chatSection`
 * draws each chat from its lines. Its form posts to the page's own address, which names the phone,
 * and the hidden `shop` field tells the handler whether the shop or the product is written to.
 */
import { defineTexts, type Locale } from '#core/config/locale.ts'
import { formatDateTime } from '#locale/dates.ts'
import { shopName } from '#service/accounts/account.ts'
import { html, type Html } from '#service/http/plain-page.ts'
import { sandboxPage } from '#service/sandbox/page.ts'
import { type Chat, chatsOn, findChat } from './chats.ts'
import { templateText, waitingTemplates } from './whatsapp.ts'
import { MAX_CHAT_TEXT_LENGTH } from './writing.ts'

const PRODUCT = 'Pelora'

const TEXTS = defineTexts({
  tr: {
    you: 'Sen',
    shop: 'Dükkan',
    empty: 'Henüz mesaj yok.',
    text: 'Mesajın',
    send: 'Gönder',
    start: 'Başlat',
    number: 'Cep telefonu',
    open: 'Telefonu aç',
    templates: 'Onay bekleyen şablonlar',
    noTemplates: 'Bekleyen şablon yok.',
    caption: '[açıklama]',
    approve: 'Onayla',
    reject: 'Reddet',
  },
  en: {
    you: 'You',
    shop: 'Shop',
    empty: 'No messages yet.',
    text: 'Your message',
    send: 'Send',
    start: 'Start',
    number: 'Mobile number',
    open: 'Open the phone',
    templates: 'Templates waiting for approval',
    noTemplates: 'No template is waiting.',
    caption: '[caption]',
    approve: 'Approve',
    reject: 'Reject',
  },
})

function chatSection({ shop, lines }: Omit<Chat, 'phone'>, locale: Locale): Html {
  const texts = TEXTS[locale]
  // A chat without a shop is the one with the product. A shop whose name is empty is called by the
  // general word.
  const name = shop ? shopName(shop) || texts.shop : PRODUCT
  // One phone page can hold several sections, so the id is built from the shop; with a shared id
  // each label would point to the first field.
  const field = `to-${shop ?? 'product'}`
  const said = lines.map(
    ({ isOwn, text, at }) =>
      html`<p>
        <strong>${isOwn ? texts.you : name}</strong> <span class="soft">${formatDateTime(at, locale)}</span
        ><br />
        <span class="text">${text}</span>
      </p>`,
  )
  return html`<section aria-label="${name}">
    <h2>${name}</h2>
    ${said.length > 0 ? said : html`<p class="soft">${texts.empty}</p>`}
    <form method="post">
      <input type="hidden" name="shop" value="${shop}" />
      <label for="${field}">${texts.text}</label>
      <input id="${field}" name="text" maxlength="${MAX_CHAT_TEXT_LENGTH}" autocomplete="off" required />
      <button>${texts.send}</button>
    </form>
  </section>`
}

/**
 * A phone that has not written yet may have no chat. The empty list still draws the section with
 * its form, from which the first message can be sent.
 */
const productChat = (phone: string, locale: Locale) =>
  chatSection(findChat({ phone }) ?? { lines: [] }, locale)

/** A start link's code goes into the chat only with "Başlat". */
export function telegramPage(chat: string, code: string | null, locale: Locale): Response {
  // The button sends `/start` and the code as an ordinary chat text. It carries no `shop` field,
  // so the text goes to the product.
  const start = html`<form method="post">
    <button class="filled" name="text" value="/start ${code}">${TEXTS[locale].start}</button>
  </form>`
  // Without a code, `start` is built but not placed on the page.
  const body = html`${code && start} ${productChat(chat, locale)}`
  return sandboxPage({ locale, title: 'Telegram', body })
}

export function whatsAppPhonePage(phone: string, locale: Locale): Response {
  // The product's chat is skipped here because it is added below in any case; otherwise it would
  // appear twice.
  const shops = chatsOn(phone).flatMap((chat) => (chat.shop ? chatSection(chat, locale) : []))
  const body = html`${shops} ${productChat(phone, locale)}`
  return sandboxPage({ locale, title: `WhatsApp · +${phone}`, body })
}

export function whatsAppPage(locale: Locale, typed = '', refusal?: string): Response {
  const texts = TEXTS[locale]
  // The template is shown with `[caption]` in the place of a real caption. The form names its
  // action, so a `phone` in the page's own query is not sent along with the verdict.
  const waiting = waitingTemplates().map(
    ({ owner, id, value }) =>
      html`<article>
        <p><strong>${value.name}</strong> · ${shopName(owner) || texts.shop}</p>
        <p class="text" lang="tr">${templateText(texts.caption)}</p>
        <form method="post" action="/whatsapp?lang=${locale}">
          <input type="hidden" name="template" value="${id}" />
          <button name="verdict" value="approve">${texts.approve}</button>
          <button name="verdict" value="reject">${texts.reject}</button>
        </form>
      </article>`,
  )
  // With no method given the form is sent by GET, which replaces the query of the address. The
  // language would be lost with it, so it travels as a hidden field. `typed` puts a refused number
  // back for correction.
  const body = html`<form>
      <input type="hidden" name="lang" value="${locale}" />
      <label for="phone">${texts.number}</label>
      <input id="phone" name="phone" type="tel" value="${typed}" placeholder="05xx xxx xx xx" required />
      <button class="filled">${texts.open}</button>
    </form>
    <section>
      <h2>${texts.templates}</h2>
      ${waiting.length > 0 ? waiting : html`<p class="soft">${texts.noTemplates}</p>`}
    </section>`
  return sandboxPage({ locale, title: 'WhatsApp', body, refusal })
}
