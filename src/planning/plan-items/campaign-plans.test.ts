/*
 * Checks the suggested start of a plan against real calendar dates, with the same 365-day window
 * from tomorrow that the card uses.
 */
import { expect, test } from 'vitest'
import { addDays } from '#locale/dates.ts'
import { upcomingSpecialDays } from '#planning/special-days/special-day.ts'
import { CAMPAIGN_PLAN_TEMPLATES, usualStart } from './campaign-plans.ts'

// In the second row the start for the holiday, 2027-03-04, has passed, so the plan begins
// tomorrow. In the third the holiday is today and the next one counts.
test.each([
  ['bayram', '2027-01-05', '2027-03-04'],
  ['bayram', '2027-03-07', '2027-03-08'],
  ['bayram', '2027-03-09', '2027-05-11'],
  ['efsane-cuma', '2027-11-22', '2027-11-22'],
  ['efsane-cuma', '2027-12-30', '2028-11-20'],
  ['indirim-haftasi', '2027-12-31', '2028-01-01'],
])('the plan "%s", opened on %s, begins on %s', (key, today, start) => {
  const plan = CAMPAIGN_PLAN_TEMPLATES.find((known) => known.key === key)!
  expect(usualStart(plan, today, upcomingSpecialDays(addDays(today, 1), 365))).toBe(start)
})
