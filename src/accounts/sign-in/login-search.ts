import { MAX_NEXT_LENGTH } from './next-url.ts'

const AUTO_STARTED_PROVIDERS = ['google', 'facebook', 'twitter'] as const
const ACCOUNT_NOTES = ['silindi', 'yeni', 'cikis'] as const

/** What the address of the sign-in screen says. */
export interface LoginSearch {
  /** From the mail that resets a password. */
  token?: string
  /** `INVALID_TOKEN` from a dead reset link; anything else from a provider. */
  error?: string
  /** The account was deleted a moment ago, a new one is wanted, or nobody is signed in on the shop desk any more. */
  hesap?: (typeof ACCOUNT_NOTES)[number]
  /** Not yet judged by `safeNextUrl`. */
  next?: string
  /** Starts without a press. */
  provider?: (typeof AUTO_STARTED_PROVIDERS)[number]
}

export type RawLoginSearch = Partial<Record<keyof LoginSearch, unknown>>

/** The router reads a value of digits alone as a number. */
const textOf = (value: unknown) =>
  typeof value === 'string' || typeof value === 'number' ? String(value) || undefined : undefined

export function readLoginSearch(search: RawLoginSearch): LoginSearch {
  return {
    token: textOf(search.token),
    error: textOf(search.error),
    hesap: ACCOUNT_NOTES.find((note) => note === search.hesap),
    next: textOf(search.next)?.slice(0, MAX_NEXT_LENGTH),
    provider: AUTO_STARTED_PROVIDERS.find((provider) => provider === search.provider),
  }
}

/** A reset link is meant for the device that opens it, signed in or not. */
export function isFromResetLink({ token, error }: LoginSearch): boolean {
  return token !== undefined || error === 'INVALID_TOKEN'
}
