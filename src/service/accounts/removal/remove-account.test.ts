/*
 * Removes real accounts and checks what is left: sessions, records, files, team, page names and
 * planned work. person() makes an account through the actual sign-up, and kindsOwnedBy looks past
 * the features straight into the database. Days pass by moving the clock, which decides when a
 * page name becomes free and when the second pass is due.
 */
import { randomUUID } from 'node:crypto'
import { existsSync } from 'node:fs'
import { beforeAll, expect, onTestFinished, test, vi } from 'vitest'
import { DAY_MS } from '#locale/dates.ts'
import { updateAccount } from '#service/accounts/account.ts'
import { type Actor, findActor, requireActor } from '#service/accounts/actor.ts'
import { auth } from '#service/accounts/auth.ts'
import { keepSignupLead } from '#service/accounts/profile.ts'
import { updateBioSettings } from '#service/bio/bio-settings.ts'
import { forgetLeftNames } from '#service/bio/left-names.ts'
import { loadFeatures } from '#service/features.ts'
import { defineJob } from '#service/jobs/jobs.ts'
import { startJobs, stopJobs } from '#service/jobs/runner.ts'
import { listMails } from '#service/mail/mailbox.ts'
import { keepFile } from '#service/media/assets.ts'
import { fileOf } from '#service/media/files.ts'
import { openDatabase } from '#service/store/data-dir.ts'
import { SERVICE, type UserId, type WorkspaceId } from '#service/store/owner.ts'
import { cookieOf, reset, resetToken, signIn, signUp } from '#tests/kit/auth-calls.ts'
import { makeActor } from '#tests/kit/make-actor.ts'
import { makeJob } from '#tests/kit/make-job.ts'
import { removeAccount, sweepRemovedAccount } from './remove-account.ts'

beforeAll(loadFeatures)

const records = openDatabase('records.sqlite')
const kindsOwnedBy = (owner: string) =>
  records
    .prepare('SELECT DISTINCT kind FROM records WHERE owner = ?')
    .all(owner)
    .map(({ kind }) => kind)

/**
 * The actor is read twice, because memberOf changes the workspace that it works in. A member's
 * photo therefore lies in the owner's shop.
 */
async function person(memberOf: WorkspaceId | null = null, email = `${randomUUID()}@example.com`) {
  await signUp(email)
  const session = new Headers(cookieOf(await signIn(email)))
  updateAccount((await requireActor(session)).userId, { memberOf })
  const actor = await requireActor(session)
  const { assetId } = await keepFile(actor.workspaceId, 'source', 'jpg', Buffer.from('a photo'))
  return { actor, session, photo: fileOf(actor.workspaceId, assetId) }
}

/**
 * Runs the second pass at once, without its ten minutes of waiting.
 */
const sweep = (userId: UserId) => sweepRemovedAccount.run(makeJob(SERVICE, userId))

// A wrong word returns before anything is planned or deleted, so the session still works.
test.each(['SILL', 'delete', ''])('"%s" deletes nothing', async (typed) => {
  const { actor, session } = await person()
  expect(await removeAccount(actor, typed)).toEqual({ ok: false, error: 'Onaylamak için SİL yaz.' })
  expect(await findActor(session)).toBeDefined()
})

test('an owner leaves nothing behind, and the team keeps its accounts', async () => {
  const { actor, session, photo } = await person()
  const member = await person(actor.workspaceId)
  // The link, the lead and the planned job are made before the removal, as each could outlive the
  // account in a place of its own.
  const link = await resetToken(actor.email)
  keepSignupLead({ email: actor.email, phone: '0532 111 22 33' })
  defineJob('planned', () => {}).start(actor.workspaceId, null)

  // Spaces around the word, small letters and a dotless ı are all accepted.
  expect(await removeAccount(actor, ' sıl ')).toEqual({ ok: true })

  expect(await findActor(session)).toBeUndefined()
  expect(await reset(link), 'a reset link from before').toBe(400)
  expect((await signIn(actor.email)).status).toBe(401)
  expect(kindsOwnedBy(actor.userId)).toEqual([])
  expect(kindsOwnedBy(SERVICE)).not.toContain('signup-lead')
  expect(existsSync(photo)).toBe(false)
  // The member falls back to a shop of their own, whose id is their own user id.
  expect(await findActor(member.session)).toMatchObject({ isMember: false, workspaceId: member.actor.userId })
  expect(listMails(actor.email)[0]).toMatchObject({ subject: 'Hesabın silindi' })
})

const save = (actor: Actor, slug: string) =>
  updateBioSettings(actor, { slug, enabled: true, whatsapp: '', locale: 'tr' }).ok

/**
 * Only Date is faked, so real timers keep running. Calls add up, since Date.now() already gives
 * the moved time: 364 days and then 2 make 366.
 */
function passDays(days: number): void {
  vi.useFakeTimers({ toFake: ['Date'], now: Date.now() + days * DAY_MS })
  onTestFinished(() => void vi.useRealTimers())
}

test('the names of its page go only to whoever confirms its address again, for a year at most', async () => {
  const { actor } = await person()
  for (const slug of ['kose_ekmek', 'koseekmek']) save(actor, slug)
  // The names are held for longer than a year, so that the limit of a year decides and not the
  // time they were held.
  passDays(500)
  await removeAccount(actor, 'sil')

  const stranger = makeActor()
  const { actor: again } = await person(null, actor.email)
  // The same address alone is not enough: until it is confirmed, the new account is refused like
  // the stranger.
  expect([stranger, again].map((one) => save(one, 'koseekmek'))).toEqual([false, false])
  await (await auth.$context).internalAdapter.updateUser(again.userId, { emailVerified: true })
  // The order matters: the returning person takes the name first, and the stranger is then still
  // refused.
  expect([again, stranger].map((one) => save(one, 'koseekmek'))).toEqual([true, false])

  // 364 days after the removal the other name is still kept; at 366 it is free, and the job clears
  // the record of it.
  passDays(364)
  expect(save(stranger, 'kose_ekmek')).toBe(false)
  passDays(2)
  forgetLeftNames.run(makeJob(SERVICE, null))
  expect([save(stranger, 'kose_ekmek'), kindsOwnedBy(SERVICE).includes('left-page-name')]).toEqual([
    true,
    false,
  ])
})

// The first name was held for 10 days and the second for none. One day after the removal the
// second is free and the first is not; after 11 days the first is free too.
test('a name is kept no longer than the deleted account had it', async () => {
  const { actor } = await person()
  save(actor, 'en_iyi_ad')
  passDays(10)
  save(actor, 'ikinci_ad')
  await removeAccount(actor, 'sil')
  const stranger = makeActor()
  passDays(1)
  expect(['ikinci_ad', 'en_iyi_ad'].map((slug) => save(stranger, slug))).toEqual([true, false])
  passDays(10)
  expect(save(stranger, 'en_iyi_ad')).toBe(true)
})

test('a member takes nothing of the shop along', async () => {
  const owner = await person()
  const { actor, photo } = await person(owner.actor.workspaceId)
  // Taken after the member's photo was stored, so the comparison covers the member's work in the
  // shop.
  const before = kindsOwnedBy(owner.actor.userId)

  await removeAccount(actor, 'sil')

  expect(kindsOwnedBy(actor.userId)).toEqual([])
  expect(kindsOwnedBy(owner.actor.userId)).toEqual(before)
  expect(existsSync(photo)).toBe(true)
})

test('the second pass clears what was written late, but nothing of an account that still stands', async () => {
  const { actor, photo } = await person()
  // The account still has its sign-in record, so eraseIfRemoved leaves it alone.
  await sweep(actor.userId)
  expect(existsSync(photo)).toBe(true)

  await removeAccount(actor, 'SIL')
  // Stands for work under way that writes a record after the removal has erased them.
  updateAccount(actor.userId, { nickname: 'late' })
  // One day is well past the ten minutes after which the job planned by removeAccount falls due.
  passDays(1)
  startJobs([sweepRemovedAccount])
  onTestFinished(stopJobs)
  // The runner works in the background, so the result is polled for.
  await expect.poll(() => kindsOwnedBy(actor.userId)).toEqual([])
})
