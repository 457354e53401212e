/*
 * Checks the special days against known dates, the edges of the window, and unusable staff
 * entries. The cases run through the public functions of `special-day.ts`, so they cover the
 * tables and the Islamic calendar as well. The last one replaces `Intl` and loads the modules
 * afresh.
 */
import { afterEach, expect, test, vi } from 'vitest'
import { parseAdminSpecialDays, specialDaysOfYear, upcomingSpecialDays } from './special-day.ts'

/**
 * Returns a list because one occasion can fall twice in a year, as Ramadan does in 2030.
 */
const datesOf = (key: string, year: number) =>
  specialDaysOfYear(year).flatMap((day) => (day.key === key ? day.date : []))

afterEach(() => {
  // Puts the real `Intl` back, even when the test that replaced it fails.
  vi.unstubAllGlobals()
})

test.for([
  ['anneler', 2027, ['2027-05-09']],
  ['babalar', 2025, ['2025-06-15']],
  ['okul', 2025, ['2025-09-08']],
  ['efsane-cuma', 2024, ['2024-11-29']],
  ['ramazan', 2027, ['2027-02-08']],
  ['ramazan-arife', 2027, ['2027-03-08']],
  ['kurban-bayrami', 2027, ['2027-05-16']],
  ['ramazan', 2030, ['2030-01-05', '2030-12-26']],
  ['kurban-arife', 2006, ['2006-01-09', '2006-12-30']],
] as const)('%s in %i', ([key, year, dates]) => {
  expect(datesOf(key, year)).toEqual(dates)
})

test('the window holds both its ends, crosses the year, and orders one date by key', () => {
  const keys = (today: string, days: number) => upcomingSpecialDays(today, days).map(({ key }) => key)
  // Twelve days after 20 December is 1 January, so the last day counts; with eleven the window
  // ends on 31 December.
  expect(keys('2026-12-20', 12)).toEqual(['yilbasi-gecesi', 'yilbasi'])
  expect(keys('2026-12-20', 11)).toEqual(['yilbasi-gecesi'])
  // With zero days the window is today alone, and in 2023 both occasions fell on 24 November.
  expect(keys('2023-11-24', 0)).toEqual(['efsane-cuma', 'ogretmenler'])
})

test('of the staff’s days, those that exist and are meant for the shop are listed', () => {
  const entry = (id: unknown, date: string, more = {}) => ({ id, date, title: 'Gün', text: 'Metin', ...more })
  // `no-such-day` has the right shape and passes the parser; it drops out later, when the date is
  // checked. `said-yearly` holds a string, not `true`, so it keeps its year 2019.
  const items = parseAdminSpecialDays({
    items: [
      entry('yearly', '2019-05-03', { yearly: true }),
      entry('bakers', '2027-06-01', { sector: 'FIRIN' }),
      entry('florists', '2027-06-01', { sector: 'çiçek' }),
      entry('said-yearly', '2019-05-04', { yearly: 'true' }),
      entry('no-such-day', '2027-12-32'),
      entry('leap', '2024-02-29', { yearly: true }),
      entry('short', '2027-6-1'),
      entry(7, '2027-06-01'),
      entry('untitled', '2027-06-01', { title: null }),
      null,
    ],
  })
  const listed = upcomingSpecialDays('2027-01-01', 365, items, 'ekmek, fırın').filter(({ key }) =>
    key.startsWith('admin-'),
  )

  expect(listed.map(({ key, date }) => `${key} ${date}`)).toEqual([
    'admin-yearly 2027-05-03',
    'admin-bakers 2027-06-01',
  ])
  expect(parseAdminSpecialDays('<html>')).toEqual([])
})

test('an engine that falls back to another calendar has no religious days', async () => {
  const { DateTimeFormat } = Intl
  // Ignores the requested locale, so the calendar it reports is not the one asked for and
  // `formatterOn` rejects it.
  class Gregorian extends DateTimeFormat {
    constructor(_locale: string, options: Intl.DateTimeFormatOptions) {
      super('en', options)
    }
  }
  // Inherits the rest of `Intl` and overrides only the formatter.
  vi.stubGlobal('Intl', Object.create(Intl, { DateTimeFormat: { value: Gregorian } }))
  // `hijri.ts` keeps its formatter and scanned years at module level, so without a reset the
  // earlier tests' values would be used.
  vi.resetModules()
  const days = (await import('./special-day.ts')).specialDaysOfYear(2027)

  // Twelve fixed days and four weekday rules.
  expect(days).toHaveLength(16)
  expect(days.filter(({ kind }) => kind === 'religious')).toEqual([])
})
