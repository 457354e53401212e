/*
 * Lists the last few health reports, each with its time, its result and its lines. The data comes
 * from healthDeskQuery, which also feeds the health line in ErrorAndHealthPanel, but only the
 * reports are used here.
 */
import { useQuery } from '@tanstack/react-query'
import { Loaded } from '#core/data/Loaded.tsx'
import { EmptyNote } from '#core/ui/status/EmptyNote.tsx'
import { ConsoleSection } from '#staff/ConsoleSection.tsx'
import { healthDeskQuery } from '#staff/queries.ts'
import { formatAdminTime, type HealthReport, isWarning, stripOlderWarnings } from './health.ts'

export function HealthSummaryCard() {
  const health = useQuery(healthDeskQuery())
  return (
    <ConsoleSection title="Özet rapor">
      <Loaded query={health} failed="Kontrol sonucu yüklenemedi." waiting={<EmptyNote>Açılıyor…</EmptyNote>}>
        {({ reports }) => <HealthReportList reports={reports} />}
      </Loaded>
    </ConsoleSection>
  )
}

/**
 * The first report must be the latest: stripOlderWarnings goes by position, not by time, and keeps
 * warnings only at place 0.
 */
function HealthReportList({ reports }: { reports: HealthReport[] }) {
  if (reports.length === 0) return <EmptyNote>Henüz rapor yok.</EmptyNote>
  // With two reports that both hold a 'Dikkat:' line, only the upper one shows it, in the bad
  // tone; the lower keeps its other lines. The count is shown in any case, so an older report
  // still tells that, say, 7 / 9 checks passed.
  return (
    <ul className="staff-list">
      {stripOlderWarnings(reports).map(({ id, ranAt, ok, passed, total, lines }) => (
        <li key={id}>
          <p className="font-semibold tabular-nums">{formatAdminTime(ranAt)}</p>
          <p className={ok ? 'text-ok' : undefined}>
            {ok && 'Hepsi sağlam. '}
            {passed} / {total} kontrol geçti.
          </p>
          {lines.map((line) => (
            <p key={line} className={isWarning(line) ? 'text-bad' : 'text-soft'}>
              {line}
            </p>
          ))}
        </li>
      ))}
    </ul>
  )
}
