import { expect, test } from 'vitest'
import { NO_ANSWERS, type OnboardingProfile, profileOf } from '#accounts/onboarding/onboarding.ts'
import { readAccount } from '#service/accounts/account.ts'
import { makeActor, makeMember } from '#tests/kit/make-actor.ts'
import { saveOnboarding } from './onboarding.ts'
import { readShopSettings } from './shop-profile.ts'

const answers = (typed: Partial<OnboardingProfile> = {}) => profileOf({ ...NO_ANSWERS, ...typed })

test('the answers become the shop’s sector and tone, and empty fields replace nothing', () => {
  const shop = makeActor()
  saveOnboarding(shop, answers())
  expect(readAccount(shop.userId).businessName).toBe('İşletmem')

  saveOnboarding(shop, answers({ businessName: ' Lodos ', city: 'Urla ' }))
  saveOnboarding(shop, answers({ businessName: ' ', city: ' ', category: 'firin_kafe', tone: 'samimi' }))
  expect(readAccount(shop.userId)).toMatchObject({ businessName: 'Lodos', location: 'Urla' })
  expect(readShopSettings(shop.workspaceId)).toMatchObject({ sector: 'food', tone: 'eglenceli' })
  expect(() => saveOnboarding(makeMember(shop), answers())).toThrow('yalnızca işletme sahibi')
})
