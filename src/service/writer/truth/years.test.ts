/*
 * Checks which mentions of a year pass in a caption for a product whose records name no year.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { textsFrom } from './written.ts'

// Makes 2026 this year and 2027 the next, so a farewell to 2025 is refused.
beforeEach(() => void vi.setSystemTime('2026-12-30T12:00:00+03:00'))
afterEach(() => void vi.useRealTimers())

test.each([
  ['2027’ye merhaba!', true],
  ['Hoş geldin 2027!', true],
  ['2026’ya tatlı bir veda', true],
  ['2027 hepimize sağlık getirsin', true],
  ['2027’ye yeni koleksiyonumuzla merhaba', true],
  ['2027 model kask', false],
  ['2026’nın hasadı kapınıza gelsin', false],
  ['2026’dan beri', false],
  ['2027’ye kadar', false],
  ['2025’e veda', false],
  ['2027 TL', false],
])('“%s” may be said of any product: %s', (text, isFit) => {
  expect(textsFrom('Kask').text.safeParse(text).success).toBe(isFit)
})
