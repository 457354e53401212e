/*
 * Checks number formatting and its reverse, the reading of typed numbers. Each formatting row runs
 * one value through both languages, so swapped marks or a misplaced percent sign show up side by
 * side.
 */
import { expect, test } from 'vitest'
import type { Locale } from '#core/config/locale.ts'
import {
  formatBytes,
  formatChange,
  formatCount,
  formatDecimal,
  formatMoney,
  formatPercent,
  readNumber,
} from './numbers.ts'

// 1.1 * 100 is slightly more than 110 in floating point, yet gets no decimals because kuruş are
// rounded first. 1,048,575 bytes is one short of a megabyte, so it stays in KB and rounds to 1024.
test.each<[string, string, (locale: Locale) => string]>([
  ['1.840', '1,840', (locale) => formatCount(1840, locale)],
  ['+38', '+38', (locale) => formatChange(38, locale)],
  ['%4,0', '4.0%', (locale) => formatPercent(4, locale, 1)],
  ['-%12', '-12%', (locale) => formatPercent(-12, locale)],
  ['1.250 TL', '1,250 TL', (locale) => formatMoney(1250, locale)],
  ['-1.234.567', '-1,234,567', (locale) => formatCount(-1_234_567, locale)],
  ['999', '999', (locale) => formatCount(999.4, locale)],
  // In the machine it is a little less.
  ['4,4', '4.4', (locale) => formatDecimal(4.35, locale)],
  ['12,50 TL', '12.50 TL', (locale) => formatMoney(12.5, locale)],
  ['110 TL', '110 TL', (locale) => formatMoney(1.1 * 100, locale)],
  ['1 KB', '1 KB', (locale) => formatBytes(300, locale)],
  ['1024 KB', '1024 KB', (locale) => formatBytes(1_048_575, locale)],
  ['1,0 MB', '1.0 MB', (locale) => formatBytes(1_048_576, locale)],
])('%s, in English %s', (turkish, english, format) => {
  expect([format('tr'), format('en')]).toEqual([turkish, english])
})

// In "1,2,3" no comma stands before three digits and only the first becomes a point, which leaves
// "1.2,3", not a number.
test.each([
  ['1.250,50', 1250.5],
  ['1,250.50', 1250.5],
  ['1.250', 1250],
  ['1.250.000 TRY', 1_250_000],
  ['12,5 TL', 12.5],
  ['450 lira', 450],
  ['1.250 LİRA', 1250],
  ['₺ 99.90', 99.9],
  ['%20', 20],
  ['-5', -5],
  ['', undefined],
  ['TL', undefined],
  ['1,2,3', undefined],
  ['1e3', undefined],
  ['on iki', undefined],
])('typed “%s” is %s', (typed, number) => {
  expect(readNumber(typed)).toBe(number)
})
