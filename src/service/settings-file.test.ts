import { writeFileSync } from 'node:fs'
import { expect, test, vi } from 'vitest'
import { readErrorLog } from './errors/error-log.ts'
import { requireSwitchedOn, SETTINGS_FILE } from './settings-file.ts'

test('a switch follows the file without a restart, and a broken file turns nothing on and is told to the staff', () => {
  vi.spyOn(console, 'error').mockImplementation(() => {})
  const useFeature = () => requireSwitchedOn('feature_reel_script')
  expect(useFeature).not.toThrow()

  writeFileSync(SETTINGS_FILE, '{ "feature_reel_script": false }')
  expect(useFeature).toThrow('şu anda kapalı')
  writeFileSync(SETTINGS_FILE, '{ "feature_reel_script": false,')
  expect(useFeature).toThrow('Site ayarları okunamadı.')
  expect(readErrorLog().rows).toMatchObject([
    { message: expect.stringMatching('settings.json cannot be read') },
  ])
})
