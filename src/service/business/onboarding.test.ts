/*
 * Follows one shop through repeated onboarding saves, to see what fills in, what survives a
 * skipped question and who may save.
 */
import { expect, test } from 'vitest'
import { type OnboardingProfile, profileOf } from '#accounts/onboarding/onboarding.ts'
import { readAccount } from '#service/accounts/account.ts'
import { onboardingAnswersOf } from '#service/assistant/advice.ts'
import { listPosts } from '#service/posts/posts.ts'
import { setupProgressOf } from '#service/today/progress.ts'
import { makeActor, makeMember } from '#tests/kit/make-actor.ts'
import { saveOnboarding } from './onboarding.ts'

/**
 * Blank text fields unless a test types something, as when questions are passed over.
 */
const answers = (typed: Partial<OnboardingProfile> = {}) =>
  profileOf({ businessName: '', city: '', xmlFeedUrl: '', ...typed })

test('name, city and what is sold tick the first step, and a question passed over replaces nothing', () => {
  const shop = makeActor()
  const isTicked = () => setupProgressOf(shop.workspaceId, listPosts(shop.workspaceId)).businessName

  saveOnboarding(shop, answers())
  // A shop without a name gets the default one.
  expect(readAccount(shop.userId).businessName).toBe('İşletmem')
  expect(onboardingAnswersOf(shop.workspaceId).answers.sector).toBe('')
  saveOnboarding(shop, answers({ businessName: ' Lodos ', city: 'urla’nın içi ' }))
  // Name and city are in, but what is sold is still missing.
  expect(isTicked()).toBe(false)

  saveOnboarding(shop, answers({ category: 'firin_kafe', tone: 'samimi', storeType: 'xml' }))
  // Sends no name and a blank city, and neither may replace Lodos or Urla’nın İçi.
  saveOnboarding(shop, answers({ city: ' ' }))
  expect(isTicked()).toBe(true)
  expect(readAccount(shop.userId)).toMatchObject({ businessName: 'Lodos', location: 'Urla’nın İçi' })
  expect(onboardingAnswersOf(shop.workspaceId).answers).toMatchObject({
    sector: 'food',
    tone: 'samimi',
    storeType: 'xml',
  })
  // A member is refused even with empty answers.
  expect(() => saveOnboarding(makeMember(shop), answers())).toThrow('yalnızca işletme sahibi')
})
