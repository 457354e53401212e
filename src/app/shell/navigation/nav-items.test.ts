/*
 * Checks which navigation name a path gets on each desk and whether it counts as lying under
 * "More".
 */
import { expect, test } from 'vitest'
import { currentNavItem, isMoreTabActive } from './nav-items.ts'

// `/bugun/onay` belongs to "Bugün" but `/bugunler` does not, so a shared beginning is not enough.
// `/calendar` keeps its name on both desks yet is under "More" only for `tarvik`.
test.each([
  ['/', 'pelora', 'Bugün', false],
  ['/bugun/onay', 'pelora', 'Bugün', false],
  ['/bugunler', 'pelora', undefined, false],
  ['/posts/7', 'pelora', 'Gönderiler', true],
  ['/posts/7', 'tarvik', 'Gönderiler', true],
  ['/topluluk', 'tarvik', 'Esnaf Topluluğu', true],
  ['/calendar', 'pelora', 'Takvim', false],
  ['/calendar', 'tarvik', 'Takvim', true],
  ['/en/tools/qr-code', 'pelora', 'Esnaf araçları', true],
  ['/analiz', 'pelora', 'Analiz', true],
  ['/kurulum', 'pelora', 'Kurulum rehberi', true],
  ['/otoyanit', 'tarvik', 'Otomatik yanıtlar', true],
] as const)('%s on %s is called %s, under More: %s', (path, desk, name, isMore) => {
  expect(currentNavItem(path, desk)?.tr).toBe(name)
  expect(isMoreTabActive(path, desk)).toBe(isMore)
})
