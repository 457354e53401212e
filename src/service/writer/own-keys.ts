import { OWN_KEY_PROVIDERS, type OwnAiKeys, type OwnKeyProvider } from '#accounts/own-keys/own-ai-keys.ts'
import { Refusal } from '#core/operations/refusal.ts'
import type { Actor } from '#service/accounts/actor.ts'
import type { WorkspaceId } from '#service/store/owner.ts'
import { seal, unseal } from '#service/store/sealed.ts'
import { collection } from '#service/store/store.ts'
import { requireRight } from '#service/team/rights.ts'
import { providerUrl } from './providers/request.ts'

interface OwnKey {
  provider: OwnKeyProvider
  key: string
}

const TEST_TIMEOUT_MS = 10_000
/** Long enough for the mask to hide most of it, and with nothing that a header could not carry. */
const KEY_FORM = /^[\w.-]{20,}$/

const REFUSALS = {
  noKey: {
    tr: 'Bu bir anahtara benzemiyor. Anahtarın tamamını kopyalayıp yapıştır.',
    en: 'That does not look like a key. Copy all of it and paste it here.',
  },
  refused: {
    tr: 'Sağlayıcı bu anahtarı kabul etmedi. Anahtarı kontrol edip yeniden dene.',
    en: 'That key was refused by its provider. Check it and try again.',
  },
  untested: {
    tr: 'Sağlayıcıya şu an ulaşılamıyor; anahtar denenemediği için kaydedilmedi. Biraz sonra yeniden dene.',
    en: 'Its provider cannot be reached, so that key was neither tested nor saved. Try again later.',
  },
}

/** For each provider, a call that costs nothing and is answered only with a valid key. */
const TEST_CALLS: Record<OwnKeyProvider, (key: string) => [path: string, headers: Record<string, string>]> = {
  gemini: (key) => ['/v1beta/models?pageSize=1', { 'x-goog-api-key': key }],
  openrouter: (key) => ['/api/v1/key', { Authorization: `Bearer ${key}` }],
}

const keys = collection<{ sealed: string }>('own-ai-key', {
  secret: true,
  access: () => ({ tr: 'Kendi yapay zekâ anahtarları', en: 'Own AI keys' }),
})

const purposeOf = (workspaceId: WorkspaceId, provider: OwnKeyProvider) => `${provider} key of ${workspaceId}`

export function ownKeysOf(workspaceId: WorkspaceId): OwnKey[] {
  return OWN_KEY_PROVIDERS.flatMap((provider) => {
    const stored = keys.get(workspaceId, provider)
    return stored ? { provider, key: unseal(purposeOf(workspaceId, provider), stored.sealed).toString() } : []
  })
}

export function maskedKeysOf(workspaceId: WorkspaceId): OwnAiKeys {
  return Object.fromEntries(
    ownKeysOf(workspaceId).map(({ provider, key }) => [provider, `${key.slice(0, 4)}…${key.slice(-4)}`]),
  )
}

async function requireWorkingKey({ provider, key }: OwnKey): Promise<void> {
  if (!KEY_FORM.test(key)) throw new Refusal(REFUSALS.noKey)
  const [path, headers] = TEST_CALLS[provider](key)
  const signal = AbortSignal.timeout(TEST_TIMEOUT_MS)
  const response = await fetch(providerUrl(provider, path, process.env), { headers, signal }).catch(
    () => undefined,
  )
  // A page that some gateway sends in the provider's place proves nothing.
  const answer: unknown = await response?.json().catch(() => undefined)
  if (!response || !answer) throw new Refusal(REFUSALS.untested)
  if (!response.ok)
    throw new Refusal([400, 401, 403].includes(response.status) ? REFUSALS.refused : REFUSALS.untested)
}

export async function saveOwnKey(actor: Actor, { provider, key }: OwnKey): Promise<{ ok: true }> {
  requireRight(actor, 'manage')
  await requireWorkingKey({ provider, key })
  requireRight(actor, 'manage')
  keys.put(actor.workspaceId, provider, { sealed: seal(purposeOf(actor.workspaceId, provider), key) })
  return { ok: true }
}

export function removeOwnKey(actor: Actor, provider: OwnKeyProvider): { ok: true } {
  requireRight(actor, 'manage')
  keys.remove(actor.workspaceId, provider)
  return { ok: true }
}
