/*
 * Checks broadcasts from both ends: what the shop's calls return or refuse, and what arrives in
 * the customers' chats on the sandbox phone. A shared helper sets up a shop with a number, an
 * account, a decided template and a list; the other tests start from a bare actor. Each test makes
 * shops of its own, so lists and counts don't mix, though the connect log and the waiting
 * templates are read across shops. Refusals are recognised by a piece of their Turkish text.
 * Several tests rely on a broadcast sending its first message before the call gives way.
 */
import { expect, test } from 'vitest'
import { joinSections } from '#platforms/caption/sections.ts'
import type { Post } from '#posts/post.ts'
import type { Actor } from '#service/accounts/actor.ts'
import {
  connectTelegramChannel,
  readOwnChannels,
  saveWhatsAppNumber,
} from '#service/channels/own-channels.ts'
import { readConnectLog } from '#service/connections/connect-log.ts'
import { disconnect } from '#service/connections/connections.ts'
import { listNotifications } from '#service/notifications/notify.ts'
import { savePostText } from '#service/posts/edit-post.ts'
import { updatePost } from '#service/posts/posts.ts'
import { saveCards } from '#service/products/cards.ts'
import { publishPostNow } from '#service/publishing/publish.ts'
import { findChat } from '#service/sandbox/phone/chats.ts'
import { reviewTemplate, waitingTemplates } from '#service/sandbox/phone/whatsapp.ts'
import { writeToShop } from '#service/sandbox/phone/writing.ts'
import { DATA_DIR } from '#service/store/data-dir.ts'
import { storeApprovalRule } from '#service/team/approval-rule.ts'
import { removeMember } from '#service/team/team.ts'
import { makeActor, makeMember } from '#tests/kit/make-actor.ts'
import { copiesOf, makeShopWithPost } from '#tests/kit/make-shop.ts'
import { storedIn } from '#tests/kit/stored.ts'
import { requestTemplate, saveBusinessAccount, selectTemplate } from './account.ts'
import { hearCustomer } from './answers.ts'
import { readBroadcast, sendBroadcast } from './broadcast.ts'
import { addContact, hasConsent, removeContact } from './contacts.ts'

/**
 * Digits with the country code and no plus, as the list holds them. Numbers typed in other ways
 * are brought to this form before they are compared.
 */
const [AYSE, BORA, CEM] = ['905321110001', '905321110002', '905321110003'] as const
/**
 * A later test searches the stored data for this token, so it has to be a text that would not turn
 * up there by chance.
 */
const NUMBER = { phoneNumberId: '1055', token: 'EAAG-very-secret', lang: 'tr' } as const

/**
 * Consent is given unless a test passes false to meet the refusal.
 */
const add = (shop: Actor, phone: string, confirmed = true) =>
  addContact(shop, { phone, name: '', source: 'dukkan', note: '', confirmed })

/**
 * The chat is seen from the customer's phone, so `isOwn` marks what the customer wrote, and those
 * lines are left out. A customer without a chat gives an empty list, which lets tests compare with
 * [].
 */
const received = ({ workspaceId }: Actor, phone: string) =>
  findChat({ phone, shop: workspaceId })?.lines.flatMap(({ isOwn, text }) => (isOwn ? [] : text)) ?? []

/** With a number, these customers, and a chosen template on which Meta has decided. */
async function makeShopWithList(phones: string[], isApproved = true) {
  // Two platforms with different words, so that a test can tell whose text the customer was sent.
  const caption = joinSections([
    ['instagram', 'Simitler çıktı.'],
    ['x', 'Kısa.'],
  ])
  const { shop, post } = await makeShopWithPost({ caption })
  saveWhatsAppNumber(shop, NUMBER)
  saveBusinessAccount(shop, { wabaId: '2077', appId: '' })
  // The order matters: a request needs the saved account and a post with a picture, and only a
  // requested template can be selected.
  requestTemplate(shop, { name: 'yeni_urun', postId: post.id })
  selectTemplate(shop, 'yeni_urun')
  // The waiting list is not bound to a shop, so this decides on every template that waits at that
  // moment.
  for (const { id } of waitingTemplates()) reviewTemplate(id, isApproved)
  for (const phone of phones) add(shop, phone)
  return { shop, post }
}

test('whoever sends an old post to the list sees that its price has changed since', async () => {
  const { shop, post } = await makeShopWithList([AYSE])
  // The caption names a price of 15 and stays the same; only the product card changes below.
  updatePost(shop.workspaceId, post.id, {
    caption: 'Simit 15 TL',
    status: 'published',
    publishedAt: '2026-01-01T09:00:00.000Z',
  })
  // At 15 the card agrees with the caption and nothing holds the post. At 20 they differ, and the
  // post is held as `oldPrice`.
  for (const [priceTl, heldBy] of [[15, null] as const, [20, 'oldPrice'] as const]) {
    saveCards(shop.workspaceId, [{ name: 'Simit', priceTl }])
    expect(readBroadcast(shop).posts[0]?.heldBy).toBe(heldBy)
  }
})

test('a price that was changed after the list was read goes to nobody unseen', async () => {
  const { shop, post } = await makeShopWithList([AYSE])
  // `bind` takes its arguments now, so the call made later still carries what was shown before the
  // caption changed.
  const send = sendBroadcast.bind(null, shop, post.id, readBroadcast(shop).posts[0]?.shown)
  savePostText(shop, { ...post, caption: 'Simit 15 TL' })
  await expect(send()).rejects.toThrow('bu arada değişti')
  // Reading again gives the new caption as `shown`, and the same post goes out.
  expect(await sendBroadcast(shop, post.id, readBroadcast(shop).posts[0]?.shown)).toMatchObject({ sent: 1 })
})

// Each row spoils one field of a post that could otherwise be sent. The first three fall under
// `isOffered`, the last under the picture check, and all four meet the same refusal.
test.each<[string, Partial<Post>]>([
  ['waits for approval', { approval: 'pending' }],
  ['was sent back', { approval: 'changes' }],
  ['was rejected', { status: 'rejected' }],
  ['has no picture', { processedImage: '' }],
])('a post that %s goes to nobody on the list', async (_, changes) => {
  const { shop, post } = await makeShopWithList([AYSE])
  updatePost(shop.workspaceId, post.id, changes)
  await expect(sendBroadcast(shop, post.id)).rejects.toThrow('yollanamaz')
  expect(received(shop, AYSE)).toEqual([])
})

test('whoever leaves the team in the middle of a broadcast sends it to nobody more', async () => {
  const { shop, post } = await makeShopWithList([AYSE, BORA])
  const member = makeMember(shop)
  // Not awaited: the call runs up to its first pause, so one message is already out when the
  // member is removed in the next line.
  const sending = sendBroadcast(member, post.id)
  removeMember(shop, member.userId)
  await expect(sending).rejects.toThrow('Artık bu işletmede çalışmıyorsun.')
  // The right is read again before the second customer, so exactly one message exists. Both chats
  // are counted together, so it doesn't matter who came first.
  expect([AYSE, BORA].flatMap((phone) => received(shop, phone))).toHaveLength(1)
})

test('a customer whom somebody has added meanwhile gets nothing before the button has counted them', async () => {
  const { shop, post } = await makeShopWithList([AYSE, BORA, CEM])
  // The button doesn't count whoever has left.
  hearCustomer(shop.workspaceId, CEM, 'Dur')
  // Two customers are left after CEM's "Dur", and the button named one. 2 is more than 1, so the
  // call is refused before any message, as the empty chat shows.
  await expect(sendBroadcast(shop, post.id, undefined, 1)).rejects.toThrow('Yeni sayıya')
  expect(received(shop, AYSE)).toEqual([])
  // Had CEM been counted, three would exceed the two named here and this would be refused as well.
  expect(await sendBroadcast(shop, post.id, undefined, 2)).toMatchObject({ sent: 2 })
})

test('each customer gets a post once, however often and however many press', async () => {
  const { shop, post } = await makeShopWithList([AYSE, BORA])
  // The calls take turns between customers, and each finds what the other has delivered. One may
  // end with nothing to send and be refused, so `allSettled` is used rather than `all`.
  await Promise.allSettled([sendBroadcast(shop, post.id), sendBroadcast(shop, post.id)])
  await expect(sendBroadcast(shop, post.id)).rejects.toThrow('zaten aldı')
  // AYSE and BORA have the post already, so only the two new numbers are tried.
  add(shop, CEM)
  // The sandbox fails for this number, which gives the test its one failed message.
  add(shop, '0532 111 00 00')
  expect(await sendBroadcast(shop, post.id)).toMatchObject({
    sent: 1,
    failed: 1,
    errors: [expect.stringContaining('0000')],
  })

  for (const phone of [AYSE, BORA, CEM]) {
    // A list of exactly one text shows that nobody got it twice. The words are those of the
    // Instagram section, not the short ones written for X.
    expect(received(shop, phone)).toEqual([
      expect.stringMatching(/^Yeni paylaşımımız: Simitler çıktı\.\n\n.*DUR yaz\.$/),
    ])
  }
  // Three were delivered. The failed attempt doesn't count as used, but it does stand among the
  // recent ones, which makes four.
  expect(readBroadcast(shop)).toMatchObject({ used: 3, recent: { length: 4 } })
})

test('customers read what stands on the post’s own platform, whatever another was given later', async () => {
  const { shop, post } = await makeShopWithList([AYSE])
  const texts = { caption: 'Instagram’daki sözler.', hashtags: '' }
  // The published copy has words of its own, while the post's caption still says something else.
  // The customer must get the copy's.
  const publishRefs = [{ platform: 'instagram' as const, url: '', remoteId: 'copy', texts }]
  updatePost(shop.workspaceId, post.id, { status: 'published', publishRefs })
  await sendBroadcast(shop, post.id)
  expect(received(shop, AYSE)).toEqual([expect.stringContaining('Instagram’daki sözler.')])
})

test('“dur” leaves that shop’s list for good, also in the middle of a broadcast', async () => {
  const { shop, post } = await makeShopWithList([AYSE, BORA, CEM])
  const other = await makeShopWithList([AYSE])
  await sendBroadcast(shop, post.id)
  // Spaces and capitals don't matter, but the whole word does: "durum" only begins with the same
  // letters.
  writeToShop(shop.workspaceId, AYSE, ' Dur ')
  writeToShop(shop.workspaceId, BORA, 'durum nedir?')
  expect(readBroadcast(shop).contacts.filter(({ optedOut }) => optedOut)).toMatchObject([{ phone: AYSE }])
  // Taking the contact off the list doesn't wipe out the "dur", so adding the number again is
  // still refused.
  removeContact(shop, AYSE)
  expect(() => add(shop, AYSE)).toThrow('yeniden eklenemez')
  // The other shop has the same customer on its list, and a "dur" written to the first shop
  // doesn't count there.
  expect(await sendBroadcast(other.shop, other.post.id)).toMatchObject({ sent: 1 })

  const third = await makeShopWithList([AYSE, BORA, CEM])
  // The first message is out when this returns, and the other two customers still wait for their
  // turn.
  const sending = sendBroadcast(third.shop, third.post.id)
  const last = readBroadcast(third.shop).contacts.at(-1)?.phone ?? ''
  // The phones were gathered before this removal, so it is the consent check at each turn that
  // leaves the last one out. Two of three get the message.
  removeContact(third.shop, last)
  expect([(await sending).sent, received(third.shop, last)]).toEqual([2, []])
})

// False means that the text takes the customer off the list. The rows that stay come close to it:
// an order that begins with "Dur", a refusal that doesn't say of what, a list or a message that
// concerns a cake, a plea not to be removed, a question.
test.each([
  ['DUR.', false],
  ['Dur lütfen 🙏', false],
  ['Lütfen artık durdurun!', false],
  ['stop', false],
  ['Beni listenizden çıkarın', false],
  ['NUMARAMI LISTENIZDEN SILER MISINIZ?', false],
  ['Mesaj almak istemiyorum', false],
  ['Gereksiz mesaj gelmesini istemiyorum, beni kayıtlarınızdan siliniz', false],
  ['Mesaj almak istemiyorum beni çıkarır mısınız', false],
  ['Merhaba, bana bir daha mesaj atmayın yoksa şikayet ederim', false],
  ['Beni çıkarın, geçen sipariş de gelmedi', false],
  ['Please don’t text me again', false],
  ['Dur, iki simit ayır', true],
  ['İstemiyorum, teşekkürler', true],
  ['Göndermeyin', true],
  ['Baklavayı listeden çıkarın', true],
  ['Pastaya mesaj yazmayın', true],
  ['Beni listeden çıkarmayın', true],
  ['Telefonumu silin', true],
  ['Rahatsız ediyorum, kusura bakmayın', true],
  ['Bana mesaj atmaz mısınız?', true],
])('whoever writes “%s” stays on the list: %s', (text, stays) => {
  const shop = makeActor()
  add(shop, AYSE)
  hearCustomer(shop.workspaceId, AYSE, text)
  expect(hasConsent(shop.workspaceId, AYSE)).toBe(stays)
})

test('what customers answer stands there with their names, and the bell rings once until somebody has looked', async () => {
  const { shop, post } = await makeShopWithList([BORA])
  addContact(shop, { phone: AYSE, name: 'Ayşe', source: 'dukkan', note: '', confirmed: true })
  await sendBroadcast(shop, post.id)
  const bell = () => listNotifications(shop).items.map(({ body }) => body)
  writeToShop(shop.workspaceId, AYSE, 'İki tepsi ayırır mısınız?')
  // The id is kept to show that the second answer renews this notice instead of adding another.
  const [first] = listNotifications(shop).items
  writeToShop(shop.workspaceId, BORA, 'Göndermeyin')
  // One notice for two answers: the title counts both, and the body holds the newest. BORA has no
  // name on the list, so the number stands in its place.
  expect(listNotifications(shop).items).toMatchObject([
    { id: first?.id, title: 'WhatsApp yayınına 2 yanıt geldi', body: `+${BORA}: Göndermeyin` },
  ])

  // The answer outlives the contact, but the recent sends show only those who are still on the
  // list.
  removeContact(shop, BORA)
  // A colleague does the reading, and that silences the bell for the shop as well.
  const { answers, recent } = readBroadcast(makeMember(shop))
  expect(answers).toMatchObject([
    { phone: BORA, name: '', text: 'Göndermeyin' },
    { phone: AYSE, name: 'Ayşe', text: 'İki tepsi ayırır mısınız?' },
  ])
  expect([recent.map(({ phone }) => phone), bell()]).toEqual([[AYSE], []])
  // Only what came after the last look is unread, so the bell rings anew with this answer.
  writeToShop(shop.workspaceId, AYSE, 'Alo?')
  expect(bell()).toEqual(['Ayşe: Alo?'])
})

test('nothing goes without consent, an approved template, an own post and the right', async () => {
  // A template that Meta has turned down stays selected, and the refusal comes when something is
  // sent.
  const rejected = await makeShopWithList([AYSE], false)
  await expect(sendBroadcast(rejected.shop, rejected.post.id)).rejects.toThrow('reddetti')

  const { shop, post } = await makeShopWithList([AYSE])
  // Another way to write AYSE's number, so it counts as a duplicate.
  expect(() => add(shop, '+90 (532) 111 00 01')).toThrow('zaten listede')
  // One digit too many for a mobile number.
  expect(() => add(shop, `${BORA}7`)).toThrow('05XX')
  expect(() => add(shop, BORA, false)).toThrow('izin verdiğini onayla')
  // The post exists, but in another shop, so here it is as good as missing.
  await expect(sendBroadcast(shop, rejected.post.id)).rejects.toThrow('bulunamadı')
  storeApprovalRule(shop.workspaceId, true)
  // With the approval rule on, even an approver may not send directly.
  await expect(sendBroadcast(makeMember(shop, 'approver'), post.id)).rejects.toThrow(
    'yalnızca işletme sahibi',
  )
  expect(() => saveWhatsAppNumber(makeMember(shop), NUMBER)).toThrow('yalnızca işletme sahibi')
  expect(() => saveWhatsAppNumber(shop, { ...NUMBER, token: 'wrong' })).toThrow('kabul etmedi')
  // The same customer is on both lists, so the chats are read for each shop. All these refusals
  // came before a message was sent.
  expect([received(shop, AYSE), received(rejected.shop, AYSE)]).toEqual([[], []])
})

test('the card’s Telegram channel is the one that gets the post, and no key can be read on disk', async () => {
  const { shop, post } = await makeShopWithList([])
  const token = `123456:${'k'.repeat(35)}`
  expect(() => connectTelegramChannel(shop, { token: '123', chat: '@firin' })).toThrow('Bot anahtarı')
  // The channel may be typed without the @; the answer has it, while the published copy below
  // keeps the bare name.
  expect(connectTelegramChannel(shop, { token, chat: 'firin' })).toEqual({ handle: '@firin' })
  await publishPostNow(shop, { id: post.id, platforms: ['telegram'] })
  expect(copiesOf(shop)).toMatchObject([{ platform: 'telegram', handle: 'firin' }])

  const stored = storedIn(DATA_DIR)
  // The template's name is stored as plain text and must be found. Without it, a search that reads
  // nothing would pass for the two keys as well.
  expect([token, NUMBER.token, 'yeni_urun'].map((text) => stored.includes(text))).toEqual([
    false,
    false,
    true,
  ])
  disconnect(shop, 'telegram')
  expect(readOwnChannels(shop.workspaceId).telegram).toEqual({ connected: false, handle: '' })
})

test('the staff’s log says how connecting a channel ended, and holds nothing that was typed', () => {
  const shop = makeActor()
  // The log is not bound to a shop, so the entries that stand there already are noted and left out
  // below.
  const known = readConnectLog().map((entry) => JSON.stringify(entry))
  expect(() => connectTelegramChannel(shop, { token: '123', chat: '@firin' })).toThrow('Bot anahtarı')
  connectTelegramChannel(shop, { token: `123456:${'k'.repeat(35)}`, chat: '@firin' })
  expect(() => saveWhatsAppNumber(shop, { ...NUMBER, token: 'wrong' })).toThrow('kabul etmedi')
  saveWhatsAppNumber(shop, NUMBER)

  const added = readConnectLog().filter((entry) => !known.includes(JSON.stringify(entry)))
  // Sorted, so the order of the entries doesn't matter. The details are compared whole, so a typed
  // key in one of them would fail the test.
  expect(added.map(({ platform, detail }) => `${platform}: ${detail}`).sort()).toEqual([
    'telegram: Bağlandı',
    'telegram: Reddedildi (invalid_botToken)',
    'whatsapp: Bağlandı',
    'whatsapp: Reddedildi (invalid_key)',
  ])
})
