/*
 * Shows up to five suggested posting hours, under a line that says whether they rest on the
 * account's own posts or on its sector. The query goes to Loaded together with a skeleton and the
 * caller's failure text, and the list is drawn from the answer that Loaded hands back. An answer
 * without times gets a sentence in place of the list.
 */
import { useQuery } from '@tanstack/react-query'
import { Loaded } from '#core/data/Loaded.tsx'
import { cx } from '#core/ui/cx.ts'
import { Skeleton } from '#core/ui/status/Skeleton.tsx'
import { bestTimeLabel } from '#posts/best-hours/best-hours.ts'
import { bestTimesQuery } from '#posts/best-hours/queries.ts'

/**
 * The list has two columns and its first entry spans both, so five entries make one full row and
 * two pairs.
 */
const SHOWN = 5

/**
 * The label is also the React key, so no two times shown may share one. It is asked for in Turkish
 * to match the section's fixed texts and their `lang`.
 */
export function SuggestedHours({ failed }: { failed: string }) {
  const query = useQuery(bestTimesQuery())
  return (
    <section className="grid gap-2">
      <h2 lang="tr" className="text-section">
        Önerilen paylaşım saatleri
      </h2>
      <Loaded query={query} failed={failed} waiting={<Skeleton className="h-20" />}>
        {({ times, personal }) => (
          <div lang="tr" className="grid gap-2">
            <p className="text-smallest text-soft">
              {personal ? 'Kendi gönderilerine göre öneri' : 'Sektörüne göre öneri, ölçüm değil'}
            </p>
            {times.length === 0 ? (
              <p className="text-small text-soft">Saat önerisi için birkaç paylaşım gerekiyor.</p>
            ) : (
              <ol className="grid grid-cols-2 gap-x-4 gap-y-2">
                {times.slice(0, SHOWN).map((time, place) => (
                  <li key={bestTimeLabel(time, 'tr')} className="grid content-between first:col-span-full">
                    <span aria-hidden className="text-smallest text-soft">
                      {place + 1}.
                    </span>
                    <b className={cx('tabular-nums', place === 0 && 'text-[1.75rem] leading-8')}>
                      {bestTimeLabel(time, 'tr')}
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
