/*
 * Writes real content to the settings file and checks what the switches and the fault message make
 * of it. Since the file is read again at each call, a write is enough to change the next answer.
 * The content of one case stays until the next one overwrites it.
 */
import { writeFileSync } from 'node:fs'
import { expect, test, vi } from 'vitest'
import { readErrorLog } from './errors/error-log.ts'
import { isSwitchedOff, requireSwitchedOn, SETTINGS_FILE, settingsFault } from './settings-file.ts'

test('a switch follows the file without a restart, and a broken file turns nothing on and is told to the staff', () => {
  vi.spyOn(console, 'error').mockImplementation(() => {})
  const useFeature = () => requireSwitchedOn('feature_reel_script')
  // No settings file has been written yet, which counts as no settings and leaves the default.
  expect(useFeature).not.toThrow()

  writeFileSync(SETTINGS_FILE, '{ "feature_reel_script": false }')
  expect(useFeature).toThrow('şu anda kapalı')
  expect(isSwitchedOff('feature_reel_script')).toBe(true)
  writeFileSync(SETTINGS_FILE, '{ "feature_reel_script": false,')
  expect(useFeature).toThrow('Site ayarları okunamadı.')
  expect(isSwitchedOff('feature_reel_script'), 'for what is only shown').toBe(false)
  // The broken file was read twice, yet the list has to match in length: one row is expected.
  expect(readErrorLog().rows).toMatchObject([
    { message: expect.stringMatching('settings.json cannot be read') },
  ])
})

// In the first case "weather" and "adRules" pass by name alone, for the type is checked just for
// switches that are true or false.
test.each([
  [
    '{ "feature_reel_script": false, "adRules": { "slots": 1 }, "weather": {}, "supportWidget": true }',
    /^nothing$/,
  ],
  ['{ "feature_reel_scrip": false }', /anlaşılmayan ayar: feature_reel_scrip$/],
  ['{ "maintenanceEnabled": "false", "feature_dead_stock": 0 }', /: maintenanceEnabled, feature_dead_stock$/],
  ['{ "maintenanceEnabled": false', /okunamıyor/],
])('the start and the report say of %s what it gets wrong', (content, fault) => {
  vi.spyOn(console, 'error').mockImplementation(() => {})
  writeFileSync(SETTINGS_FILE, content)
  expect(settingsFault()?.tr ?? 'nothing').toMatch(fault)
})
