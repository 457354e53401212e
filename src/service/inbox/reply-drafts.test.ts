/*
 * Drives drafts through `sendInboxReply` and `decideInboxDraft`, then reads the notices that the
 * owner and the preparer have. Each step builds on the drafts that earlier ones left, so their
 * order matters. Setting the system time without fake timers changes only `Date`, so
 * `tellOfDrafts` is called by hand where an hour has passed.
 */
import { afterEach, expect, test, vi } from 'vitest'
import { listNotifications, markRead } from '#service/notifications/notify.ts'
import { makeMember } from '#tests/kit/make-actor.ts'
import { makeInbox } from '#tests/kit/make-inbox.ts'
import { readInbox } from './inbox.ts'
import { decideInboxDraft, sendInboxReply } from './replies.ts'
import { tellOfDrafts } from './reply-drafts.ts'

afterEach(() => vi.useRealTimers())

test('replies that wait ring once, again after the owner has looked, and name the first hour that ends them', () => {
  vi.setSystemTime('2027-03-06T12:00:00+03:00')
  const { shop, write, publish } = makeInbox()
  const preparer = makeMember(shop)
  const draft = (itemId: string) => sendInboxReply(preparer, { itemId, text: 'Var' })
  const told = () => listNotifications(shop).items
  const decideAll = () =>
    readInbox(shop).drafts.forEach(({ id }) => decideInboxDraft(shop, { draftId: id, approve: false }))

  draft(write('Kek var mı?', { to: publish() }))
  expect(told()).toMatchObject([{ title: 'Bir yanıt onayını bekliyor', body: '' }])
  const [{ id } = { id: '' }] = told()
  // Ali wrote at 16:00 on 5 March, so his reply can go out until 16:00 on the 6th, before Ece's
  // hour of 10:00 on the 7th. The first draft answers a comment and has no hour.
  draft(write('Simit var mı?', { name: 'Ali', hoursAgo: '20' }))
  draft(write('Börek var mı?', { name: 'Ece', hoursAgo: '2' }))
  expect(told(), 'the same notice, which has not rung again').toMatchObject([
    { id, readAt: null, title: '3 yanıt onayını bekliyor', body: expect.stringContaining('6 Mar 16:00') },
  ])

  // A new message moves Ali's hour to 12:00 on the 7th, which leaves Ece's as the first.
  write('Orada mısınız?', { name: 'Ali' })
  expect(told()).toMatchObject([{ id, body: expect.stringContaining('7 Mar 10:00') }])
  vi.setSystemTime('2027-03-07T10:00:00+03:00')
  tellOfDrafts(shop.workspaceId)
  expect(told()).toMatchObject([{ id, body: expect.stringContaining('7 Mar 12:00') }])

  markRead(shop.userId, [])
  // Four drafts are stored now, but Ece's hour ended at exactly 10:00, so the title counts 3.
  draft(write('Çay var mı?', { name: 'Naz' }))
  expect(told()).toMatchObject([{ readAt: null, title: '3 yanıt onayını bekliyor' }])
  expect(told()[0]!.id).not.toBe(id)
  decideAll()
  expect(told()).toEqual([])
  expect(listNotifications(preparer).items).toHaveLength(4)
  expect(listNotifications(preparer).items[0]).toMatchObject({ title: 'Yanıtın gönderilmedi', body: '“Var”' })
})

test('the bell asks for no reply that Instagram no longer takes, and it comes after the others', () => {
  vi.setSystemTime('2027-03-06T12:00:00+03:00')
  const { shop, write } = makeInbox()
  const preparer = makeMember(shop)
  sendInboxReply(preparer, { itemId: write('Kek var mı?'), text: 'Kek var' })
  expect(listNotifications(shop).items).toHaveLength(1)
  // Exactly a day later the hour counts as over: the notice goes, but the draft stays and is
  // listed last.
  vi.setSystemTime('2027-03-07T12:00:00+03:00')
  tellOfDrafts(shop.workspaceId)
  expect(listNotifications(shop).items).toEqual([])
  sendInboxReply(preparer, { itemId: write('Simit var mı?', { name: 'Ali' }), text: 'Simit var' })
  expect(readInbox(shop).drafts.map(({ text }) => text)).toEqual(['Simit var', 'Kek var'])
})
