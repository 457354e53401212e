/*
 * Connects a Bluesky or Telegram account from typed fields, without a trip to a permission screen.
 * The right to manage comes first, then the form of the fields, and the first wrong one ends the
 * attempt with a log entry and a message in the actor's language, before anything is stored.
 * Fields that pass yield one normalized handle, which linkAccount saves as the shop's connection.
 */
import type { DirectConnectInput, DirectConnectResult } from '#connections/accounts/direct-connect.ts'
import { defineTexts } from '#core/config/locale.ts'
import type { Actor } from '#service/accounts/actor.ts'
import { requireRight } from '#service/team/rights.ts'
import { keepChannelKey } from './channel-keys.ts'
import { logConnection } from './connect-log.ts'
import { linkAccount } from './connections.ts'
import { isPublicName, readServerName } from './server-name.ts'

const TEXTS = defineTexts({
  tr: {
    identifier: 'Kullanıcı adını tam yaz (ör. dukkanim.bsky.social).',
    appPassword: 'Bu bir uygulama şifresi değil. Uygulama şifresi xxxx-xxxx-xxxx-xxxx biçimindedir.',
    service: 'Sunucu adresi geçerli değil. Kontrol et ya da boş bırak.',
    chat: 'Kanal bulunamadı. @kanaladi biçiminde adını ya da -100 ile başlayan numarasını yaz.',
    botToken: 'Bot anahtarı geçerli değil. BotFather’ın verdiği anahtarın tamamını yapıştır ya da boş bırak.',
  },
  en: {
    identifier: 'Enter your full handle (e.g. myshop.bsky.social).',
    appPassword: 'That is not an app password. App passwords look like xxxx-xxxx-xxxx-xxxx.',
    service: 'The server address is not valid. Check it, or leave it empty.',
    chat: 'Channel not found. Enter its @name, or its number starting with -100.',
    botToken: 'The bot token is not valid. Paste the whole token from BotFather, or leave it empty.',
  },
})

const APP_PASSWORD = /^[a-z\d]{4}(?:-[a-z\d]{4}){3}$/i
const CHANNEL = /^(?:@?([a-z]\w{3,31})|(-100\d{5,15}))$/i
export const BOT_TOKEN = /^\d{5,}:[\w-]{30,}$/

/**
 * `wrong` is a key of the texts, so one word picks the message and forms the log code: `chat`
 * becomes `invalid_chat`.
 */
type Checked = { handle: string } | { wrong: keyof typeof TEXTS.tr }

function checkBluesky({ identifier, appPassword, service }: DirectConnectInput): Checked {
  const handle = identifier.trim().replace(/^@/, '').toLowerCase()
  if (!isPublicName(handle)) return { wrong: 'identifier' }
  if (!APP_PASSWORD.test(appPassword.trim())) return { wrong: 'appPassword' }
  // The server is optional and only checked here; the result carries the handle alone.
  if (service.trim() && !readServerName(service)) return { wrong: 'service' }
  return { handle }
}

function checkTelegram({ chat, botToken }: DirectConnectInput): Checked {
  const [, name, number] = CHANNEL.exec(chat.trim()) ?? []
  const handle = name ?? number
  if (!handle) return { wrong: 'chat' }
  if (botToken.trim() && !BOT_TOKEN.test(botToken.trim())) return { wrong: 'botToken' }
  return { handle }
}

/**
 * The sandbox lets in whatever has the form that the platform asks for. It needs no secret to publish, so a
 * password goes no further than this check. The key of a shop's own bot is kept sealed; no answer repeats either.
 */
export function connectDirect(actor: Actor, input: DirectConnectInput): DirectConnectResult {
  requireRight(actor, 'manage')
  const checked = input.platform === 'bluesky' ? checkBluesky(input) : checkTelegram(input)
  if ('wrong' in checked) {
    // Only the name of the field is logged, not what was typed into it.
    logConnection(input.platform, 'refused', `invalid_${checked.wrong}`)
    return { ok: false, message: TEXTS[actor.locale][checked.wrong] }
  }
  linkAccount(actor.workspaceId, input.platform, checked.handle)
  if (input.platform === 'telegram') keepChannelKey(actor.workspaceId, 'telegram', input.botToken)
  return { ok: true, handle: checked.handle }
}
