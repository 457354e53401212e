import { randomUUID } from 'node:crypto'
import { existsSync } from 'node:fs'
import { beforeAll, expect, test } from 'vitest'
import { updateAccount } from '#service/accounts/account.ts'
import { findActor, requireActor } from '#service/accounts/actor.ts'
import { keepSignupLead } from '#service/accounts/profile.ts'
import { loadFeatures } from '#service/features.ts'
import { defineJob } from '#service/jobs/jobs.ts'
import { keepFile } from '#service/media/assets.ts'
import { fileOf } from '#service/media/files.ts'
import { openDatabase } from '#service/store/data-dir.ts'
import { SERVICE, type UserId, type WorkspaceId } from '#service/store/owner.ts'
import { cookieOf, reset, resetToken, signIn, signUp } from '#tests/kit/auth-calls.ts'
import { makeJob } from '#tests/kit/make-job.ts'
import { removeAccount, sweepRemovedAccount } from './remove-account.ts'

beforeAll(loadFeatures)

const records = openDatabase('records.sqlite')
const kindsOwnedBy = (owner: string) =>
  records
    .prepare('SELECT DISTINCT kind FROM records WHERE owner = ?')
    .all(owner)
    .map(({ kind }) => kind)

async function person(memberOf: WorkspaceId | null = null) {
  const email = `${randomUUID()}@example.com`
  await signUp(email)
  const session = new Headers(cookieOf(await signIn(email)))
  updateAccount((await requireActor(session)).userId, { memberOf })
  const actor = await requireActor(session)
  const { assetId } = await keepFile(actor.workspaceId, 'source', 'jpg', Buffer.from('a photo'))
  return { actor, session, photo: fileOf(actor.workspaceId, assetId) }
}

const sweep = (userId: UserId) => sweepRemovedAccount.run(makeJob(SERVICE, userId))

test.each(['SILL', 'delete', ''])('"%s" deletes nothing', async (typed) => {
  const { actor, session } = await person()
  expect(await removeAccount(actor, typed)).toEqual({ ok: false, error: 'Onaylamak için SİL yaz.' })
  expect(await findActor(session)).toBeDefined()
})

test('an owner leaves nothing behind, and the team keeps its accounts', async () => {
  const { actor, session, photo } = await person()
  const member = await person(actor.workspaceId)
  const link = await resetToken(actor.email)
  keepSignupLead({ email: actor.email, phone: '0532 111 22 33' })
  defineJob('planned', () => {}).start(actor.workspaceId, null)

  expect(await removeAccount(actor, ' sıl ')).toEqual({ ok: true })

  expect(await findActor(session)).toBeUndefined()
  expect(await reset(link), 'a reset link from before').toBe(400)
  expect((await signIn(actor.email)).status).toBe(401)
  expect(kindsOwnedBy(actor.userId)).toEqual([])
  expect(kindsOwnedBy(SERVICE)).not.toContain('signup-lead')
  expect(existsSync(photo)).toBe(false)
  expect(await findActor(member.session)).toMatchObject({ isMember: false, workspaceId: member.actor.userId })
})

test('a member takes nothing of the shop along', async () => {
  const owner = await person()
  const { actor, photo } = await person(owner.actor.workspaceId)
  const before = kindsOwnedBy(owner.actor.userId)

  await removeAccount(actor, 'sil')

  expect(kindsOwnedBy(actor.userId)).toEqual([])
  expect(kindsOwnedBy(owner.actor.userId)).toEqual(before)
  expect(existsSync(photo)).toBe(true)
})

test('the second pass clears what was written late, but nothing of an account that still stands', async () => {
  const { actor, photo } = await person()
  await sweep(actor.userId)
  expect(existsSync(photo)).toBe(true)

  await removeAccount(actor, 'SIL')
  updateAccount(actor.userId, { nickname: 'late' })
  await sweep(actor.userId)
  expect(kindsOwnedBy(actor.userId)).toEqual([])
})
