/*
 * Runs `keepUpSelection` through a table of cases. Each row states only how it differs from a
 * common start: a photo, Instagram selected, no default picked yet, and Instagram, X, TikTok and
 * Facebook connected with no status set.
 */
import { expect, test } from 'vitest'
import { keepUpSelection } from './selection.ts'

/**
 * Both types are read off the function's parameters, so the table follows when its signature
 * changes.
 */
type Selection = Parameters<typeof keepUpSelection>[0]
type Circumstances = Parameters<typeof keepUpSelection>[1]

/**
 * A row holds its title, the changed selection, the changed circumstances and the expected fields.
 * Many titles continue the one above, so a row that is moved may lose its sense. With ['linkedin',
 * 'x'] connected, Instagram is dropped and X is picked: the order of the offered channels decides,
 * not that of the accounts. With TikTok selected for a photo and Instagram "yakinda", TikTok is
 * dropped, Instagram is passed over as not open, and X is picked.
 */
const CASES: [string, Partial<Selection>, Partial<Circumstances>, Partial<Selection>][] = [
  ['a photo cannot go to video platforms', { platforms: ['tiktok', 'x'] }, {}, { platforms: ['x'] }],
  ['a video can', { platforms: ['tiktok', 'x'] }, { mediaKind: 'video' }, { platforms: ['tiktok', 'x'] }],
  [
    'without Instagram the first connected one is picked',
    {},
    { connected: ['linkedin', 'x'] },
    { platforms: ['x'] },
  ],
  [
    'also when it is none of the main ones',
    {},
    { connected: ['pinterest', 'telegram'], expired: ['pinterest'] },
    { platforms: ['telegram'] },
  ],
  [
    'which may be a Facebook page',
    {},
    { connected: ['telegram', 'facebook'] },
    { platforms: [], includeFacebook: true, defaultPlatformPicked: true },
  ],
  [
    'but not beside a Facebook page that was chosen',
    { platforms: [], includeFacebook: true },
    { connected: ['telegram', 'facebook'] },
    { platforms: [], includeFacebook: true },
  ],
  [
    'nor again after the page was taken off',
    { platforms: [], defaultPlatformPicked: true },
    { connected: ['facebook'] },
    { includeFacebook: false },
  ],
  ['but only once', { platforms: ['tiktok'], defaultPlatformPicked: true }, {}, { platforms: [] }],
  [
    'and not after the person has taken all off',
    { platforms: [], defaultPlatformPicked: true },
    {},
    { platforms: [] },
  ],
  ['it waits for one that is open', { platforms: [] }, { connected: ['x'] }, { platforms: ['x'] }],
  [
    'and is not used up before',
    {},
    { connected: ['telegram'], statuses: { telegram: 'yakinda' } },
    { platforms: [], defaultPlatformPicked: false },
  ],
  ['"coming soon" stays chosen', {}, { statuses: { instagram: 'yakinda' } }, { platforms: ['instagram'] }],
  [
    'but is not picked',
    { platforms: ['tiktok'] },
    { statuses: { instagram: 'yakinda' } },
    { platforms: ['x'] },
  ],
  [
    'a hidden Facebook is dropped',
    { includeFacebook: true },
    { statuses: { facebook: 'gizli' } },
    { includeFacebook: false },
  ],
  ['what was just connected is added', {}, { returned: 'x' }, { platforms: ['instagram', 'x'] }],
  [
    'also before the staff’s word that it is open',
    {},
    { connected: ['instagram', 'threads'], returned: 'threads', statuses: { threads: 'yakinda' } },
    { platforms: ['instagram', 'threads'] },
  ],
  ['Facebook as its flag', {}, { returned: 'facebook' }, { platforms: ['instagram'], includeFacebook: true }],
]

test.for(CASES)('%s', ([, selection, circumstances, expected]) => {
  const kept = keepUpSelection(
    { platforms: ['instagram'], includeFacebook: false, defaultPlatformPicked: false, ...selection },
    {
      mediaKind: 'image',
      connected: ['instagram', 'x', 'tiktok', 'facebook'],
      expired: [],
      statuses: {},
      ...circumstances,
    },
  )
  // Fields that a row does not name go unchecked, but a named list must match in length and order.
  expect(kept).toMatchObject(expected)
})
