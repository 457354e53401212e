/*
 * Shows a month's report, with a button that switches between last month and this one. The answer
 * carries both the report and whether it is also sent by mail; the checkbox at the end changes the
 * latter. An empty report gives way to an invitation to share a product, and then the checkbox is
 * absent too. Posts, facts and top posts each draw one part from the same report, and the last two
 * draw nothing when they have nothing to tell.
 */
import { keepPreviousData, useQuery } from '@tanstack/react-query'
import { Link } from '@tanstack/react-router'
import { useLeftState } from '#core/browser/use-left-state.ts'
import { defineTexts } from '#core/config/locale.ts'
import { Loaded } from '#core/data/Loaded.tsx'
import { useChange } from '#core/data/use-change.ts'
import { SAVE_FAILED } from '#core/errors/save-failed.ts'
import { Button } from '#core/ui/Button.tsx'
import { Bars } from '#core/ui/figures/Bars.tsx'
import { Checkbox } from '#core/ui/form/Checkbox.tsx'
import { ValueList, ValueRow } from '#core/ui/page/ValueList.tsx'
import { WEEKDAYS } from '#locale/dates.ts'
import { formatCount } from '#locale/numbers.ts'
import { useLocale, useTexts } from '#locale/use-locale.ts'
import { PlatformLogo } from '#platforms/logos/PlatformLogo.tsx'
import { platformDisplayName } from '#platforms/names.ts'
import { tapLines } from '#site/bio/bio-taps.ts'
import { isEmptyReport, monthLabel, type MonthlyReport, REPORT_TEXTS } from './monthly-report.ts'
import { monthlyReportMailMutation, monthlyReportQuery } from './queries.ts'

const TEXTS = defineTexts({
  tr: {
    failed: 'Aylık rapor yüklenemedi.',
    thisMonth: 'Bu ay',
    lastMonth: 'Geçen ay',
    share: 'Ürün paylaş',
    mail: "Bu raporu her ayın 1'inde bana e-postayla gönder",
  },
  en: {
    failed: 'The monthly report could not load.',
    thisMonth: 'This month',
    lastMonth: 'Last month',
    share: 'Share a product',
    mail: 'E-mail me this report on the 1st of every month',
  },
})

export function MonthlyReportCard() {
  const { locale } = useLocale()
  // Where both sets share a key, the one from `REPORT_TEXTS` wins, as it is spread last.
  const texts = { ...useTexts(TEXTS), ...useTexts(REPORT_TEXTS) }
  // False means last month, which is what a first visit shows. The button names the month it leads
  // to, not the one on display.
  const [current, setCurrent] = useLeftState('this month', false)
  // The month is part of the request. While the other month loads, the previous report stays in
  // place and the section is marked busy. The heading takes its month from the report, so it never
  // names a month whose figures are not there yet.
  const query = useQuery({ ...monthlyReportQuery(current), placeholderData: keepPreviousData })
  // While a change is being saved, the checkbox shows the value that was sent; otherwise it shows
  // the one in the loaded answer. A failed save thus falls back to what was loaded.
  const setMail = useChange(monthlyReportMailMutation(), { title: useTexts(SAVE_FAILED) })
  return (
    <Loaded query={query} failed={texts.failed} waiting={null}>
      {({ report, mail }) => (
        <section aria-busy={query.isPlaceholderData} className="grid grid-cols-1 gap-2">
          <div className="flex flex-wrap items-start justify-between gap-x-2">
            <h2 className="min-w-0 flex-[1_1_9rem] pt-1 text-section">
              {texts.heading}
              <span className="sr-only"> · </span>
              <span className="block">{monthLabel(report.month, locale)}</span>
            </h2>
            <Button variant="ghost" size="sm" className="flex-none" onClick={() => setCurrent(!current)}>
              {current ? texts.lastMonth : texts.thisMonth}
            </Button>
          </div>
          {isEmptyReport(report) ? (
            <p className="text-soft">
              {texts.empty}{' '}
              <Link to="/create" className="ui-link">
                {texts.share}
              </Link>
            </p>
          ) : (
            <div className="divide-y">
              <Posts report={report} />
              <Facts report={report} />
              <TopPosts report={report} />
              <Checkbox
                className="text-small"
                checked={setMail.isPending ? Boolean(setMail.request) : mail}
                onChange={setMail.send}
              >
                {texts.mail}
              </Checkbox>
            </div>
          )}
        </section>
      )}
    </Loaded>
  )
}

function Posts({ report }: { report: MonthlyReport }) {
  const texts = useTexts(REPORT_TEXTS)
  // One bar per platform in the order of the report. The number serves twice, as the bar's length
  // and as its label; an empty list leaves the bars out.
  const rows = report.byPlatform.map(({ platform, count }) => ({
    key: platform,
    label: (
      <>
        <PlatformLogo id={platform} className="size-5 flex-none" /> {platformDisplayName(platform)}
      </>
    ),
    value: count,
    text: count,
  }))
  return (
    <div className="pb-3">
      <p className="font-semibold">
        <span className="text-decision">{report.published}</span> {texts.published(report.published)}
      </p>
      <p className="text-small text-soft">{texts.others(report)}</p>
      {rows.length > 0 && <Bars rows={rows} className="mt-3" />}
    </div>
  )
}

/**
 * Each row appears only if its figure exists.
 */
function Facts({ report: { totalReach, bestDay, bioClicks } }: { report: MonthlyReport }) {
  const { locale } = useLocale()
  const texts = useTexts(REPORT_TEXTS)
  // Missing and zero taps are treated alike and give no row. Otherwise the counts are joined with
  // the two ready-made lines that the note shows.
  const taps = bioClicks?.total ? { ...bioClicks, ...tapLines(bioClicks, locale) } : undefined
  // Keeps an empty ruled list off the card. `bestDay` is compared with null because it is an index
  // into the weekdays, where 0 is a proper day.
  if (!totalReach && bestDay === null && !taps) return null
  return (
    <ValueList ruled>
      {totalReach !== 0 && <ValueRow label={texts.reach}>{formatCount(totalReach, locale)}</ValueRow>}
      {bestDay !== null && <ValueRow label={texts.bestDay}>{WEEKDAYS[locale][bestDay]}</ValueRow>}
      {taps && (
        <ValueRow
          label={texts.taps}
          note={
            <>
              {taps.kinds}
              <br />
              {texts.sources}: {taps.sources}
            </>
          }
        >
          {formatCount(taps.total, locale)}
        </ValueRow>
      )}
    </ValueList>
  )
}

/**
 * Lists the posts in the order the report gives them, each linking to its own page.
 */
function TopPosts({ report: { topPosts } }: { report: MonthlyReport }) {
  const { locale } = useLocale()
  const texts = useTexts(REPORT_TEXTS)
  // An empty list element would still take its padding and a dividing line from the parent.
  if (topPosts.length === 0) return null
  return (
    <ol className="py-1 text-small">
      {topPosts.map(({ id, title, reach }) => (
        <li key={id}>
          <Link
            to="/posts/$id"
            params={{ id }}
            className="flex items-baseline justify-between gap-x-4 py-2.5"
          >
            <span className="ui-link min-w-0 wrap-anywhere">{title || texts.untitled}</span>{' '}
            <span className="flex-none text-soft tabular-nums">
              {texts.reached(formatCount(reach, locale))}
            </span>
          </Link>
        </li>
      ))}
    </ol>
  )
}
