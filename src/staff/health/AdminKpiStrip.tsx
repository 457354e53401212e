/*
 * Shows three figures at the top of the report section: users, open errors and uptime. They come
 * from one query, so they appear together or not at all.
 */
import { useQuery } from '@tanstack/react-query'
import { FigureTile, FigureTiles } from '#core/ui/figures/FigureTile.tsx'
import { Skeleton } from '#core/ui/status/Skeleton.tsx'
import { formatCount, formatPercent } from '#locale/numbers.ts'
import { adminKpisQuery } from '#staff/queries.ts'

/**
 * The limit itself still counts as good: 99.5 is good, 99.49 is bad.
 */
const GOOD_UPTIME_PERCENT = 99.5

/** Three decimals at most: "%99,95", "%100". */
const formatUptime = (percent: number) => formatPercent(percent, 'tr', 3).replace(/,?0*$/, '')

/** Figures that could not be read again are taken away: old ones would pass for the present. */
export function AdminKpiStrip() {
  const { data, isError } = useQuery(adminKpisQuery())
  // This has to come before the look at data, because the query keeps its last result when a later
  // read fails.
  if (isError) return null
  if (!data) return <Skeleton className="h-13" />

  // A single open error already turns its tile bad. An uptime of null gets a dash without a tone,
  // since nothing measured is neither good nor bad; 0 is a real value and shows as bad.
  const { users, openErrors, uptimePct } = data
  return (
    <section aria-label="Özet" data-testid="admin-kpis">
      <FigureTiles>
        <FigureTile label="Kullanıcı" value={formatCount(users, 'tr')} />
        <FigureTile
          label="Açık hata · 7 gün"
          value={String(openErrors)}
          tone={openErrors > 0 ? 'bad' : 'good'}
        />
        {uptimePct === null ? (
          <FigureTile label="Erişim · 30 gün" value="—" />
        ) : (
          <FigureTile
            label="Erişim · 30 gün"
            value={formatUptime(uptimePct)}
            tone={uptimePct >= GOOD_UPTIME_PERCENT ? 'good' : 'bad'}
          />
        )}
      </FigureTiles>
    </section>
  )
}
