import { useQuery } from '@tanstack/react-query'
import { defineTexts } from '#core/config/locale.ts'
import { Loaded } from '#core/data/Loaded.tsx'
import { formatCount } from '#locale/numbers.ts'
import { useLocale, useTexts } from '#locale/use-locale.ts'
import { type BioClickStats, tapLines } from '#site/bio/bio-taps.ts'
import { bioClicksQuery } from '#site/bio/queries.ts'

const TEXTS = defineTexts({
  tr: {
    loading: 'Tıklamalar yükleniyor…',
    failed: 'Tıklamalar yüklenemedi.',
    none: 'Son 30 günde henüz tıklama yok. Bağlantıyı biyografine ekleyince burada görünür.',
    total: (count: string) => `Son 30 gün: ${count} tıklama`,
    from: 'Nereden:',
  },
  en: {
    loading: 'Loading taps…',
    failed: 'Taps could not load.',
    none: 'No taps in the last 30 days yet. Add the link to your bio and they show up here.',
    total: (count: string) => `Last 30 days: ${count} ${count === '1' ? 'tap' : 'taps'}`,
    from: 'From:',
  },
})

export function BioTapStats() {
  const texts = useTexts(TEXTS)
  const taps = useQuery(bioClicksQuery())
  return (
    <div aria-live="polite" className="border-t pt-5 text-small text-soft">
      <Loaded query={taps} failed={texts.failed} waiting={<p>{texts.loading}</p>}>
        {(stats) => (stats.total > 0 ? <Counts stats={stats} /> : <p>{texts.none}</p>)}
      </Loaded>
    </div>
  )
}

/** A line never breaks between a name and its count, nor before a dot. */
const keepCounts = (line: string) => line.replace(/ (?=[\d·])/g, '\u00A0')

function Counts({ stats }: { stats: BioClickStats }) {
  const { locale } = useLocale()
  const texts = TEXTS[locale]
  const { kinds, sources } = tapLines(stats, locale)
  return (
    <>
      <p className="mb-1 text-name text-ink">{texts.total(formatCount(stats.total, locale))}</p>
      <p>{keepCounts(kinds)}</p>
      <p>
        {texts.from} {keepCounts(sources)}
      </p>
    </>
  )
}
