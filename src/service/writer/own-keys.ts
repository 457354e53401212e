/*
 * Keeps a workspace's own AI keys sealed in a store, one for each provider, with the latest known
 * failure beside it. Saving first tries the key on its provider, and only a key that passed is
 * sealed. ownKeysOf opens the stored keys for use, and noteOwnKey takes one of those objects back
 * with the outcome of a call: it sets or clears the failure and the owner's notice with it.
 * Replacing or removing a key withdraws that notice too, so the store and the notices have to
 * change together.
 */
import {
  type KeyFailure,
  OWN_KEY_PROVIDERS,
  type OwnAiKeys,
  type OwnKeyProvider,
} from '#accounts/own-keys/own-ai-keys.ts'
import type { Bilingual } from '#core/config/locale.ts'
import { Refusal } from '#core/operations/refusal.ts'
import type { Actor } from '#service/accounts/actor.ts'
import { notifyOnce, withdraw } from '#service/notifications/notify.ts'
import { ownerOf, type UserId, type WorkspaceId } from '#service/store/owner.ts'
import { seal, unseal } from '#service/store/sealed.ts'
import { collection, transaction } from '#service/store/store.ts'
import { requireRight } from '#service/team/rights.ts'
import { failureKindOf, providerUrl } from './providers/request.ts'

interface OwnKey {
  provider: OwnKeyProvider
  key: string
}

interface StoredKey {
  sealed: string
  failure: KeyFailure | null
}

/**
 * Holds the key in the clear, together with its shop, so that noteOwnKey can later compare it with
 * the one then stored.
 */
type KeyOfShop = OwnKey & Pick<StoredKey, 'failure'> & { shop: WorkspaceId }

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

const LABELS: Record<OwnKeyProvider, string> = { gemini: 'Gemini', openrouter: 'OpenRouter' }

/**
 * Being a Record over the failure kinds, it fails to compile when a kind has no texts. A refused
 * key has to be replaced, whereas "credit" and "account" end without saving anything: the next
 * successful call clears them.
 */
const FAILURES: Record<KeyFailure['kind'], (label: string) => { title: Bilingual; body: Bilingual }> = {
  key: (label) => ({
    title: { tr: `${label} anahtarın kabul edilmiyor`, en: `Your ${label} key is being refused` },
    body: {
      tr: 'Metinler onunla yazılamıyor. Ayarlardan yenisini kaydedebilirsin.',
      en: 'It can no longer write your texts. You can save a new one in the settings.',
    },
  }),
  credit: (label) => ({
    title: { tr: `${label} anahtarının kredisi bitti`, en: `Your ${label} key is out of credit` },
    body: {
      tr: 'Metinler onunla yazılamıyor. Kredi yükleyince kendiliğinden sürer.',
      en: 'It can no longer write your texts. It goes on by itself once you have added credit.',
    },
  }),
  account: (label) => ({
    title: {
      tr: `${label} hesabın ücretsiz modellere izin vermiyor`,
      en: `Your ${label} account does not allow free models`,
    },
    body: {
      tr: 'Metinler onunla yazılamıyor. Oradaki gizlilik ayarlarından (Privacy) izin verince kendiliğinden sürer.',
      en: 'It can no longer write your texts. It goes on by itself once you allow them in its privacy settings.',
    },
  }),
}

const keys = collection<StoredKey>('own-ai-key', {
  defaults: { failure: null },
  secret: true,
  access: () => ({ tr: 'Kendi yapay zekâ anahtarları', en: 'Own AI keys' }),
})

/**
 * Sealing and opening both take the purpose from here, so its wording has to stay the same for as
 * long as sealed keys are stored.
 */
const purposeOf = (workspaceId: WorkspaceId, provider: OwnKeyProvider) => `${provider} key of ${workspaceId}`

const keyIn = (workspaceId: WorkspaceId, provider: OwnKeyProvider, { sealed }: StoredKey) =>
  unseal(purposeOf(workspaceId, provider), sealed).toString()

/**
 * Providers without a stored key leave no entry. Keys with a failure are included, so a caller
 * that wants working ones has to look at that field.
 */
export function ownKeysOf(shop: WorkspaceId): KeyOfShop[] {
  return OWN_KEY_PROVIDERS.flatMap((provider) => {
    const stored = keys.get(shop, provider)
    return stored ? { shop, provider, key: keyIn(shop, provider, stored), failure: stored.failure } : []
  })
}

export function readOwnKeys(workspaceId: WorkspaceId): OwnAiKeys {
  const own = ownKeysOf(workspaceId)
  // Shows eight characters in all: of the shortest key that KEY_FORM lets through, 20 long, 12
  // stay hidden.
  const masked = own.map(({ provider, key }) => [provider, `${key.slice(0, 4)}…${key.slice(-4)}`])
  const failures = own.filter(({ failure }) => failure).map(({ provider, failure }) => [provider, failure])
  return { ...Object.fromEntries(masked), failures: Object.fromEntries(failures) }
}

const noticeOf = (provider: OwnKeyProvider) => `own-key-${provider}`

/** For keys that are gone. */
export function withdrawNotices(userId: UserId): void {
  for (const provider of OWN_KEY_PROVIDERS) withdraw(userId, noticeOf(provider))
}

/**
 * How a call on a shop's own key has ended. The owner is told once that the key does not work, until it does. A busy hour
 * says nothing of the key.
 */
export function noteOwnKey({ shop, provider, key }: KeyOfShop, error?: unknown): void {
  const kind = error === undefined ? undefined : failureKindOf(error)
  if (kind === 'busy' || kind === 'other') return
  // Equal kinds end it early, and that covers two cases: a repeated failure, whose "since" thus
  // stays at the first time, and a success with no failure stored, where both sides are undefined.
  transaction(() => {
    const stored = keys.get(shop, provider)
    // Meanwhile it may have been removed, or another one saved.
    if (!stored || stored.failure?.kind === kind || keyIn(shop, provider, stored) !== key) return
    const failure = kind ? { kind, since: new Date().toISOString() } : null
    keys.put(shop, provider, { ...stored, failure })
    if (!kind) return withdraw(ownerOf(shop), noticeOf(provider))
    const notice = { ...FAILURES[kind](LABELS[provider]), path: '/settings#anahtar', tag: noticeOf(provider) }
    // The last argument is true only if no failure was stored before. A key that goes from
    // "credit" to "key" gets the new text with false.
    notifyOnce(ownerOf(shop), { product: 'pelora', isOpen: true, ...notice }, !stored.failure)
  })
}

/**
 * The form comes first, so that nothing but word characters, dots and hyphens reaches a header. A
 * network error or timeout becomes undefined and ends as "untested", which does not blame the key.
 */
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
  // With a JSON answer, 401 means a refused key, while 429 or 500 says nothing about it and asks
  // the user to try again later.
  if (!response.ok)
    throw new Refusal([400, 401, 403].includes(response.status) ? REFUSALS.refused : REFUSALS.untested)
}

export async function saveOwnKey(actor: Actor, { provider, key }: OwnKey): Promise<{ ok: true }> {
  requireRight(actor, 'manage')
  await requireWorkingKey({ provider, key })
  // The test may have taken seconds, in which the actor can have lost the right. Nothing is
  // awaited from here on.
  requireRight(actor, 'manage')
  const sealed = seal(purposeOf(actor.workspaceId, provider), key)
  keys.put(actor.workspaceId, provider, { sealed, failure: null })
  withdraw(ownerOf(actor.workspaceId), noticeOf(provider))
  return { ok: true }
}

export function removeOwnKey(actor: Actor, provider: OwnKeyProvider): { ok: true } {
  requireRight(actor, 'manage')
  // A call still under way on this key changes nothing when it ends, as noteOwnKey then finds no
  // stored key.
  keys.remove(actor.workspaceId, provider)
  withdraw(ownerOf(actor.workspaceId), noticeOf(provider))
  return { ok: true }
}
