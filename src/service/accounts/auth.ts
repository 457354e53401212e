import { betterAuth, type BetterAuthOptions } from 'better-auth'
import { getMigrations } from 'better-auth/db/migration'
import { bearer } from 'better-auth/plugins/bearer'
import { MAKER_DOMAIN, originOf, PRODUCT_ORIGIN } from '#core/config/hosts.ts'
import { openDatabase } from '#service/store/data-dir.ts'
import { deriveSecret } from '#service/store/secret.ts'

// A file of its own: a sign-up keeps a transaction open while it hashes the password.
const database = openDatabase('accounts.sqlite')

const options = {
  database,
  secret: deriveSecret('sessions'),
  baseURL: {
    allowedHosts: (['pelora', 'tarvik', 'maker'] as const).map((site) => new URL(originOf(site)).host),
    protocol: PRODUCT_ORIGIN.startsWith('https:') ? 'https' : 'http',
    fallback: PRODUCT_ORIGIN,
  },
  emailAndPassword: { enabled: true },
  rateLimit: { customRules: { '/sign-in/email': { window: 60, max: 10 }, '/get-session': false } },
  advanced: {
    crossSubDomainCookies: { enabled: true, domain: `.${MAKER_DOMAIN}` },
    ipAddress: { ipAddressHeaders: ['x-client-ip'] },
  },
  logger: { level: 'error' },
  telemetry: { enabled: false },
  plugins: [bearer()],
} satisfies BetterAuthOptions

await (await getMigrations(options)).runMigrations()

export const auth = betterAuth(options)

export function closeAuth(): void {
  database.close()
}
