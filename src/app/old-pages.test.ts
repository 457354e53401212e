/*
 * Checks that two pages opened on the same record do not undo each other's changes. Real mutations
 * run against mocked operations, which call the service directly for the current `shop`, and the
 * stored record is then read from the service. Each screen is described by a first record and two
 * changes to different fields, and both orders of saving are tried. The last test covers values
 * that the service decides by itself, whatever the page showed.
 */
import type { MutationOptions } from '@tanstack/react-query'
import { expect, test, vi } from 'vitest'
import { onboardingMutation } from '#accounts/onboarding/queries.ts'
import { businessDetailsMutation } from '#accounts/profile/queries.ts'
import { shareCreditMutation } from '#accounts/settings/queries.ts'
import { notifyKindMutation } from '#connections/notify/settings-queries.ts'
import { saveProfileMutation } from '#core/session/queries.ts'
import { readAccount } from '#service/accounts/account.ts'
import { accountHomeOf, saveProfile } from '#service/accounts/profile.ts'
import { onboardingAnswersOf } from '#service/assistant/advice.ts'
import { readBioSettings, updateBioSettings } from '#service/bio/bio-settings.ts'
import { readOnboarding, saveOnboarding } from '#service/business/onboarding.ts'
import { readShareCredit, saveShareCredit } from '#service/business/share-credit.ts'
import { readProfile, updateProfileSettings } from '#service/business/shop-profile.ts'
import { readSwitches, savePrefs } from '#service/notifications/switches.ts'
import { saveBioMutation } from '#site/bio/queries.ts'
import { carryOut, type Sent } from '#tests/kit/carry-out.ts'
import { makeActor } from '#tests/kit/make-actor.ts'
import { TINY_JPEG } from '#tests/kit/make-post.ts'

/**
 * The mocks and the readers below look this up at each call, so the last test can put another shop
 * in its place.
 */
let shop = makeActor()

// A mocked module has only what its factory returns. An operation that a mutation comes to need
// has to be added here.
vi.mock('#core/session/operations.ts', () => ({
  getAccountHome: () => accountHomeOf(shop),
  saveProfile: async ({ data }: Sent<typeof saveProfile>) => saveProfile(shop, data),
}))
vi.mock('#business/operations.ts', () => ({
  getProfile: async () => readProfile(shop),
  updateProfileSettings: async ({ data }: Sent<typeof updateProfileSettings>) =>
    updateProfileSettings(shop, data),
}))
vi.mock('#site/bio/operations.ts', () => ({
  getBioSettings: async () => readBioSettings(shop.workspaceId),
  saveBioSettings: async ({ data }: Sent<typeof updateBioSettings>) => updateBioSettings(shop, data),
}))
vi.mock('#accounts/settings/operations.ts', () => ({
  getShareCredit: async () => readShareCredit(shop.workspaceId),
  saveShareCredit: async ({ data }: Sent<typeof saveShareCredit>) => saveShareCredit(shop, data),
}))
vi.mock('#planning/chat/operations.ts', () => ({
  getOnboardingAnswers: async () => onboardingAnswersOf(shop.workspaceId),
}))
vi.mock('#accounts/onboarding/operations.ts', () => ({
  saveOnboardingProfile: async ({ data }: Sent<typeof saveOnboarding>) => saveOnboarding(shop, data),
}))
vi.mock('#connections/notify/operations.ts', () => ({
  getNotifyPreferences: async () => readSwitches(shop.userId),
  saveNotifyPreferences: async ({ data }: Sent<typeof savePrefs>) => savePrefs(shop.userId, data),
}))

/** Two pages show the first record, and each has changed what it sends: a form holds nothing else. */
function twoPages<Answer, Record extends object>(
  change: () => MutationOptions<Answer, Error, Record>,
  [shown, one, other]: NoInfer<Record>[],
  stored: () => unknown,
) {
  // Both orders run on the same shop, one after the other. Sending `shown` first puts the fields
  // back, or the second round would find the changes of the first already stored and prove
  // nothing.
  return async (isOneFirst: boolean) => {
    for (const request of isOneFirst ? [shown, one, other] : [shown, other, one]) {
      await carryOut(change(), request!)
    }
    // The changes touch different fields, so the merged record is the same in either order. For
    // the bio page it is the slug 'lodos', `enabled` false and the new number. Further fields of
    // the stored record are ignored.
    expect(stored()).toMatchObject({ ...shown, ...one, ...other })
  }
}

/**
 * In each list the first record holds all the fields that the two changes after it touch;
 * otherwise a round would not start from a known state.
 */
const SCREENS = {
  'the bio page': twoPages(
    saveBioMutation,
    [{ slug: 'lodos', enabled: true, whatsapp: '' }, { enabled: false }, { whatsapp: '0532 111 22 33' }],
    () => readBioSettings(shop.workspaceId),
  ),
  'the profile': twoPages(
    businessDetailsMutation,
    [{ businessName: 'Lodos', bio: 'Ekmek', phone: '' }, { phone: '0532 111 22 33' }, { bio: '' }],
    () => readProfile(shop).profile,
  ),
  'the account': twoPages(
    saveProfileMutation,
    [{ fullName: 'Elif Kaya', avatarData: '' }, { avatarData: TINY_JPEG }, { fullName: 'Elif Su Kaya' }],
    () => readAccount(shop.userId),
  ),
  'the setup': twoPages(
    onboardingMutation,
    [{ city: 'Urla', category: 'butik', tone: 'esnaf' }, { category: 'hizmet' }, { city: 'Moda' }],
    () => readOnboarding(shop.workspaceId),
  ),
  'the notifications': twoPages(
    notifyKindMutation,
    [{ new_order: true, quiet_hours: true }, { new_order: false }, { quiet_hours: false }],
    () => readSwitches(shop.userId).prefs,
  ),
}

test.each(Object.entries(SCREENS))('%s keeps what two pages have changed', async (_, save) => {
  // One order is not enough. If the second page of the bio screen also sent its old `enabled:
  // true`, the loss would show only when it saves last.
  for (const isOneFirst of [true, false]) await save(isOneFirst)
})

// Needs a shop without a bio page or settings, so it makes its own instead of using the one the
// screens have filled.
test('a page that gets its name is public, and a credit line that was switched off elsewhere stays off', async () => {
  shop = makeActor()
  // Sends the slug alone; that the page is public afterwards is the service's doing.
  await carryOut(saveBioMutation(), { slug: 'poyraz' })
  expect(readBioSettings(shop.workspaceId).enabled).toBe(true)

  // The page still shows `enabled: true`, but only instagram was pressed. Both are expected to be
  // false afterwards, so the value sent for a switch that nobody pressed must not reach the
  // record.
  await carryOut(shareCreditMutation(), { enabled: true, instagram: true, pressed: 'instagram' })
  expect(readShareCredit(shop.workspaceId)).toEqual({ enabled: false, instagram: false })
})
