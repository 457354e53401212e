import { expect, test } from 'vitest'
import { makeActor } from '#tests/kit/make-actor.ts'
import { readProfile, updateProfileSettings } from './shop-profile.ts'

test.each(['0532 111 22 33', '+90 (212) 111-22-33', '444 1 234', ''])(
  'a shop’s phone %j is kept as it was typed',
  (phone) => {
    const actor = makeActor()
    updateProfileSettings(actor, { phone })
    expect(readProfile(actor).profile.phone ?? '').toBe(phone)
  },
)

test.each(['beni ara', '12', '0532 111 22 33 <b>', '1'.repeat(16)])(
  '%j is no phone number, and nothing sent with it is saved',
  (phone) => {
    const actor = makeActor()
    expect(() => updateProfileSettings(actor, { phone, bio: 'Yeni' })).toThrow('Telefon numarasını')
    expect(readProfile(actor).profile).toMatchObject({ phone: null, bio: '' })
  },
)
