/*
 * Shows three counts in a row: today's posts, the scheduled ones and the published ones. Counters
 * pairs every number with a label and a note in the current language, then draws them all through
 * one list item. It fetches nothing and relies on its caller for the numbers.
 */
import { defineTexts } from '#core/config/locale.ts'
import { formatCount } from '#locale/numbers.ts'
import { useLocale, useTexts } from '#locale/use-locale.ts'

const TEXTS = defineTexts({
  tr: {
    today: 'Bugünkü Paylaşım',
    some: 'Bugüne hazır',
    none: 'Bugün henüz yok',
    scheduled: 'İleri Tarihli Plan',
    queued: 'Kuyrukta bekleyen',
    published: 'Toplam Yayında',
    live: 'Hesaplarda yayında',
  },
  en: {
    today: "Today's Shares",
    some: 'Active for today',
    none: 'No share today',
    scheduled: 'Scheduled Posts',
    queued: 'Upcoming calendar queues',
    published: 'Total Published',
    live: 'Live on social accounts',
  },
})

/**
 * The two optional counts show as 0 when they are left out, just like a real zero.
 */
interface CountersProps {
  today: number
  scheduled?: number
  published?: number
}

export function Counters({ today, scheduled = 0, published = 0 }: CountersProps) {
  const { locale } = useLocale()
  const texts = useTexts(TEXTS)
  // Today's note alone depends on its count. The labels double as React keys, so they must differ
  // within a language.
  const counters = [
    { count: today, label: texts.today, note: today > 0 ? texts.some : texts.none },
    { count: scheduled, label: texts.scheduled, note: texts.queued },
    { count: published, label: texts.published, note: texts.live },
  ]
  return (
    <ul className="flex flex-wrap gap-3 md:gap-x-10">
      {counters.map(({ count, label, note }) => (
        <li key={label} className="items-center gap-2.5 text-smallest max-md:flex-[1_1_5rem] md:flex">
          <span className="block text-decision">{formatCount(count, locale)}</span>{' '}
          <span>
            <span className="block font-semibold md:text-small">{label}</span>{' '}
            <span className="text-soft max-md:sr-only">{note}</span>
          </span>
        </li>
      ))}
    </ul>
  )
}
