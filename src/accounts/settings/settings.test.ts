/*
 * Checks the settings screen's plain logic without rendering it: the search over its rows, the
 * filling of the form, the merging of pinned tags and the list of connected accounts. Most cases
 * are table rows that hold an input beside its expected result. The form cases share one stored
 * profile and one shared profile, and each lays only its own differences over them.
 */
import { expect, test } from 'vitest'
import type { ProfileRead } from '#business/business-profile.ts'
import type { PlatformConnection } from '#core/session/account.ts'
import type { SharedBusinessProfile } from './business/shared-profile.ts'
import { connectionExpiryText, mergeConnectedAccounts } from './connections/connected-accounts.ts'
import { shownGroups } from './rows.ts'
import { type FormSources, pinnedAfter, settingsFormOf } from './settings-form.ts'

test.each([
  [' WhatsApp ', ['whatsapp']],
  ['caption', ['voice']],
  ['çerez', ['privacy']],
  ['KVKK', ['privacy']],
  ['rehber', ['tour', 'privacy']],
  ['şablon', ['templates', 'video', 'score', 'planner', 'review']],
  ['GORUNUM', ['theme']],
  ['karanlik mod', ['theme']],
  ['tekrarlayan', ['planner']],
  ['böyle bir ayar yok', []],
])('a search for "%s" finds %j', (search, popups) => {
  // Only the planner row gets a label, so the search for "tekrarlayan" shows that labels are
  // searched too, while the other hits come from the rows' own words.
  const labelOf = (row: object) => ('popup' in row && row.popup === 'planner' ? 'Tekrarlayan plan' : '')
  const groups = shownGroups(search, { aivideo: false, merchant: false }, labelOf)
  const rows = groups.flatMap((group) => group.rows)
  // The order counts as well as the content. A found row without a popup would put false in the
  // list and fail the case.
  expect(rows.map((row) => 'popup' in row && row.popup)).toEqual(popups)
})

/**
 * Two tags under a limit of three give three places: "#a" loses its sign, "b" stays, and tag2 is
 * empty. The phone is null so that a shared value has a gap to fill.
 */
const READ = {
  profile: { businessName: 'Taş Fırın', phone: null, pinnedHashtags: ['#a', 'b'], selectedTemplateLayout: 4 },
  entitlement: { teamRole: 'owner', pinnedHashtagLimit: 3 },
} as ProfileRead
const SHARED = {
  durum: 'var',
  profil: { name: 'Lodran Fırını', phone: '0216', address: '' },
} as SharedBusinessProfile
/**
 * With the role of a member the shared phone must not reach the form, so the null phone becomes an
 * empty text.
 */
const AS_MEMBER = { ...READ, entitlement: { ...READ.entitlement, teamRole: 'member' } }

test.each<[string, Partial<FormSources>, object]>([
  ['the profile', {}, { phone: '', tag0: 'a', tag1: 'b', tag2: '', look: { layoutId: 4 } }],
  ['the device’s layout first', { choices: { layoutId: 0 } }, { look: { layoutId: 1 } }],
  [
    'shared values only where none is stored',
    { shared: SHARED },
    { businessName: 'Taş Fırın', phone: '0216' },
  ],
  [
    'the shared name where it is seen',
    { shared: SHARED, isBusinessShown: true },
    { businessName: 'Lodran Fırını' },
  ],
  ['nothing that a member may not save', { shared: SHARED, read: AS_MEMBER }, { phone: '' }],
])('the form holds %s', (_, sources, form) => {
  expect(settingsFormOf({ read: READ, choices: {}, ...sources })).toMatchObject(form)
})

// Every case starts from ekmek and kahve on screen. In the second, kahve has moved to the first
// place meanwhile: simit was typed over it, so kahve is cleared there and simit lands in its own
// second place.
test.each([
  ['a free place', { tag2: 'simit' }, ['kahve', '', ''], ['kahve', '', 'simit']],
  ['the place of one that has moved up', { tag1: 'simit' }, ['kahve', '', ''], ['', 'simit', '']],
  ['each other’s places', { tag0: 'kahve', tag1: 'ekmek' }, ['ekmek', 'kahve', ''], ['kahve', 'ekmek', '']],
  ['the list already', { tag2: 'simit ' }, ['ekmek', 'kahve', 'simit'], ['ekmek', 'kahve', 'simit']],
])('pinned tags typed into %s leave what another device has stored', (_, typed, stored, after) => {
  expect(pinnedAfter(typed, ['ekmek', 'kahve', ''], stored)).toEqual(after)
})

test('the product’s accounts stand before Sonvel’s, each with its true state', () => {
  // The tiktok account has no oauth and must be missing from the result. The x token ran out on 1
  // March, a month before the moment given below.
  const connections = [
    { platform: 'x', oauth: true, handle: 'shop', tokenExpiresAt: '2026-03-01T12:00:00Z' },
    { platform: 'tiktok', oauth: false, handle: 'note' },
    { platform: 'linkedin', oauth: true, handle: 'shop', needsReconnect: true },
  ] as PlatformConnection[]
  // A page's key holds its place in this list, so A, given second, is number 1 and yet comes out
  // first.
  const pages = ['B', 'A'].map((accountName) => ({ platform: 'facebook', accountName, status: 'active' }))
  const entries = mergeConnectedAccounts(connections, pages, Date.parse('2026-04-01'))
  expect(entries.map(({ key, status }) => `${key} ${status}`)).toEqual([
    'pelora:linkedin error',
    'pelora:x expired',
    'ads:facebook:1 active',
    'ads:facebook:0 active',
  ])
  expect(entries.slice(0, 2).map(({ expiresAt }) => connectionExpiryText(expiresAt, 'en'))).toEqual([
    '',
    'Expires: 01/03/2026',
  ])
})
