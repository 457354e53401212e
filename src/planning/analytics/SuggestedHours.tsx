import { useQuery } from '@tanstack/react-query'
import { Loaded } from '#core/data/Loaded.tsx'
import { cx } from '#core/ui/cx.ts'
import { Skeleton } from '#core/ui/status/Skeleton.tsx'
import { formatHour } from '#locale/dates.ts'
import { bestHoursQuery } from '#posts/best-hours/queries.ts'

const SHOWN = 5

export function SuggestedHours({ failed }: { failed: string }) {
  const query = useQuery(bestHoursQuery())
  return (
    <section className="grid gap-2">
      <h2 lang="tr" className="text-section">
        Önerilen paylaşım saatleri
      </h2>
      <Loaded query={query} failed={failed} waiting={<Skeleton className="h-20" />}>
        {({ hours, personal }) => (
          <div lang="tr" className="grid gap-2">
            <p className="text-smallest text-soft">
              {personal
                ? 'Paylaşım zamanlarına göre öneri, ölçüm değil'
                : 'Sektörüne göre öneri, ölçüm değil'}
            </p>
            {hours.length === 0 ? (
              <p className="text-small text-soft">Saat önerisi için birkaç paylaşım gerekiyor.</p>
            ) : (
              <ol className="flex flex-wrap gap-x-4 gap-y-2">
                {hours.slice(0, SHOWN).map((hour, place) => (
                  <li key={hour} className="grid content-between">
                    <span aria-hidden className="text-smallest text-soft">
                      {place + 1}.
                    </span>
                    <b className={cx('tabular-nums', place === 0 && 'text-[1.75rem] leading-8')}>
                      {formatHour(hour)}
                    </b>
                  </li>
                ))}
              </ol>
            )}
          </div>
        )}
      </Loaded>
    </section>
  )
}
