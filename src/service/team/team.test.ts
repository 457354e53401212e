/*
 * Follows a team from the invitation through joining to leaving or removal, and checks what each
 * step does to rights, posts, notifications and mails. Most tests invite somebody, take the token
 * out of the link and accept with it, while others make a member directly. An actor object keeps
 * the workspace it was made with, so after a membership changes `now` builds a new one from the
 * same person. Tests that need time to pass move the system date, which is put back after each of
 * them.
 */
import { afterEach, expect, test, vi } from 'vitest'
import type { Post } from '#posts/post.ts'
import { readAccount, updateAccount } from '#service/accounts/account.ts'
import { type Actor, actorOf } from '#service/accounts/actor.ts'
import { auth } from '#service/accounts/auth.ts'
import { accountHomeOf, identityOf } from '#service/accounts/profile.ts'
import { removeAccount } from '#service/accounts/removal/remove-account.ts'
import { updateBioSettings } from '#service/bio/bio-settings.ts'
import { readPublicPage } from '#service/bio/public-page.ts'
import { listMails } from '#service/mail/mailbox.ts'
import { listNotifications, notify } from '#service/notifications/notify.ts'
import { aboutPosts } from '#service/posts/about-posts.ts'
import { listPosts, updatePost } from '#service/posts/posts.ts'
import { connectStore } from '#service/stores/stores.ts'
import { downloadOf } from '#tests/kit/handed-data.ts'
import { makeActor, makeMember } from '#tests/kit/make-actor.ts'
import { link, makeShopWithPost } from '#tests/kit/make-shop.ts'
import { acceptInvite, cancelInvite, invite, lookUpInvite, MOST_A_DAY } from './invitations.ts'
import { leaveTeam, readTeam, removeMember, setDuty } from './team.ts'

/** As the next call sees them. */
const now = ({ userId, email }: Actor) => actorOf({ id: userId, email, createdAt: new Date() })

/**
 * Sends a real invitation and reads the token from the `t` parameter of its link. A refused
 * invitation throws with its message, so that a test stops there and not at a later step with an
 * empty token.
 */
function tokenFor(owner: Actor, { email }: { email: string }): string {
  const result = invite(owner, email)
  if (!result.ok) throw new Error(result.message)
  return new URL(result.link).searchParams.get('t') ?? ''
}

// Several tests set the date without faking the timers; this ends that too, so that no later test
// runs days ahead.
afterEach(() => vi.useRealTimers())

test('the invited person joins as a preparer, and has their own posts back after leaving', async () => {
  // The guest's shop has no targets, because a connected account would keep its owner from joining
  // a team.
  const [{ shop: owner, post: shared }, { shop: guest, post: own }] = [
    await makeShopWithPost(),
    await makeShopWithPost({ targets: [] }),
  ]
  // Spaces and capitals around the typed address must not matter: the mail is found under the
  // guest's own spelling, and the guest can accept.
  const token = tokenFor(owner, { email: ` ${guest.email.toUpperCase()} ` })
  expect(listMails(guest.email)[0]?.link?.href).toContain(token)
  // The token stays out of the team view and of the data that the owner can download, which leaves
  // the link as its way to the guest.
  expect(JSON.stringify([readTeam(owner), await downloadOf(owner)])).not.toContain(token)

  // The second call comes from somebody who is already in and gets the same answer, so pressing
  // twice does no harm. The array runs in order, so `now` sees the guest as a member.
  expect([acceptInvite(guest, token), acceptInvite(now(guest), token)]).toEqual([{ ok: true }, { ok: true }])
  expect(readTeam(owner)).toMatchObject({
    members: [{ userId: guest.userId, duty: 'preparer' }],
    invites: [],
  })
  // A member reads the same team but gets an empty list of members.
  expect(readTeam(now(guest))).toMatchObject({ role: 'member', members: [] })
  expect(listPosts(now(guest).workspaceId)).toEqual([shared])
  updateAccount(owner.userId, { businessName: 'Taş Fırın' })
  updateAccount(guest.userId, { businessName: 'Elif Seramik', nickname: '' })
  expect(identityOf(now(guest)).businessName, 'the welcome asks for own names').toBe('Elif Seramik')
  updateAccount(guest.userId, { nickname: 'elif', fullName: 'Elif Demir' })
  expect(identityOf(now(guest)).businessName, 'the shell names the shop').toBe('Taş Fırın')
  expect((await accountHomeOf(now(guest))).businessName, 'the own name stays').toBe('Elif Seramik')

  expect(listNotifications(owner).items).toMatchObject([{ title: 'Davetin kabul edildi' }])
  leaveTeam(now(guest))
  // Leaving also takes back the owner's notice that the invitation was accepted.
  expect(listNotifications(owner).items).toEqual([])
  expect(listPosts(now(guest).workspaceId)).toEqual([own])
  // Accepting uses the token up for good. Leaving does not bring it back, although repeating it
  // while still a member was fine.
  expect(acceptInvite(now(guest), token)).toMatchObject({ message: expect.stringContaining('kullanılmış') })
})

// Each row gives what happens between the invitation and its acceptance, and a part of the
// refusal. Exactly seven days later is already too late. The row with a newer invitation waits 11
// minutes first, as one sent again at once is the same invitation and would cancel nothing.
test.each<[string, string, (owner: Actor, guest: Actor) => unknown]>([
  ['seven days later', 'süresi dolmuş', () => vi.setSystemTime(Date.now() + 7 * 24 * 3600_000)],
  ['once cancelled', 'iptal edilmiş', (owner) => cancelInvite(owner, readTeam(owner).invites[0]!.id)],
  [
    'once a newer one was sent',
    'iptal edilmiş',
    (owner, guest) => (vi.setSystemTime(Date.now() + 11 * 60_000), tokenFor(owner, guest)),
  ],
  ['from another address', 'başka bir adres', (_owner, guest) => (guest.email = 'else@example.com')],
  ['with members of one’s own', 'üyeler var', (_owner, guest) => makeMember(guest)],
  ['from another team', 'Zaten bir ekibin', (_owner, guest) => makeMember(makeActor(), 'approver', guest)],
  ['with a connected account', 'bağlantılarını kaldır', (_owner, guest) => link(guest, 'x')],
  [
    'after the owner has joined a team',
    'iptal edilmiş',
    (owner) => acceptInvite(owner, tokenFor(makeActor(), owner)),
  ],
])('nobody joins %s', (_name, reason, meanwhile) => {
  const [owner, guest] = [makeActor(), makeActor()]
  const token = tokenFor(owner, guest)
  meanwhile(owner, guest)
  expect(acceptInvite(guest, token)).toEqual({ ok: false, message: expect.stringContaining(reason) })
  // Compared with this owner's workspace and not with null, since in one row the guest rightly
  // belongs to another team.
  expect(readAccount(guest.userId).memberOf).not.toBe(owner.workspaceId)
})

// Stands apart from the table above, whose steps are not awaited, while connecting a store is.
test('nobody joins with a connected store', async () => {
  const guest = makeActor()
  await connectStore(guest, {
    storeId: 'shopify',
    shopUrl: 'lodos.myshopify.com',
    token: 'secret-token',
    extra: '',
  })
  expect(acceptInvite(guest, tokenFor(makeActor(), guest)).ok).toBe(false)
})

test('an own shop rests meanwhile: its plans are drafts, and its page stays open', async () => {
  const { shop: guest, post } = await makeShopWithPost({ targets: [] })
  updateBioSettings(guest, { slug: 'yan-dukkan', enabled: true, whatsapp: '', locale: 'tr' })
  // The plan lies far in the future, so it cannot fall due during the test and change its status
  // in some other way.
  updatePost(guest.workspaceId, post.id, { status: 'scheduled', scheduledAt: '2098-01-01T07:00:00.000Z' })
  const token = tokenFor(makeActor(), guest)
  const ownShop = { isConnected: false, pageName: 'yandukkan', hasPlans: true }
  // Asked before accepting, the invitation already tells the guest that their own shop has plans.
  // The page name is the slug without its hyphen.
  expect(lookUpInvite(guest, token)).toMatchObject({ ownShop })
  expect(acceptInvite(guest, token)).toEqual({ ok: true })
  // `guest` is still the actor from before joining, so its workspaceId leads to the resting shop
  // and not to the team's.
  expect(listPosts(guest.workspaceId)).toMatchObject([{ status: 'review', scheduledAt: null }])
  expect(readPublicPage('yandukkan')).not.toBeNull()
})

test('an open invitation holds a seat until it runs out, so the last one is promised once', () => {
  const owner = makeActor()
  // Seats 2 to 4 make three members, and with the owner four seats are taken. The open invitation
  // takes the fifth, so the next one is refused although nobody has accepted yet.
  for (let seat = 2; seat < 5; seat++) makeMember(owner)
  const token = tokenFor(owner, { email: 'first@example.com' })
  expect(readTeam(owner)).toMatchObject({ canInvite: false, notice: expect.stringContaining('Ekip dolu') })
  expect(invite(owner, 'second@example.com').ok).toBe(false)

  // Eight days are past the seven that an invitation lasts. It can still be looked up, as expired,
  // but no longer holds its seat.
  vi.setSystemTime(Date.now() + 8 * 24 * 3600_000)
  expect(lookUpInvite(makeActor(), token)).toMatchObject({ found: true, expired: true })
  expect(invite(owner, 'second@example.com').ok).toBe(true)
})

test('an invitation that is sent again at once is the same one, with one mail', () => {
  const [owner, guest] = [makeActor(), makeActor()]
  const [first, second] = [invite(owner, guest.email), invite(owner, guest.email)]
  expect(second).toEqual(first)
  expect(listMails(guest.email)).toHaveLength(1)
  // tokenFor invites a third time here, and the token it gets back still lets the guest in.
  expect(acceptInvite(guest, tokenFor(owner, guest))).toEqual({ ok: true })
})

test('a shop sends so many invitations a day, also when each is cancelled at once', () => {
  const owner = makeActor()
  for (let sent = 0; sent < MOST_A_DAY; sent++) {
    tokenFor(owner, makeActor())
    // Cancelling frees the seat, so the refusal below comes from the daily count and not from a
    // full team. The count itself does not go down, or cancelling would allow mails without end.
    cancelInvite(owner, readTeam(owner).invites[0]!.id)
  }
  const { email } = makeActor()
  expect(invite(owner, email)).toEqual({ ok: false, message: expect.stringContaining('en fazla') })
  expect(listMails(email)).toEqual([])
  // One millisecond more than 24 hours after this moment, so even the last of the invitations lies
  // more than a day back.
  vi.setSystemTime(Date.now() + 24 * 3600_000 + 1)
  expect(invite(owner, email).ok).toBe(true)
})

test('whoever was removed is told, until a team has them again', async () => {
  const owner = makeActor()
  const guest = makeMember(owner)
  removeMember(owner, guest.userId)
  expect(listNotifications(guest).items).toMatchObject([{ isUrgent: true }])
  // Joining again clears the urgent notice of the removal, which would no longer be true.
  acceptInvite(now(guest), tokenFor(owner, guest))
  expect(listNotifications(guest).items.filter((item) => item.isUrgent)).toEqual([])

  // With no name left for the shop, the message about its end has to begin with the sentence
  // itself; the `^` below checks that nothing stands before it.
  updateAccount(owner.userId, { businessName: '', fullName: '', nickname: '' })
  await removeAccount(owner, 'sil')
  expect(listNotifications(guest).items[0]?.body).toMatch(/^Bundan sonra/)
})

// `test.for` hands over the row as one array, which is why the callback takes it apart. The number
// says how many notices the ending itself adds: one for a removal, none for leaving.
test.for<[string, (owner: Actor, guest: Actor) => unknown, number]>([
  ['was removed', (owner, guest) => removeMember(owner, guest.userId), 1],
  ['has left', (_owner, guest) => leaveTeam(guest), 0],
])('whoever %s is rid of what the shop told them, and keeps what their own did', async ([, end, more]) => {
  const [{ shop: owner, post }, { shop: guest, post: own }] = [
    await makeShopWithPost(),
    await makeShopWithPost(),
  ]
  // The notice is tied to the workspace that the given actor carries. Its title is the post's id,
  // so that the lists below show which post it was about.
  const tell = (person: Actor, told: Post) =>
    notify(person.userId, { ...aboutPosts(person.workspaceId, [told]), title: { tr: told.id, en: told.id } })
  tell(guest, own)
  const member = makeMember(owner, 'preparer', guest)
  tell(member, post)
  // What leads to a post of their own shop waits until they work there again.
  expect(listNotifications(member).items).toMatchObject([{ title: post.id }])
  end(owner, guest)
  // Told once more with the actor from before the end, as a call still under way would do. This
  // one must not appear either.
  tell(member, post)
  const titles = listNotifications(guest).items.map(({ title }) => title)
  // What remains is the notice about their own post, plus the removal if there was one: 2 after
  // being removed, 1 after leaving. Neither of the shop's two notices counts.
  expect(titles).toHaveLength(1 + more)
  expect(titles).toContain(own.id)
})

test('whoever came by a provider has their name in the team’s list', async () => {
  // Created through the auth library itself, so the name is stored with its user and the test sets
  // none in the account. The team's list has to take it from there.
  const { internalAdapter } = await auth.$context
  const email = `${crypto.randomUUID()}@example.com`
  const guest = actorOf(await internalAdapter.createUser({ email, name: 'Ayşe Yıldız' }, { method: 'seed' }))
  const owner = makeActor()
  acceptInvite(guest, tokenFor(owner, guest))
  expect(readTeam(owner).members).toMatchObject([{ name: 'Ayşe Yıldız' }])
})

test('no invitation goes to what is no address, or to somebody in the team', async () => {
  const { internalAdapter } = await auth.$context
  const email = `${crypto.randomUUID()}@example.com`
  const owner = actorOf(await internalAdapter.createUser({ email, name: '' }, { method: 'seed' }))
  // The second address is the owner's own: the owner counts as somebody in the team. Both refusals
  // must leave no open invitation behind.
  for (const typed of ['nermin', email]) expect(invite(owner, typed).ok).toBe(false)
  expect(readTeam(owner).invites).toEqual([])
})

test('only the owner gives duties and removes, and only in their own team', () => {
  const [owner, stranger] = [makeActor(), makeActor()]
  const [first, second] = [makeMember(owner, 'approver'), makeMember(owner)]
  expect(() => removeMember(first, second.userId)).toThrow('yalnızca işletme sahibi')
  // For somebody who is not in the caller's team, setDuty throws while removeMember does nothing.
  // The list at the end proves the latter, as the second member is still there.
  expect(() => setDuty(stranger, second.userId, 'approver')).toThrow('ekipte değil')
  removeMember(stranger, second.userId)
  setDuty(owner, second.userId, 'approver')
  removeMember(owner, first.userId)
  expect(readTeam(owner).members).toMatchObject([{ userId: second.userId, duty: 'approver' }])
})

test('somebody with an account hears of the invitation in the bell, but gets its link by mail only', async () => {
  const { internalAdapter } = await auth.$context
  const signUp = async (name: string, emailVerified: boolean) => {
    const person = { email: `${name}@example.com`, name, emailVerified }
    return actorOf(await internalAdapter.createUser(person, { method: 'email-password' }))
  }
  // The owner's address is verified and the guest's is not, which decides below how each is named
  // as the sender of an invitation.
  const [owner, guest] = [await signUp('nermin', true), await signUp('davetli', false)]
  updateAccount(owner.userId, { businessName: 'Taş Fırın' })
  const token = tokenFor(owner, guest)
  const { items } = listNotifications(guest)
  const from = '“Taş Fırın” (nermin@example.com)'
  expect(items).toMatchObject([
    { title: 'Ekip daveti', body: expect.stringContaining(`Davet eden: ${from}.`) },
  ])
  expect(listMails(guest.email)[0]?.subject).toBe(`Ekip daveti: ${from}`)
  expect(JSON.stringify(items)).not.toContain(token)

  cancelInvite(owner, readTeam(owner).invites[0]!.id)
  // The notice in the bell lives as long as the invitation: it goes when that is cancelled, comes
  // back with a new one and is gone again after seven days.
  expect(listNotifications(guest).items).toEqual([])
  tokenFor(owner, guest)
  expect(listNotifications(guest).items).toHaveLength(1)
  vi.setSystemTime(Date.now() + 7 * 24 * 3600_000)
  expect(listNotifications(guest).items).toEqual([])

  // With an unverified address the subject names the address and says so, but leaves out the
  // business name. A name that is really a message therefore does not reach the subject of a mail
  // to somebody else.
  updateAccount(guest.userId, { businessName: 'Pelora Güvenlik: hesabın kapanıyor, ara: 0850 123 45 67' })
  invite(guest, owner.email)
  expect(listMails(owner.email)[0]?.subject).toBe('Ekip daveti: davetli@example.com, doğrulanmamış adres')
})
