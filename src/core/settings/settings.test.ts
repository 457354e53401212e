/*
 * Feeds malformed and borderline input to the normalising functions and checks what comes out.
 * Settings fall back field by field, whereas announcements that say nothing are dropped whole.
 */
import { expect, test } from 'vitest'
import { normalizeAnnouncements } from './announcements.ts'
import { defaultAppSettings, isFeatureEnabled } from './app-settings.ts'
import { normalizeAppSettings } from './normalize.ts'

// The last record has an unknown name, a text where a boolean belongs and a number where a text
// belongs; each is passed over by itself.
test.each([null, 7, 'on', [], { unknown: true, feature_cross_sell: 'false', announcement: 5 }])(
  'what says nothing valid gives the defaults: %j',
  (sent) => expect(normalizeAppSettings(sent)).toEqual(defaultAppSettings()),
)

// Rounding comes before the range check of 5 to 1440: 4.4 becomes 4 and falls out, 4.5 becomes 5
// and stays, 1440.5 becomes 1441 and falls out. An array is refused although `Number([45])` would
// be 45.
test.each([
  ['45', 45],
  [4.4, 30],
  [4.5, 5],
  [1440, 1440],
  [1440.5, 30],
  [-10, 30],
  ['', 30],
  [[45], 30],
])('a grace of %j is %i minutes', (sent, minutes) => {
  expect(normalizeAppSettings({ adGraceMinutes: sent }).adGraceMinutes).toBe(minutes)
})

// Only the angle brackets go, so the letters of a tag remain. The prompt keeps its line breaks,
// unlike the announcement. Of the ad rules, '9' is capped at 3, -2 is raised to 0 and a blank text
// counts as not given.
test.each([
  [{ announcement: ' Yeni\n <b>şablon</b> ' }, { announcement: 'Yeni bşablon/b', announcementEnabled: true }],
  [{ announcement: 'a'.repeat(200) }, { announcement: 'a'.repeat(180) }],
  [{ announcement: '   ' }, { announcement: '', announcementEnabled: false }],
  [{ announcement: 'GÜNCELLENMİŞ DUYURU METNİ' }, { announcement: '', announcementEnabled: false }],
  [{ maintenanceEnabled: true }, { maintenanceMessage: 'Kısa bir bakım var. Biraz sonra yeniden dene.' }],
  [{ copyPrompt: ' Kısa\n  <yaz>\0 ' }, { copyPrompt: 'Kısa\n  yaz' }],
  [{ adRules: { slots: '9', everyPages: -2, everyMinutes: ' ' } }, { adRules: { slots: 3, everyPages: 0 } }],
  [{ adRules: { slots: 'many' } }, { adRules: undefined }],
])('texts and rules are cleaned: %j', (sent, cleaned) => {
  // The band is switched on in each case, so a false in the result comes from the emptied text.
  expect(normalizeAppSettings({ announcementEnabled: true, ...sent })).toMatchObject(cleaned)
})

test('a tool is on until it is turned off; sending by itself needs a yes', () => {
  // The text 'true' is no boolean, so sending by itself keeps its default of off.
  const settings = normalizeAppSettings({ feature_reel_script: false, feature_price_dm_autosend: 'true' })
  expect(isFeatureEnabled(settings, 'feature_reel_script')).toBe(false)
  expect(isFeatureEnabled(settings, 'feature_cross_sell')).toBe(true)
  expect(isFeatureEnabled(settings, 'feature_price_dm_autosend')).toBe(false)
  expect(isFeatureEnabled(undefined, 'feature_price_dm_autosend')).toBe(true)
})

test('announcements that say nothing are dropped, and the first ten of the others stay', () => {
  // In turn: no record, no letter or digit, only invisible characters, the form's placeholder, and
  // no text at all.
  const empty = [null, { text: '…!? 🎉' }, { text: '\u200B\u00AD' }, { text: 'Duyuru metni...' }, { text: 3 }]
  const many = Array.from({ length: 12 }, (_, n) => ({ text: `Du\u200Byuru ${n}`, source: 'other' }))
  const items = normalizeAnnouncements([...empty, { id: 'x', text: 'Bakım', source: 'maintenance' }, ...many])
  expect(items).toHaveLength(10)
  // `b1` shows that places are counted after the five empty entries are gone. The unknown source
  // 'other' becomes 'shared'.
  expect(items.slice(0, 2)).toEqual([
    { id: 'x', text: 'Bakım', source: 'maintenance' },
    { id: 'b1', text: 'Duyuru 0', source: 'shared' },
  ])
})
