import type { PlatformId } from '#core/config/platforms.ts'
import type { Refused } from '#core/operations/answers.ts'

/** The dialog's fields, each exactly as it was typed. */
export interface DirectConnectFields {
  /** The Bluesky handle. */
  identifier: string
  appPassword: string
  /** The Bluesky server; empty for the default one. */
  service: string
  /** The Telegram channel: `@name`, or its number, which begins with -100. */
  chat: string
  /** Empty for the product's own bot. */
  botToken: string
  /** The Mastodon server. */
  instance: string
}

export interface DirectConnectInput extends DirectConnectFields {
  platform: 'bluesky' | 'telegram'
}

export type DirectConnectResult = { ok: true; handle: string } | Refused

export const EMPTY_CONNECT_FIELDS: DirectConnectFields = {
  identifier: '',
  appPassword: '',
  service: '',
  chat: '',
  botToken: '',
  instance: '',
}

/** The platforms that need something typed before they can be connected, with what they ask for. */
export const FIELDS_OF = {
  bluesky: ['identifier', 'appPassword', 'service'],
  telegram: ['chat', 'botToken'],
  mastodon: ['instance'],
} as const satisfies Partial<Record<PlatformId, (keyof DirectConnectFields)[]>>

export type DialogPlatform = keyof typeof FIELDS_OF

export function asksInDialog(platform: PlatformId): platform is DialogPlatform {
  return platform in FIELDS_OF
}

/** The server expects all six fields. What was typed for another platform, a password too, stays here. */
export function directConnectInput(
  platform: DirectConnectInput['platform'],
  typed: DirectConnectFields,
): DirectConnectInput {
  const own = FIELDS_OF[platform].map((field) => [field, typed[field]] as const)
  return { platform, ...EMPTY_CONNECT_FIELDS, ...Object.fromEntries(own) }
}
