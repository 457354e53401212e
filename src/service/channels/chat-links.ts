/*
 * Ties a Telegram or WhatsApp chat to a user by a code that works once. A code is issued to the
 * signed-in user and stored only as a hash; the user sends it from the chat, where hearChat picks
 * it out of the text, spend finds and uses up the matching record, and the link is written. Each
 * user has at most one open code and one link for each messenger, as both collections use the
 * messenger as the record's id. Links can also be found by chat, which is how an incoming message
 * leads back to its user.
 */
import { randomInt } from 'node:crypto'
import type { TelegramLinkState, WhatsAppLinkState } from '#connections/channels/channels.ts'
import { isDevHost, MAKER_DOMAIN, originOf } from '#core/config/hosts.ts'
import type { Bilingual } from '#core/config/locale.ts'
import { Refusal } from '#core/operations/refusal.ts'
import { BAD_PHONE_MESSAGE, readMobileNumber } from '#core/session/phone.ts'
import type { Actor } from '#service/accounts/actor.ts'
import { newToken } from '#service/secrets.ts'
import type { UserId } from '#service/store/owner.ts'
import { deriveSecret } from '#service/store/secret.ts'
import { collection, transaction } from '#service/store/store.ts'

export type Messenger = 'telegram' | 'whatsapp'

interface Code {
  messenger: Messenger
  hash: string
  /** The one number that may send it. Telegram's code is too long to guess, and any chat may. */
  phone?: string
  expiresAt: string
  misses: number
}

const CODE_LIFE_MS = 15 * 60_000
const MOST_MISSES = 5
/**
 * Telegram's whole message must be the start command. For WhatsApp the first six digits standing
 * alone count, wherever they are: "Kod: 123456" gives 123456, while seven digits in a row give
 * nothing.
 */
const CODE_IN_TEXT = { telegram: /^\/start\s+(\S+)$/, whatsapp: /\b(\d{6})\b/ }

/** The sandbox plays the bot and the line, and it exists on development hosts only. */
const HAS_LINE = isDevHost(MAKER_DOMAIN)

const ANSWERS = {
  linked: 'Bu sohbet hesabına bağlı. Bu kurulum sohbette başka bir şey yanıtlamaz.',
  badCode: 'Bu kod geçerli değil: kullanılmış, süresi dolmuş ya da başka bir sohbet için alınmış.',
  telegram: 'Bağlamak için Ayarlar’da Telegram’ı aç ve “Bağla”ya bas.',
  whatsapp: 'Bağlamak için Ayarlar’da WhatsApp’ı aç, bu numara için kod al ve kodu buraya yaz.',
}

const LINKED_CHATS: Record<Messenger, Bilingual> = {
  telegram: { tr: 'Telegram’dan bağlı sohbet', en: 'The linked Telegram chat' },
  whatsapp: { tr: 'WhatsApp’tan bağlı sohbet', en: 'The linked WhatsApp chat' },
}

const codes = collection<Code, UserId>('chat-code', {
  secret: true,
  // ISO times in UTC sort as text in the order of time, so spend can ask for the codes from the
  // present moment on and leave out the expired ones.
  sortBy: (code) => code.expiresAt,
  access: () => undefined,
})
const links = collection<{ messenger: Messenger; chat: string }, UserId>('chat-link', {
  // Has to stay the same text that hearChat builds for findByKey, or linked chats would no longer
  // be recognised.
  keyBy: ({ messenger, chat }) => `${messenger}/${chat}`,
  access: ({ messenger }) => LINKED_CHATS[messenger],
})

/** With the installation's secret, for six digits are soon found from a plain hash. */
const hashOf = (code: string) => deriveSecret(`chat code ${code}`)

/** It ends the code before. */
function issue(userId: UserId, messenger: Messenger, code: string, phone?: string): string {
  const expiresAt = new Date(Date.now() + CODE_LIFE_MS).toISOString()
  codes.put(userId, messenger, { messenger, hash: hashOf(code), phone, expiresAt, misses: 0 })
  return code
}

export function readTelegramLink(userId: UserId): TelegramLinkState {
  return { available: HAS_LINE, linked: Boolean(links.get(userId, 'telegram')) }
}

export function createTelegramLink({ userId, locale }: Actor): { url: string } {
  const code = issue(userId, 'telegram', newToken())
  return { url: `${originOf('sandbox')}/telegram?start=${code}&lang=${locale}` }
}

export function readWhatsAppLink(userId: UserId): WhatsAppLinkState {
  const link = links.get(userId, 'whatsapp')
  return {
    state: HAS_LINE ? 'ready' : 'off',
    reason: '',
    linked: Boolean(link),
    phone: link ? `+${link.chat}` : '',
  }
}

export function requestWhatsAppCode(userId: UserId, typed: string): { code: string } {
  const phone = readMobileNumber(typed)
  if (!phone) throw new Refusal(BAD_PHONE_MESSAGE)
  // The upper bound is exclusive, so the code runs from 100000 to 999999: six digits without
  // padding, as CODE_IN_TEXT expects.
  return { code: issue(userId, 'whatsapp', String(randomInt(100_000, 1_000_000)), phone) }
}

/**
 * The open code goes too, otherwise a code requested earlier could link the chat again after the
 * user has unlinked it.
 */
export function removeLink(userId: UserId, messenger: Messenger): { ok: true } {
  codes.remove(userId, messenger)
  links.remove(userId, messenger)
  return { ok: true }
}

/** Answers whose code it was. A wrong one counts against every code that this number may send. */
function spend(messenger: Messenger, chat: string, code: string): UserId | undefined {
  // Undefined for Telegram, which also keeps its wrong codes from being counted below.
  const phone = messenger === 'whatsapp' ? chat : undefined
  const open = codes.everyone({ where: { messenger, phone }, from: new Date().toISOString() })
  const owner = open.find(({ value }) => value.hash === hashOf(code))?.owner
  if (owner) codes.remove(owner, messenger)
  // Several users may have asked for a code for the same number, and a wrong message cannot be
  // pinned on one of them, so it counts against all of their open codes.
  for (const missed of owner || !phone ? [] : open) {
    const misses = missed.value.misses + 1
    // The fourth miss is stored as 4 and the code still works; the fifth reaches MOST_MISSES and
    // removes it. Spreading the old value keeps expiresAt, so a miss does not prolong the code.
    if (misses < MOST_MISSES) codes.put(missed.owner, messenger, { ...missed.value, misses })
    else codes.remove(missed.owner, messenger)
  }
  return owner
}

/** A message to the product's bot or line. A chat belongs to the last person whose code it sent. */
export function hearChat(
  messenger: Messenger,
  chat: string,
  text: string,
): { answer: string; owner?: UserId } {
  const before = links.findByKey(`${messenger}/${chat}`)?.owner
  const code = CODE_IN_TEXT[messenger].exec(text.trim())?.[1]
  // Without a code nothing is spent or counted. The answer depends only on whether the chat is
  // linked: the confirmation, or the instructions for its messenger.
  if (!code) return { answer: ANSWERS[before ? 'linked' : messenger], owner: before }

  // Using up the code and moving the link belong together, as a spent code without its link would
  // force the user to ask again. A wrong code returns instead of throwing, so that the misses
  // counted in spend are kept.
  return transaction(() => {
    const owner = spend(messenger, chat, code)
    if (!owner)
      return { answer: `${ANSWERS.badCode} ${ANSWERS[before ? 'linked' : messenger]}`, owner: before }
    // Frees the chat before it is linked again, so one chat never has two owners. If the owner is
    // the same person, the next line simply writes the link back.
    if (before) links.remove(before, messenger)
    links.put(owner, messenger, { messenger, chat })
    return { answer: ANSWERS.linked, owner }
  })
}
