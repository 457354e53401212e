/*
 * Mails last month's report to each reader who asked for it. The repeating job calls
 * mailMonthlyReports, which finds the reader's shop, builds its report, skips a month already sent
 * to that reader and otherwise records and sends the mail in one transaction. linesOf turns the
 * report into the lines of the text. The record in sent is what makes it harmless to run the job
 * again within a month.
 */
import { PRODUCT_ORIGIN } from '#core/config/hosts.ts'
import { defineTexts, type Locale } from '#core/config/locale.ts'
import { WEEKDAYS } from '#locale/dates.ts'
import { formatCount } from '#locale/numbers.ts'
import {
  isEmptyReport,
  monthLabel,
  type MonthlyReport,
  REPORT_TEXTS,
} from '#planning/analytics/monthly-report.ts'
import { platformDisplayName } from '#platforms/names.ts'
import { readAccount } from '#service/accounts/account.ts'
import { emailOf } from '#service/accounts/auth.ts'
import { noteWork } from '#service/current-work.ts'
import { forEachAlone } from '#service/failure.ts'
import { defineRepeatingJob } from '#service/jobs/jobs.ts'
import { monthlyAt } from '#service/jobs/times.ts'
import { sendMail } from '#service/mail/mailbox.ts'
import { reportMailReaders } from '#service/notifications/report-mail.ts'
import { shopOwnedBy, type UserId } from '#service/store/owner.ts'
import { collection, transaction } from '#service/store/store.ts'
import { tapLines } from '#site/bio/bio-taps.ts'
import { monthlyReportOf } from './monthly-report.ts'

const TEXTS = defineTexts({
  tr: {
    open: 'Raporu aç',
    stop: 'Bu e-postayı Analiz sayfasından ya da bildirim ayarlarından kapatabilirsin.',
  },
  en: {
    open: 'Open the report',
    stop: 'You can turn this e-mail off on the Insights page or in the notification settings.',
  },
})

/** Under the month that was reported. */
const sent = collection<{ month: string }, UserId>('report-mail-sent')

function linesOf(report: MonthlyReport, locale: Locale): string[] {
  const texts = REPORT_TEXTS[locale]
  if (isEmptyReport(report)) return [texts.empty]
  const { bioClicks, bestDay, totalReach } = report
  // Without any taps this stays undefined, and both tap lines drop out.
  const taps = bioClicks?.total ? { ...bioClicks, ...tapLines(bioClicks, locale) } : undefined
  // Entries may be false, undefined or empty, and the flatMap at the end removes them. bestDay is
  // compared with null because 0 is a valid day, Monday.
  return [
    `${report.published} ${texts.published(report.published)} · ${texts.others(report)}`,
    report.byPlatform.map(({ platform, count }) => `${platformDisplayName(platform)} ${count}`).join(' · '),
    totalReach > 0 && `${texts.reach}: ${formatCount(totalReach, locale)}`,
    bestDay !== null && `${texts.bestDay}: ${WEEKDAYS[locale][bestDay]}`,
    taps && `${texts.taps}: ${formatCount(taps.total, locale)} · ${taps.kinds}`,
    taps && `${texts.sources}: ${taps.sources}`,
    ...report.topPosts.map(
      ({ title, reach }) => `${title || texts.untitled} · ${texts.reached(formatCount(reach, locale))}`,
    ),
  ].flatMap((line) => line || [])
}

/** Last month's report, to everybody who asked for it and has not had it. A member gets that of the team's shop. */
export function mailMonthlyReports(now = Date.now()): void {
  // Each reader is handled alone, so a fault with one is logged and the next still gets a mail.
  forEachAlone(reportMailReaders(), ({ userId, locale }) => {
    const shop = readAccount(userId).memberOf ?? shopOwnedBy(userId)
    // Noted before the report is built, so that a fault from there on is logged with its shop.
    noteWork({ shop })
    const report = monthlyReportOf(shop, false, now)
    const { month } = report
    // The key is the reader and the reported month: a run on 1 April looks for '2021-03', and one
    // on 2 April finds it and stops.
    if (sent.get(userId, month)) return
    // The record and the mail belong together: if the address cannot be found, the month must not
    // stay marked as sent, or a later run would skip this reader.
    transaction(() => {
      sent.put(userId, month, { month })
      sendMail({
        to: emailOf(userId),
        subject: `${REPORT_TEXTS[locale].heading} · ${monthLabel(month, locale)}`,
        text: [...linesOf(report, locale), '', TEXTS[locale].stop].join('\n'),
        link: { label: TEXTS[locale].open, href: `${PRODUCT_ORIGIN}/analiz` },
      })
    })
  })
}

/**
 * Due at nine Turkish time on the first of the month, when the month to report is complete. The
 * wrapper passes no argument, so the clock is read at each run.
 */
export const monthlyMailJob = defineRepeatingJob('monthly-report-mail', monthlyAt(9), () =>
  mailMonthlyReports(),
)
