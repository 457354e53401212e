/*
 * Sends signed webhooks through the front door and looks at what the shops then have: cards,
 * listed events and the tiles of the dashboard. `send` signs a body as the three senders do, and
 * `tile` reads the dashboard anew at each call. The secrets are set before each test and the
 * settings file is removed after it. Since repeats are dropped by their content or id, a test that
 * wants an event to count must send one that differs from those before.
 */
import { createHmac } from 'node:crypto'
import { rmSync, writeFileSync } from 'node:fs'
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { originOf } from '#core/config/hosts.ts'
import type { Actor } from '#service/accounts/actor.ts'
import { features } from '#service/features.ts'
import { json } from '#service/http/answers.ts'
import { answerRequest } from '#service/http/front-door.ts'
import { listCards } from '#service/products/cards.ts'
import { SETTINGS_FILE } from '#service/settings-file.ts'
import { removeStore } from '#service/stores/counted-products.ts'
import { makeActor } from '#tests/kit/make-actor.ts'
import { link } from '#tests/kit/make-shop.ts'
import { makeStore } from '#tests/kit/make-store.ts'
import { handlers } from './automation.handlers.ts'
import { readDashboard } from './dashboard.ts'
import type { Sender } from './signatures.ts'

const SECRETS = { meta: 'META_APP_SECRET', shopify: 'SHOPIFY_WEBHOOK_SECRET', ikas: 'IKAS_WEBHOOK_SECRET' }
/**
 * Two variants with different prices, so the card gets no price, and a stock of 2 + 3 = 5. It has
 * no `updated_at`, so it never counts as late.
 */
const MUG = {
  title: 'Kupa',
  images: [{ src: 'https://cdn.example/kupa.jpg' }],
  variants: [
    { sku: 'K1', price: '12.500', inventory_quantity: 2 },
    { sku: 'K2', price: '14.00', inventory_quantity: 3 },
  ],
}

const metaEvent = vi.fn()
// The list is shared with the code under test: `takeEvent` walks through it, and so the mock gets
// each new event.
features.push(handlers, { metaEvent })

// The mock outlives each test, and so would its calls. The secrets, such as `meta-secret`, are
// those that `send` signs with by default.
beforeEach(() => {
  metaEvent.mockReset()
  for (const [sender, setting] of Object.entries(SECRETS)) vi.stubEnv(setting, `${sender}-secret`)
})

afterEach(() => {
  vi.unstubAllEnvs()
  // Most tests write no settings file, and `force` lets the removal pass without one.
  rmSync(SETTINGS_FILE, { force: true })
})

const call = (path: string, init?: RequestInit) =>
  answerRequest(new Request(`${originOf('pelora')}/api/webhooks/${path}`, init), () => json({}))

/**
 * Signs the very text that is sent. All signature headers go along each time, as the server reads
 * only that of the sender in the path.
 */
async function send(sender: Sender, event: unknown, { domain = '', secret = `${sender}-secret` } = {}) {
  const body = JSON.stringify(event)
  const signature = createHmac('sha256', secret).update(body).digest()
  const headers = {
    'x-hub-signature-256': `sha256=${signature.toString('hex')}`,
    'x-shopify-hmac-sha256': signature.toString('base64'),
    'x-ikas-signature': signature.toString('base64'),
    'x-shopify-shop-domain': domain,
  }
  const answer = await call(sender, { method: 'POST', body, headers })
  return { status: answer.status, ...((await answer.json()) as object) }
}

const tile = (shop: Actor, type: string) => readDashboard(shop).items.find((item) => item.type === type)

test.each(['meta', 'shopify', 'ikas'] as const)(
  '%s is refused when forged, and waits for its secret',
  async (sender) => {
    expect(await send(sender, MUG, { secret: 'guess' })).toMatchObject({ status: 401 })
    // `null` is valid JSON with a right signature, so it gets as far as the reading of the event
    // and must be refused there without a crash.
    expect(await send(sender, null)).not.toMatchObject({ status: 500 })
    vi.stubEnv(SECRETS[sender], '')
    // The secret is looked up before any signature is compared, hence 503 and not 401.
    expect(await send(sender, MUG, { secret: '' })).toMatchObject({ status: 503, error: 'Kurulum bekliyor' })
  },
)

test('Meta’s challenge is answered for the right token alone', async () => {
  vi.stubEnv('META_WEBHOOK_VERIFY_TOKEN', 'token')
  // A plain GET without a signature; the token in the query stands in for it.
  const challenge = (token: string) =>
    call(`meta?hub.mode=subscribe&hub.challenge=4711&hub.verify_token=${token}`)
  expect(await (await challenge('token')).text()).toBe('4711')
  expect((await challenge('other')).status).toBe(403)
})

test('Meta’s events reach the shop of the account once, also after a failure', async () => {
  // The same handle on two platforms: an event of `instagram` may reach the first shop alone.
  const [shop, other] = [makeActor(), makeActor()]
  link(shop, 'instagram', { handle: 'firin' })
  link(other, 'facebook', { handle: 'firin' })
  // Three items but two events, because the echo of the shop's own answer is left out. The time is
  // in seconds, and as neither event brings its own, both get this one: 1,700,000,000 is 22:13:20
  // UTC on 14 November 2023.
  const entry = {
    id: 'firin',
    time: 1_700_000_000,
    messaging: [
      { sender: { id: '7' }, message: { mid: 'm1', text: 'Açık mısınız?' } },
      { sender: { id: 'firin' }, message: { mid: 'm2', text: 'Evet', is_echo: true } },
    ],
    changes: [
      {
        field: 'comments',
        value: { id: 'c1', text: 'Fiyat?', from: { id: 8, username: 'elif' }, media: { id: 'p1' } },
      },
    ],
  }
  const event = { object: 'instagram', entry: [entry] }

  vi.spyOn(console, 'error').mockImplementation(() => {})
  // Only the first call fails. It undoes the whole transaction, so the second sending finds no
  // trace of the first and takes both events.
  metaEvent.mockImplementationOnce(() => {
    throw new Error('The disk is full.')
  })
  expect(await send('meta', event)).toMatchObject({ status: 500 })
  expect(await send('meta', event)).toMatchObject({ status: 200, taken: 2 })
  expect(await send('meta', event)).toMatchObject({ status: 200, taken: 0 })

  // One call that failed, two that went well, and none for the third sending.
  expect(metaEvent).toHaveBeenCalledTimes(3)
  // Messages are read before changes, so the comment comes last. Its sender was the number 8 and
  // is handed on as text.
  expect(metaEvent).toHaveBeenLastCalledWith(shop.workspaceId, {
    id: 'c1',
    platform: 'instagram',
    eventType: 'comments',
    senderId: '8',
    senderName: 'elif',
    text: 'Fiyat?',
    postId: 'p1',
    at: '2023-11-14T22:13:20.000Z',
  })
  expect([shop, other].map((each) => readDashboard(each).webhookEvents.length)).toEqual([2, 0])
  expect(tile(shop, 'meta_webhook')).toMatchObject({ statusCode: 'active', itemsCount: 2 })
})

test('a store’s product becomes a card of its shop, and an old event that comes again changes nothing', async () => {
  const [shop, other] = [makeActor(), makeActor()]
  const domain = (await makeStore(shop, 'shopify')).store.shopUrl
  const merchantId = (await makeStore(other, 'ikas')).store.id
  // The store says 0 but does not count this variant, so the stock is unknown and the card keeps
  // its 5.
  const uncounted = [{ sku: 'K1', price: '20', inventory_quantity: 0, inventory_management: null }]

  await send('shopify', MUG, { domain })
  expect(listCards(shop.workspaceId)).toMatchObject([
    { priceTl: null, stockCount: 5, photo: MUG.images[0]?.src },
  ])
  await send('shopify', { ...MUG, variants: uncounted }, { domain })
  // The same content as the first event. Were it taken again, it would be applied over the newer
  // price of 20.
  expect(await send('shopify', MUG, { domain })).toMatchObject({ status: 200, taken: 0 })
  expect(listCards(shop.workspaceId)).toMatchObject([{ priceTl: 20, stockCount: 5 }])

  // The address belongs to an ikas store, and a sender is looked up within its own platform.
  expect(await send('shopify', MUG, { domain: merchantId })).toMatchObject({ status: 404 })
  // Only an https address may become the photo, so this card has none. Without variants it has no
  // price either.
  await send('ikas', { title: 'Kase', merchantId, image: { src: 'javascript:alert(1)' } })
  expect(listCards(other.workspaceId)).toMatchObject([{ name: 'Kase', photo: '', hasPrice: false }])
})

test('what a store does not sell gets no card, and none of one that it has brought is left', async () => {
  const shop = makeActor()
  const domain = (await makeStore(shop, 'shopify')).store.shopUrl
  // There is no SKU here, so the title is what ties each event to the card.
  async function tell(status: string, quantity: number, policy = 'deny') {
    const variants = [{ price: '95', inventory_quantity: quantity, inventory_policy: policy }]
    await send('shopify', { title: 'Lavanta sabunu', status, variants }, { domain })
    return listCards(shop.workspaceId).map(({ stockCount }) => stockCount)
  }
  expect(await tell('draft', 8)).toEqual([])
  expect(await tell('active', 7)).toEqual([7])
  // Not on sale, but this store has brought the card before, so the event still goes through and
  // sets the stock to 0, whatever quantity it names.
  expect(await tell('archived', 7)).toEqual([0])
  // It is made when somebody orders it.
  expect(await tell('active', 0, 'continue')).toEqual([null])
})

// The stock is kept apart for each store, though both tell of one card with the same SKU.
test('what one of two stores has sold out is still sold by the other', async () => {
  const shop = makeActor()
  const domain = (await makeStore(shop, 'shopify')).store.shopUrl
  const merchantId = (await makeStore(shop, 'ikas')).store.id
  const soap = (stock: number) => ({
    title: 'Lavanta sabunu',
    variants: [{ sku: 'LAV', price: '95', inventory_quantity: stock }],
  })
  const stocks = () => listCards(shop.workspaceId).map(({ stockCount }) => stockCount)
  await send('shopify', soap(14), { domain })
  await send('ikas', { ...soap(0), merchantId })
  // The 0 from ikas does not overwrite the 14 from Shopify.
  expect(stocks()).toEqual([14])
  await send('shopify', soap(0), { domain })
  expect(stocks()).toEqual([0])
  await send('ikas', { ...soap(3), merchantId })
  removeStore(shop, merchantId)
  // The 3 came from ikas and goes with it; what is left is Shopify's 0.
  expect(stocks()).toEqual([0])
})

// The dates must lie in the past: a time more than a minute ahead is not compared at all.
test('a store’s event that comes late changes nothing, each product by itself', async () => {
  const shop = makeActor()
  const domain = (await makeStore(shop, 'shopify')).store.shopUrl
  const tell = async (title: string, stock: number, updated_at?: string) => {
    const variants = [{ sku: title, price: '20', inventory_quantity: stock }]
    await send('shopify', { title, variants, updated_at }, { domain })
    return listCards(shop.workspaceId).find(({ name }) => name === title)?.stockCount
  }
  // 09:00:00 in UTC.
  expect(await tell('Kupa', 0, '2026-03-01T12:00:00+03:00')).toBe(0)
  // 08:59:59 in UTC, one second before the change that is known, so the 9 is not taken.
  expect(await tell('Kupa', 9, '2026-03-01T10:59:59+02:00')).toBe(0)
  // Earlier than the mug's change, but each product has its own time.
  expect(await tell('Kase', 7, '2026-03-01T08:00:00Z')).toBe(7)
  // The same second as the known change is not late.
  expect(await tell('Kupa', 4, '2026-03-01T09:00:00Z')).toBe(4)
  // Without a time the event counts, and the known time stays at 09:00:00 UTC. The next one is of
  // 08:00:00 UTC and so comes too late.
  expect(await tell('Kupa', 3)).toBe(3)
  // As a text it is later.
  expect(await tell('Kupa', 8, '2026-03-01T13:00:00+05:00')).toBe(3)
  // The store's clock ran ahead, and is set right.
  expect(await tell('Kase', 6, new Date(Date.now() + 3_600_000).toISOString())).toBe(6)
  // Passes only because the time an hour ahead was not kept.
  expect(await tell('Kase', 5, new Date().toISOString())).toBe(5)
})

test('a tile tells what is missing, then how its last run ended, and a switch stops the work', async () => {
  const shop = makeActor()
  const shopify = () => tile(shop, 'shopify_webhook')
  expect(shopify()).toMatchObject({ statusCode: 'off', statusLabel: 'Mağaza bağlı değil.' })
  const domain = (await makeStore(shop, 'shopify')).store.shopUrl
  expect(shopify()).toMatchObject({ statusCode: 'active', lastRunAt: null })

  // Without a title there is no readable product. The failed run is recorded outside the
  // transaction, so the refusal does not undo it.
  await send('shopify', { id: 1 }, { domain })
  expect(shopify()).toMatchObject({ statusCode: 'degraded', lastResult: 'error' })
  // The new run replaces the failed one, and its error goes too. It counts one event, not two
  // variants.
  await send('shopify', MUG, { domain })
  expect(shopify()).toMatchObject({
    statusCode: 'active',
    lastResult: 'success',
    itemsCount: 1,
    lastError: null,
  })

  writeFileSync(SETTINGS_FILE, '{ "feature_auto_draft_webhook": false }')
  // The switch is asked before the store is looked up, so nothing is recorded, and the card of the
  // mug stays the only one.
  expect(await send('shopify', { title: 'Kase' }, { domain })).toMatchObject({ status: 403 })
  expect(shopify()).toMatchObject({ statusCode: 'off', active: false })
  expect(listCards(shop.workspaceId)).toHaveLength(1)
})
