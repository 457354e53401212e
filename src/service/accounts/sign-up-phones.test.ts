/*
 * Runs the seed over two accounts whose sign-up lead holds the same number. One shows that number
 * to customers, the other a different one, so only the first may lose it and be told so.
 */
import { expect, test } from 'vitest'
import { readBioEditor } from '#service/bio/public-page.ts'
import { updateProfileSettings } from '#service/business/shop-profile.ts'
import type { SeedContext } from '#service/feature.ts'
import { makeActor } from '#tests/kit/make-actor.ts'
import { readAccount, updateAccount } from './account.ts'
import { auth } from './auth.ts'
import { keepSignupLead } from './profile.ts'
import { seed } from './sign-up-phones.seed.ts'

test('an update takes the sign-up’s number off and says so, and leaves every other', async () => {
  const { internalAdapter } = await auth.$context
  async function signedUp(shown: string) {
    const email = `${crypto.randomUUID()}@example.com`
    const { id } = await internalAdapter.createUser({ email, name: '' }, { method: 'test' })
    const actor = makeActor({ userId: id as never })
    keepSignupLead({ email, phone: '0532 111 22 33' })
    updateAccount(actor.userId, { phone: shown })
    return actor
  }
  // The first number is the lead's in another notation, so the two match only once normalized.
  const [same, other] = [await signedUp('905321112233'), await signedUp('0216 333 44 55')]
  await seed({} as SeedContext)

  const seen = [same, other].map(({ userId, workspaceId }) => [
    readAccount(userId).phone,
    readBioEditor(workspaceId).lostPhone,
  ])
  expect(seen).toEqual([
    ['', true],
    ['0216 333 44 55', false],
  ])
  // The owner may show the same number again by choice; saving it ends the notice.
  updateProfileSettings(same, { phone: '0532 111 22 33' })
  expect(readBioEditor(same.workspaceId)).toMatchObject({
    lostPhone: false,
    shown: { phone: '0532 111 22 33' },
  })
})
