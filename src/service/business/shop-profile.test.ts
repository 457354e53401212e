/*
 * Covers two rules of saving a profile: a phone number is checked but not reformatted, and
 * identity fields belong to the owner while looks belong to the team.
 */
import { expect, test } from 'vitest'
import { makeActor, makeMember } from '#tests/kit/make-actor.ts'
import { readProfile, updateProfileSettings } from './shop-profile.ts'

test.each(['0532 111 22 33', '+90 (212) 111-22-33', '444 1 234', ''])(
  'a shop’s phone %j is kept as it was typed',
  (phone) => {
    const actor = makeActor()
    updateProfileSettings(actor, { phone })
    // A cleared phone reads back as null, hence the fallback.
    expect(readProfile(actor).profile.phone ?? '').toBe(phone)
  },
)

// Covers words, too few digits, markup after a good number, and 16 digits. The bio sent along
// shows that a refusal saves nothing.
test.each(['beni ara', '12', '0532 111 22 33 <b>', '1'.repeat(16)])(
  '%j is no phone number, and nothing sent with it is saved',
  (phone) => {
    const actor = makeActor()
    expect(() => updateProfileSettings(actor, { phone, bio: 'Yeni' })).toThrow('Telefon numarasını')
    expect(readProfile(actor).profile).toMatchObject({ phone: null, bio: '' })
  },
)

test('who the shop is stays its owner’s to say, and how its posts look is the whole team’s', () => {
  const owner = makeActor()
  updateProfileSettings(owner, { businessName: 'Taş Fırın', phone: '0532 111 22 33' })
  const member = makeMember(owner, 'approver')
  expect(() => updateProfileSettings(member, { phone: '0555 444 33 22' })).toThrow('yalnızca işletme sahibi')

  // The form sends all of its fields.
  const { businessName, phone } = readProfile(member).profile
  // Owner fields sent back unchanged do not count as an edit, so the member's colour is saved.
  updateProfileSettings(member, { businessName, phone, templateBandColor: '#123456' })
  expect(readProfile(owner).profile).toMatchObject({
    businessName: 'Taş Fırın',
    phone: '0532 111 22 33',
    templateBandColor: '#123456',
  })
})
