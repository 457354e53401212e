/*
 * Plays out both sides of an account opened with an address that nobody had confirmed: a stranger
 * may have opened it, or the owner may have and forgotten. Each test fills the account, takes it
 * over through a password reset, and checks what is gone, what stays and what `readTakeover`
 * reports. The tests never call `endForeignAccess` themselves; the reset has to lead to it.
 */
import { beforeAll, expect, test } from 'vitest'
import { updateAccount } from '#service/accounts/account.ts'
import { type Actor, requireActor } from '#service/accounts/actor.ts'
import { updateBioSettings } from '#service/bio/bio-settings.ts'
import { readPublicPage } from '#service/bio/public-page.ts'
import { createTelegramLink, hearChat, readTelegramLink } from '#service/channels/chat-links.ts'
import { linkAccount } from '#service/connections/connections.ts'
import { loadFeatures } from '#service/features.ts'
import { keywordRulesOf, putKeywordRule } from '#service/inbox/keyword-rules.ts'
import { findShopOfFeed, merchantFeedOf, storeMerchantId } from '#service/merchant/merchant.ts'
import { listNotifications } from '#service/notifications/notify.ts'
import { addOrder, listOrders } from '#service/orders/orders.ts'
import { newDetails, newPost } from '#service/posts/new-post.ts'
import { addPost } from '#service/posts/posts.ts'
import { connectStore, storesOf } from '#service/stores/stores.ts'
import { acceptInvite, invite } from '#service/team/invitations.ts'
import { reviewPost } from '#service/team/review.ts'
import { readTeam } from '#service/team/team.ts'
import { cookieOf, reset, resetToken, signIn, signUp } from '#tests/kit/auth-calls.ts'
import { makeActor, makeMember } from '#tests/kit/make-actor.ts'
import { readTakeover } from './take-over.ts'

beforeAll(loadFeatures)

/**
 * The chat link carries its one-time start value in the query, and the bot hears it as `/start
 * <value>`.
 */
const startOf = (url: string) => new URL(url).searchParams.get('start')

const enter = async (email: string, password?: string) =>
  requireActor(new Headers(cookieOf(await signIn(email, password))))

/**
 * The password has to be the one that `reset` sets, or the sign-in after it fails.
 */
async function takeOver(email: string): Promise<Actor> {
  await reset(await resetToken(email))
  return enter(email, 'yeni şifrem')
}

/**
 * A refused invitation leaves `token` false, which becomes an empty string, so the failure shows
 * at the expectation on `acceptInvite`.
 */
function join(owner: Actor, guest: Actor): void {
  const invited = invite(owner, guest.email)
  const token = invited.ok && new URL(invited.link).searchParams.get('t')
  expect(acceptInvite(guest, token || '')).toEqual({ ok: true })
}

test('whoever opened an account with somebody’s address sees nothing of it once its owner has it', async () => {
  const email = 'owner@example.com'
  await signUp(email)
  const stranger = makeActor()
  updateAccount(stranger.userId, { businessName: 'Köşe Büfe' })
  // The guest here is the account with the owner's address, so the stranger's team would go on
  // reaching it after the reset.
  join(stranger, await enter(email))
  hearChat(
    'telegram',
    'chat of the stranger',
    `/start ${startOf(createTelegramLink(await enter(email)).url)}`,
  )

  const owner = await takeOver(email)
  // The order is added after the takeover: had the membership survived, the stranger might see it
  // in the list.
  addOrder(owner, { title: 'Simit', qty: 1, amountTl: 10, source: 'manual' })
  expect(listOrders(stranger).items).toEqual([])
  expect(readTeam(stranger).members).toEqual([])
  expect(readTelegramLink(owner.userId).linked).toBe(false)
  expect(listNotifications(owner).items[0]).toMatchObject({
    isUrgent: true,
    url: expect.stringContaining('/hesap-devri'),
  })
  // The order is fixed by `endForeignAccess`: what `endTeams` answers comes first, then what
  // `removeAccessTo` does.
  expect(readTakeover(owner).ended).toEqual(['Bulunduğun ekip: “Köşe Büfe”', 'Telegram’dan bağlı sohbet'])
})

// Everything that gives access or sends by itself is set up once, so that each kind of loss can be
// checked on its own.
test('an owner who never confirmed keeps the records, and sees what to connect again', async () => {
  const email = 'forgetful@example.com'
  await signUp(email)
  const before = await enter(email)
  const { workspaceId } = before
  const member = makeMember(before)
  invite(before, 'next@example.com')
  linkAccount(workspaceId, 'instagram', 'tasfirin')
  await connectStore(before, {
    storeId: 'shopify',
    shopUrl: 'firin.myshopify.com',
    token: 'secret-token',
    extra: '',
  })
  storeMerchantId(before, '123')
  putKeywordRule(workspaceId, { keywords: 'fiyat', reply: 'Bu hesaba yatırın.', autoSend: true })
  updateAccount(before.userId, { phone: '0532 111 22 33' })
  updateBioSettings(before, { slug: 'unutkan', enabled: true, whatsapp: '0532 444 55 66', locale: 'tr' })
  // The feed's key is the last path segment but one of its address.
  const feed = merchantFeedOf(workspaceId).feedUrl.split('/').at(-2) ?? ''
  const post = newPost({
    id: 'planned',
    productName: 'Simit',
    status: 'scheduled',
    scheduledAt: '2027-03-01T09:30:00.000Z',
    targets: ['instagram'],
    processedImage: '',
    createdAt: new Date().toISOString(),
  })
  addPost(workspaceId, post, newDetails({ createdBy: before.userId }))

  const owner = await takeOver(email)
  expect(storesOf(workspaceId)).toEqual([])
  expect(findShopOfFeed(feed)).toBeUndefined()
  expect(readTeam(owner)).toMatchObject({ members: [], invites: [] })
  expect(listNotifications(member).items).toMatchObject([{ title: 'Artık ekipte değilsin' }])
  const { ended, posts } = readTakeover(owner)
  // Four of the nine come from `take-over.ts` itself: the replies, the held plans, the phone and
  // the WhatsApp number. No repeating plan was set up, so none is named, and the other five come
  // from `endTeams` and `removeAccessTo`.
  expect(ended).toHaveLength(9)
  expect(ended).toContain('Sipariş alınan WhatsApp: 0532 444 55 66')
  // The page stays public under its slug; only the numbers are blank.
  expect(readPublicPage('unutkan')).toMatchObject({ phone: '', whatsapp: '' })
  // The rule is kept with its words, but has to be switched on again by hand.
  expect(keywordRulesOf(workspaceId)).toMatchObject([{ keywords: 'fiyat', autoSend: false }])
  expect(posts).toMatchObject([{ id: 'planned', missing: ['instagram'] }])

  // Connecting again empties `missing`, yet the post stays in the list until it is approved.
  linkAccount(workspaceId, 'instagram', 'tasfirin')
  expect(readTakeover(owner).posts, 'it may be a stranger’s').toMatchObject([
    { approval: 'pending', missing: [] },
  ])
  reviewPost(owner, { postId: 'planned', approve: true })
  expect(readTakeover(owner).posts).toEqual([])
  // The first reset confirmed the address. Had this second one cut access again, the post would be
  // back in the list, pending or without its Instagram connection.
  await takeOver(email)
  expect(readTeam(owner), 'a confirmed account loses nothing').toMatchObject({ role: 'owner' })
  expect(readTakeover(owner).posts).toEqual([])
})
