/*
 * Plays the outside sign-in providers for better-auth. A code from issueCode returns through the
 * callback to getToken, which passes it on as the access token, and getUserInfo redeems it for the
 * made-up person. PLAYED decides for all of it: while it is empty, playedProvider finds nothing,
 * no button is offered and no provider is configured.
 */
import { genericOAuth } from 'better-auth/plugins/generic-oauth'
import { isDevHost, MAKER_DOMAIN, originOf } from '#core/config/hosts.ts'
import { type BrandedProvider, isBrandedProvider } from '#core/session/provider-hosts.ts'
import { SERVICE } from '#service/store/owner.ts'
import { tickets } from '#service/store/tickets.ts'

export type Provider = 'google' | BrandedProvider

/** Each provider knows one made-up person, so that nobody can pass for an account that exists. */
export const STAND_INS: Record<Provider, { label: string; name: string; email: string }> = {
  google: { label: 'Google', name: 'Ayşe Yıldız', email: 'ayse@google.example' },
  apple: { label: 'Apple', name: 'Mert Şahin', email: 'mert@apple.example' },
  microsoft: { label: 'Microsoft', name: 'Zeynep Koç', email: 'zeynep@microsoft.example' },
  facebook: { label: 'Facebook', name: 'Hasan Çelik', email: 'hasan@facebook.example' },
  twitter: { label: 'X', name: 'Ece Aydın', email: 'ece@x.example' },
}

/** Providers are only played, and only on development hosts. */
const PLAYED = isDevHost(MAKER_DOMAIN) ? (Object.keys(STAND_INS) as Provider[]) : []

const CODE_LIFE_MS = 60_000

const codes = tickets<Provider>('provider-code', CODE_LIFE_MS)

/**
 * Ids come straight from paths and queries, so it takes anything and gives undefined for what is
 * not played.
 */
export function playedProvider(id: unknown): Provider | undefined {
  return PLAYED.find((provider) => provider === id)
}

/** Those that get a button beside Google's. */
export function signInOptions(): { social: BrandedProvider[] } {
  const offered = (process.env.SIGN_IN_PROVIDERS ?? 'apple,facebook').split(',').map((id) => id.trim())
  return { social: offered.filter(isBrandedProvider).filter((id) => playedProvider(id)) }
}

/** The provider's word that its person agreed. It counts once, and briefly. */
export function issueCode(provider: Provider): string {
  return codes.issue(SERVICE, provider)
}

/**
 * The code is read before it is spent, and spent whatever the result: Google's code tried with
 * Apple gives false and is used up.
 */
function redeemCode(provider: Provider, code: string): boolean {
  const issuedBy = codes.read(code)
  codes.spend(code)
  return issuedBy === provider
}

export const standInProviders = genericOAuth({
  config: PLAYED.map((provider) => ({
    providerId: provider,
    clientId: 'pelora',
    authorizationUrl: `${originOf('sandbox')}/sign-in/${provider}`,
    // No exchange takes place; the code itself serves as the token until getUserInfo redeems it.
    getToken: async ({ code }) => ({ accessToken: code }),
    // The email doubles as the id, so the same person is recognized at each sign-in. A spent,
    // expired or foreign code gives null, and nobody is signed in.
    async getUserInfo({ accessToken = '' }) {
      const { name, email } = STAND_INS[provider]
      return redeemCode(provider, accessToken) ? { id: email, name, email, emailVerified: true } : null
    },
  })),
})
