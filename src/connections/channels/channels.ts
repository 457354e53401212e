import { SERVICE_KEY } from '#core/ui/form/service-key.ts'

export interface TelegramLinkState {
  /** The product's bot is running. */
  available: boolean
  linked: boolean
}

export interface WhatsAppLinkState {
  /** Anything but `ready` means that no chat can be linked, for the `reason` given. */
  state: string
  reason: string
  linked: boolean
  phone: string
}

/** A state is `hidden`, `ready`, or anything else for what is not set up. */
export interface OwnChannels {
  telegram: { connected: boolean; handle: string }
  whatsapp: { state: string }
  gbp: { state: string }
}

export interface TelegramChannelInput {
  token: string
  chat: string
}

export interface WhatsAppNumberInput {
  phoneNumberId: string
  token: string
  lang: 'tr'
}

export const WHATSAPP_TEMPLATE_FEE_NOTE =
  'Şablon mesaj ücretini Meta senin WhatsApp Business hesabına yansıtır; ücret sana aittir.'

export const MAX_CHANNEL_FIELD_LENGTH = 100
export const MAX_CHANNEL_KEY_LENGTH = 1000

export const ID_FIELD = {
  autoComplete: 'off',
  autoCapitalize: 'none',
  spellCheck: false,
  maxLength: MAX_CHANNEL_FIELD_LENGTH,
}
export const KEY_FIELD = { ...SERVICE_KEY, maxLength: MAX_CHANNEL_KEY_LENGTH }
