/*
 * Routes the sandbox's chat pages and takes what is written on them. A GET without a phone leads
 * to one: Telegram makes a random chat id, while WhatsApp asks for a number and redirects once it
 * can be read. Each POST does its work and then returns to the same page through `backToPage`.
 */
import { randomBytes } from 'node:crypto'
import { BAD_PHONE_MESSAGE, readMobileNumber } from '#core/session/phone.ts'
import type { Messenger } from '#service/channels/chat-links.ts'
import type { Call, Handlers } from '#service/feature.ts'
import { sandboxAddress } from '#service/http/address.ts'
import { redirectTo } from '#service/http/answers.ts'
import { readForm } from '#service/http/body.ts'
import { telegramPage, whatsAppPage, whatsAppPhonePage } from './chat-pages.ts'
import { reviewTemplate } from './whatsapp.ts'
import { MAX_CHAT_TEXT_LENGTH, writeToProduct, writeToShop } from './writing.ts'

/**
 * Sixteen hex digits are what `openTelegram` makes from 8 random bytes.
 */
const TELEGRAM_CHAT = '/telegram/:phone([0-9a-f]{16})'
/**
 * Twelve digits in all, without a plus sign.
 */
const WHATSAPP_PHONE = '/whatsapp/:phone(905\\d{9})'

/**
 * Only the language is kept in the query. A `start` code is dropped, so the start button is gone
 * after the first message.
 */
const backToPage = ({ url, locale }: Call) => redirectTo(`${url.pathname}?lang=${locale}`, 303)

/** Each start link is opened on a new phone. */
const openTelegram = ({ url }: Call) => redirectTo(`/telegram/${randomBytes(8).toString('hex')}${url.search}`)

/**
 * A missing `phone` shows the bare page, while an empty one is read as a typed number.
 */
function showWhatsApp({ url, locale }: Call): Response {
  const typed = url.searchParams.get('phone')
  if (typed === null) return whatsAppPage(locale)
  const phone = readMobileNumber(typed)
  return phone
    ? redirectTo(`/whatsapp/${phone}?lang=${locale}`)
    : whatsAppPage(locale, typed, BAD_PHONE_MESSAGE[locale])
}

async function takeVerdict(call: Call): Promise<Response> {
  const form = await readForm(call.request)
  // Any verdict other than `approve` is passed on as a rejection.
  reviewTemplate(form.get('template') ?? '', form.get('verdict') === 'approve')
  return backToPage(call)
}

async function takeMessage(messenger: Messenger, call: Call): Promise<Response> {
  const { phone = '' } = call.params
  const form = await readForm(call.request)
  // Trimmed first and cut afterwards, so spaces at the start do not use up the length. A text of
  // spaces alone becomes empty, and then nothing is written.
  const [shop, text] = [form.get('shop'), form.get('text')?.trim().slice(0, MAX_CHAT_TEXT_LENGTH)]
  if (text && shop) writeToShop(shop, phone, text)
  else if (text) writeToProduct(messenger, phone, text)
  return backToPage(call)
}

export const handlers: Handlers = {
  addresses: [
    sandboxAddress('GET', '/telegram', openTelegram),
    sandboxAddress('GET', TELEGRAM_CHAT, ({ params: { phone = '' }, url, locale }) =>
      telegramPage(phone, url.searchParams.get('start'), locale),
    ),
    sandboxAddress('POST', TELEGRAM_CHAT, (call) => takeMessage('telegram', call)),
    sandboxAddress('GET', '/whatsapp', showWhatsApp),
    sandboxAddress('POST', '/whatsapp', takeVerdict),
    sandboxAddress('GET', WHATSAPP_PHONE, ({ params: { phone = '' }, locale }) =>
      whatsAppPhonePage(phone, locale),
    ),
    sandboxAddress('POST', WHATSAPP_PHONE, (call) => takeMessage('whatsapp', call)),
  ],
}
