/*
 * Gathers what an account page shows about access: whether the address is confirmed, the ways to
 * sign in, and the open sessions under readable device names. `securityOf` finds the session
 * behind the request headers, then reads the logins and sessions by user id and marks the session
 * that is asking. Logins and sessions come from the auth library's internal adapter.
 */
import type { AccountSecurity } from '#accounts/account/account-records.ts'
import { defineTexts, type Locale } from '#core/config/locale.ts'
import { formatWhen } from '#locale/dates.ts'
import type { UserId } from '#service/store/owner.ts'
import { type Actor, findSession } from './actor.ts'
import { auth, hasPassword } from './auth.ts'
import { playedProvider, STAND_INS } from './providers/stand-in.ts'

const TEXTS = defineTexts({
  tr: { password: 'E-posta ve şifre', unknown: 'Bilinmeyen cihaz', thisOne: 'Bu cihaz' },
  en: { password: 'Email and password', unknown: 'Unknown device', thisOne: 'This device' },
})

/** The first that fits holds: most browsers also call themselves by the names further down. */
const PROGRAMS = {
  Pelora: /PeloraAndroid\//,
  Edge: /Edg(A|iOS)?\//,
  Opera: /OPR\//,
  'Samsung Internet': /SamsungBrowser\//,
  Yandex: /YaBrowser\//,
  Firefox: /Firefox\/|FxiOS\//,
  Chrome: /Chrome\/|CriOS\//,
  Safari: /Safari\//,
}
/**
 * The order counts here too: Android browsers also say Linux, so Linux has to stay below Android.
 */
const SYSTEMS = {
  Android: /Android/,
  iPhone: /iPhone/,
  iPad: /iPad/,
  Windows: /Windows/,
  Mac: /Macintosh/,
  ChromeOS: /CrOS/,
  Linux: /Linux/,
}

export function deviceName(userAgent: string, locale: Locale): string {
  // At most one name comes from each table. A user agent with `Android`, `Chrome/`, `Safari/` and
  // `EdgA/` gives Edge and Android, hence "Edge · Android". A table without a match adds an empty
  // list, which `flatMap` drops, so a lone name gets no separator.
  const names = [PROGRAMS, SYSTEMS].flatMap(
    (known) => Object.entries(known).find(([, mark]) => mark.test(userAgent))?.[0] ?? [],
  )
  return names.join(' · ') || TEXTS[locale].unknown
}

/** Those that are open, the latest first, without their tokens. */
export async function sessionsOf(userId: UserId, locale: Locale) {
  const sessions = await (await auth.$context).internalAdapter.listSessions(userId)
  return sessions
    .filter(({ expiresAt }) => expiresAt.getTime() > Date.now())
    .sort((a, b) => b.updatedAt.getTime() - a.updatedAt.getTime())
    .map(({ id, userAgent, ipAddress, createdAt, updatedAt }) => ({
      id,
      device: deviceName(userAgent ?? '', locale),
      ipAddress: ipAddress ?? '',
      startedAt: createdAt.toISOString(),
      seenAt: updatedAt.toISOString(),
    }))
}

export async function signInMethodsOf(userId: UserId, locale: Locale): Promise<string[]> {
  const logins = await (await auth.$context).internalAdapter.findAccounts(userId)
  return logins.map(({ providerId }) => {
    const provider = playedProvider(providerId)
    if (provider) return STAND_INS[provider].label
    return providerId === 'credential' ? TEXTS[locale].password : providerId
  })
}

/**
 * Without a session in the headers `emailConfirmed` is undefined, and every device shows a time,
 * since no id equals undefined.
 */
export async function securityOf({ userId, locale }: Actor, headers: Headers): Promise<AccountSecurity> {
  const found = await findSession(headers)
  return {
    emailConfirmed: found?.user.emailVerified,
    hasPassword: hasPassword(userId),
    methods: await signInMethodsOf(userId, locale),
    devices: (await sessionsOf(userId, locale)).map(({ id, device, seenAt }) => ({
      id,
      label: device,
      seen: id === found?.session.id ? TEXTS[locale].thisOne : formatWhen(seenAt, locale, Date.now()),
    })),
  }
}
