/*
 * Connects a workspace to its stores on outside platforms and keeps their keys sealed. A
 * connection is accepted once the actor's right, the platform, the shop's name and the keys have
 * passed, in that order; it is then stored and handed to the sandbox. Readers get a record through
 * withoutKeys, which leaves the sealed keys behind. Webhooks are matched by the same key that the
 * collection is indexed under, so both sides must build it with senderKey.
 */
import { randomUUID } from 'node:crypto'
import { Refusal } from '#core/operations/refusal.ts'
import type { Actor } from '#service/accounts/actor.ts'
import { readServerName } from '#service/connections/server-name.ts'
import { acceptsKey, openStore, type ShopStore } from '#service/sandbox/store-products.ts'
import type { WorkspaceId } from '#service/store/owner.ts'
import { seal } from '#service/store/sealed.ts'
import { collection } from '#service/store/store.ts'
import { requireRight } from '#service/team/rights.ts'
import { findStorePlatform, type StorePlatform } from '#shopdesk/stores/store-platforms.ts'
import { type CommerceStore, FIELD_REFUSALS, type StoreCredentials } from '#shopdesk/stores/store.ts'

/**
 * `sealedKeys` is a sealed JSON array, the token first and the extra key second where the platform
 * has one. `connectedAt` is an ISO time, so sorting it as text sorts it by time.
 */
interface Connection extends Pick<CommerceStore, 'id' | 'storeId' | 'shopUrl'> {
  sealedKeys: string
  connectedAt: string
}

const REFUSALS = {
  noSuchStore: { tr: 'Mağaza bulunamadı. Sayfayı yenile.', en: 'Store not found. Reload the page.' },
  feedOnly: {
    tr: 'Bu site bağlanamaz. XML’ini Otomasyon’dan içe aktar.',
    en: 'This site cannot be connected. Import its XML from Automation.',
  },
  taken: {
    tr: 'Bu Shopify mağazası başka bir işletmeye bağlı. Önce oradan kaldır.',
    en: 'This Shopify store is connected to another business. Remove it there first.',
  },
}

/**
 * Platforms whose shops are named by a seller id; those not listed here go by an address. Both
 * patterns are anchored, so a partly fitting entry is no match.
 */
const SELLER_IDS: Record<string, RegExp> = { trendyol: /^\d{1,20}$/, hepsiburada: /^[a-z\d-]{1,64}$/ }

/** How a store's webhook names it: Shopify by its address, which therefore belongs to one shop. */
const senderKey = ({ id, storeId, shopUrl }: Pick<Connection, 'id' | 'storeId' | 'shopUrl'>) =>
  `${storeId}/${storeId === 'shopify' ? shopUrl : id}`

const connections = collection<Connection>('store-connection', {
  sortBy: (connection) => connection.connectedAt,
  keyBy: senderKey,
  access: ({ storeId, shopUrl }) => {
    // The `!` holds because connectStore stores the id of a platform that it has just found; a
    // platform taken off the list would break its stored connections here.
    const name = `${findStorePlatform(storeId)!.tr}: ${shopUrl}`
    return { tr: name, en: name }
  },
  secret: true,
})

function withoutKeys({ id, storeId, shopUrl }: Connection): CommerceStore {
  // Label and abilities come from the platform list at each read, so a change there reaches stores
  // that are already connected.
  const { tr: label, write, create, stockSync, importApi } = findStorePlatform(storeId)!
  return { id, storeId, label, shopUrl, create, write: write !== null, stockSync, importApi }
}

/** Oldest first. */
export const storesOf = (workspaceId: WorkspaceId) =>
  connections.list(workspaceId, { order: 'asc' }).map(withoutKeys)

export function requireStore(workspaceId: WorkspaceId, id: string): CommerceStore {
  const connection = connections.get(workspaceId, id)
  if (!connection) throw new Refusal(REFUSALS.noSuchStore, 404)
  return withoutKeys(connection)
}

/** For the sandbox, which plays the stores of all shops. */
export function everyStore(): ShopStore[] {
  return connections.everyone().map(({ owner, value }) => ({ workspaceId: owner, store: withoutKeys(value) }))
}

export function findSender(storeId: string, name: string): ShopStore | undefined {
  // `name` fills both fields because senderKey picks one by platform: for Shopify, "Shop.Example"
  // gives "shopify/shop.example", while elsewhere the name is taken as the connection's id, its
  // case untouched.
  const found = connections.findByKey(senderKey({ storeId, id: name, shopUrl: name.toLowerCase() }))
  return found && { workspaceId: found.owner, store: withoutKeys(found.value) }
}

function readShopUrl(platform: StorePlatform, typed: string): string {
  const sellerId = SELLER_IDS[platform.id]
  // For trendyol, " 12345 " gives "12345", while "12a" gives undefined and is refused below.
  const name = sellerId ? sellerId.exec(typed.trim().toLowerCase())?.[0] : readServerName(typed)
  if (!name) throw new Refusal(sellerId ? FIELD_REFUSALS.sellerId : FIELD_REFUSALS.address)
  return name
}

/** Connecting a store again replaces its keys. */
export async function connectStore(actor: Actor, given: StoreCredentials): Promise<{ ok: true }> {
  requireRight(actor, 'manage')
  const { workspaceId } = actor
  const platform = findStorePlatform(given.storeId)
  // Covers an unknown platform as well as one that is known but cannot be written to.
  if (!platform?.write) throw new Refusal(REFUSALS.feedOnly)
  const place = { storeId: platform.id, shopUrl: readShopUrl(platform, given.shopUrl) }
  const keys = (platform.extraLabel ? [given.token, given.extra] : [given.token]).map((key) => key.trim())
  if (!keys.every(acceptsKey)) throw new Refusal(FIELD_REFUSALS.key)

  // A store already connected at this place keeps its id and its date, and so its webhook key and
  // its position in the list. With none, the empty object lets both defaults apply.
  const { id = randomUUID(), connectedAt = new Date().toISOString() } =
    connections.list(workspaceId, { where: place })[0] ?? {}
  // For platforms other than Shopify the key holds the id, so a fresh one finds no holder and two
  // workspaces may connect the same seller. A Shopify address can be found under another owner.
  const holder = connections.findByKey(senderKey({ ...place, id }))?.owner ?? workspaceId
  if (holder !== workspaceId) throw new Refusal(REFUSALS.taken, 409)

  // The id is part of the label given to the seal, so it must be settled before this step and stay
  // the same afterwards.
  const sealedKeys = seal(`keys of store ${id}`, JSON.stringify(keys))
  const store = withoutKeys(connections.put(workspaceId, id, { ...place, id, sealedKeys, connectedAt }))
  await openStore({ workspaceId, store })
  return { ok: true }
}

export const disconnectStore = (workspaceId: WorkspaceId, id: string) => connections.remove(workspaceId, id)
