/*
 * Lets a shop connect its own Telegram bot and WhatsApp Business number, and reports which of its
 * channels are ready. Telegram goes through the general connection code and is read back from
 * there, while the WhatsApp number ID is kept here and its key is handed to keepChannelKey. Both
 * ways of connecting require the manage right and check the input before storing anything. Refused
 * input is logged and then thrown as a Refusal.
 */
import { EMPTY_CONNECT_FIELDS } from '#connections/accounts/direct-connect.ts'
import type {
  OwnChannels,
  TelegramChannelInput,
  WhatsAppNumberInput,
} from '#connections/channels/channels.ts'
import { Refusal } from '#core/operations/refusal.ts'
import type { Actor } from '#service/accounts/actor.ts'
import { keepChannelKey } from '#service/connections/channel-keys.ts'
import { logConnection } from '#service/connections/connect-log.ts'
import { findConnection } from '#service/connections/connections.ts'
import { BOT_TOKEN, connectDirect } from '#service/connections/direct-connect.ts'
import { requireWorkingKey } from '#service/sandbox/phone/whatsapp.ts'
import type { WorkspaceId } from '#service/store/owner.ts'
import { collection, transaction } from '#service/store/store.ts'
import { requireRight } from '#service/team/rights.ts'

const REFUSALS = {
  botToken: {
    tr: 'Bot anahtarı geçerli değil. BotFather’ın verdiği anahtarın tamamını yapıştır.',
    en: 'The bot token is not valid. Paste the whole token from BotFather.',
  },
  numberId: {
    tr: 'Telefon numarası kimliği yalnızca rakamlardan oluşur.',
    en: 'The phone number ID is made of digits only.',
  },
  noNumber: {
    tr: 'Önce WhatsApp Business numaranı bağla.',
    en: 'Connect your WhatsApp Business number first.',
  },
}

/**
 * Holds one number for each workspace, under the fixed id "own", so saving another one replaces
 * it.
 */
const numbers = collection<{ phoneNumberId: string }>('whatsapp-number', {
  access: () => ({ tr: 'WhatsApp Business numarası', en: 'The WhatsApp Business number' }),
})

/**
 * An empty text fails as well, since at least one digit is required.
 */
export const isMetaId = (text: string) => /^\d+$/.test(text)

export function readOwnChannels(workspaceId: WorkspaceId): OwnChannels {
  const telegram = findConnection(workspaceId, 'telegram')
  // A private channel has a number in place of a name.
  const handle = telegram?.oauth ? telegram.handle.replace(/^(?=[a-z])/i, '@') : ''
  return {
    telegram: { connected: Boolean(telegram?.oauth), handle },
    whatsapp: { state: numbers.get(workspaceId, 'own') ? 'ready' : 'unset' },
    gbp: { state: findConnection(workspaceId, 'google_business')?.oauth ? 'ready' : 'hidden' },
  }
}

/** The same connection as that of the accounts screen, but here the shop's own bot is required. */
export function connectTelegramChannel(
  actor: Actor,
  { token, chat }: TelegramChannelInput,
): { handle: string } {
  requireRight(actor, 'manage')
  // Checked before connectDirect, so that a malformed token gets its own message and log entry.
  if (!BOT_TOKEN.test(token.trim())) {
    logConnection('telegram', 'refused', 'invalid_botToken')
    throw new Refusal(REFUSALS.botToken)
  }
  // The shared empty fields fill in what connectDirect expects for other platforms, and the fields
  // after them override what Telegram needs. The spread must therefore come first.
  const result = connectDirect(actor, {
    ...EMPTY_CONNECT_FIELDS,
    platform: 'telegram',
    chat,
    botToken: token,
  })
  // connectDirect reports failure in its result, which is turned into a Refusal here so that
  // callers meet one kind of failure.
  if (!result.ok) throw new Refusal(result.message)
  // Read back from the stored connection, so the caller gets the handle in the same form as
  // readOwnChannels shows it.
  return { handle: readOwnChannels(actor.workspaceId).telegram.handle }
}

export function saveWhatsAppNumber(actor: Actor, input: WhatsAppNumberInput): { ok: boolean } {
  requireRight(actor, 'manage')
  const phoneNumberId = input.phoneNumberId.trim()
  // The ID is checked first, so the key is tried only with a well-formed ID.
  try {
    if (!isMetaId(phoneNumberId)) throw new Refusal(REFUSALS.numberId)
    requireWorkingKey(input.token)
  } catch (refusal) {
    // The ID is tested again to tell which check failed: "12a" is logged as invalid_number, while
    // "123" with a failing key is logged as invalid_key. The refusal then goes on to the caller
    // unchanged.
    logConnection('whatsapp', 'refused', isMetaId(phoneNumberId) ? 'invalid_key' : 'invalid_number')
    throw refusal
  }
  // The number and the key are stored together, because readOwnChannels calls WhatsApp ready on
  // the strength of the number alone.
  transaction(() => {
    numbers.put(actor.workspaceId, 'own', { phoneNumberId })
    keepChannelKey(actor.workspaceId, 'whatsapp', input.token)
    logConnection('whatsapp', 'connected')
  })
  return { ok: true }
}

/**
 * Looks for the stored number only; the key is not tried again here.
 */
export function requireWhatsAppNumber(workspaceId: WorkspaceId): void {
  if (!numbers.get(workspaceId, 'own')) throw new Refusal(REFUSALS.noNumber, 409)
}
