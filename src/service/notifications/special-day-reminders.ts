/*
 * Tells people three days ahead that a special day is coming, with a link to a post for it. Each
 * run of the daily job turns the time it was due and the present into a range of dates, then goes
 * through the people who have push on. For each who wants this kind, the special days inside the
 * range become notices.
 */
import { daysBetween, addDays, turkeyDay, turkeyHour, wallToInstant } from '#locale/dates.ts'
import { createLinkForDay } from '#planning/day-link.ts'
import { readAccount } from '#service/accounts/account.ts'
import { noteWork } from '#service/current-work.ts'
import { forEachAlone } from '#service/failure.ts'
import { defineRepeatingJob } from '#service/jobs/jobs.ts'
import { dailyAt } from '#service/jobs/times.ts'
import { readyTextOf, specialDaysOf } from '#service/planning/special-days.ts'
import { shopOwnedBy, type UserId } from '#service/store/owner.ts'
import { notify } from './notify.ts'
import { targets } from './push/targets.ts'
import { everyoneWithPush, wantsPush } from './switches.ts'

const HOUR = 10
const DAYS_AHEAD = 3

const READY_POST = {
  tr: 'Gönderin hazır: dokun, fotoğrafını ekle.',
  en: 'Your post is ready: tap and add your photo.',
}

/** For the days from `first` to `last` that are still to come. */
function remind(userId: UserId, today: string, first: string, last: string): void {
  // A member is reminded for the shop of the team, anybody else for the shop they own.
  const workspaceId = readAccount(userId).memberOf ?? shopOwnedBy(userId)
  noteWork({ shop: workspaceId })
  // A link has one language: that of the device that was registered last.
  const locale = targets.list(userId, { limit: 1 })[0]?.locale ?? 'tr'
  for (const day of specialDaysOf(workspaceId, today, DAYS_AHEAD)) {
    const left = daysBetween(today, day.date)
    // Today can fall inside the range after a stop of three days or more, and a reminder would
    // then come too late.
    if (left === 0 || day.date < first || day.date > last) continue
    notify(userId, {
      product: 'pelora',
      shop: workspaceId,
      kind: 'special_day',
      key: `special-day/${day.key}/${day.date}`,
      isOpen: true,
      until: wallToInstant(`${addDays(day.date, 1)}T00:00`) ?? undefined,
      title: {
        tr: `${day.tr}: ${left} gün kaldı`,
        en: `${day.en}: ${left === 1 ? 'tomorrow' : `in ${left} days`}`,
      },
      body: READY_POST,
      path: createLinkForDay(day.date, readyTextOf(day, locale), day[locale]),
    })
  }
}

/** After a stop it makes up for the mornings that it missed. */
export const specialDayJob = defineRepeatingJob('remind-of-special-days', dailyAt(HOUR), ({ dueAt }) => {
  const now = Date.now()
  const today = turkeyDay(now)
  const first = addDays(turkeyDay(new Date(dueAt)), DAYS_AHEAD)
  // Before ten, this morning's own run is still to come, so the furthest day is left to it. Due on
  // 1 March but run on 4 March at 09:00, the range is 4 to 6 March: the 4th is today and skipped,
  // the 5th and 6th are told. A run on time has first equal to last.
  const last = addDays(today, turkeyHour(now) < HOUR ? DAYS_AHEAD - 1 : DAYS_AHEAD)
  forEachAlone(everyoneWithPush(), (userId) => {
    if (wantsPush(userId, { kind: 'special_day' })) remind(userId, today, first, last)
  })
})
