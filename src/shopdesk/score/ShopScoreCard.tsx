/*
 * Shows the shop's weekly score as a card of its own, in Turkish whatever the user's locale.
 * ShopScoreCard runs the shared score query and hands waiting and failure texts to Loaded; a
 * loaded answer is spread into Score, which lays out the number, the change since last week, the
 * tasks and the parts.
 */
import { useQuery } from '@tanstack/react-query'
import { Loaded } from '#core/data/Loaded.tsx'
import { ValueList, ValueRow } from '#core/ui/page/ValueList.tsx'
import { formatChange } from '#locale/numbers.ts'
import { shopScoreQuery } from './queries.ts'
import type { ShopScore } from './shop-score.ts'

export function ShopScoreCard() {
  return (
    <Loaded
      query={useQuery(shopScoreQuery())}
      failed="Skor yüklenemedi."
      waiting={
        <p lang="tr" className="text-soft">
          Yükleniyor…
        </p>
      }
    >
      {(answer) => <Score {...answer} />}
    </Loaded>
  )
}

/**
 * With score 72 and lastWeek 65 the comparison formats 7. A null lastWeek drops that line, while 0
 * still counts as a week to compare with.
 */
function Score({ score, lastWeek, tasks, parts }: ShopScore) {
  // Tests for undefined and not for a falsy value, so that a score of 0 still shows.
  if (score === undefined) return null
  return (
    <div lang="tr" className="grid gap-4">
      <div>
        <p>
          <span className="text-title">{score}</span> <span className="text-soft">/ 100</span>
        </p>
        {lastWeek !== null && (
          <p className="text-small text-soft">
            Geçen haftaya göre {score === lastWeek ? 'aynı' : formatChange(score - lastWeek, 'tr')}
          </p>
        )}
      </div>
      {tasks.length > 0 ? (
        <ol className="grid list-decimal gap-1 pl-5 marker:font-bold">
          {tasks.map((task) => (
            <li key={task}>{task}</li>
          ))}
        </ol>
      ) : (
        <p>Bu haftanın görevleri tamam.</p>
      )}
      {parts.length > 0 && (
        <ValueList ruled>
          {parts.map(({ key, label, got, max }) => (
            <ValueRow key={key} label={label}>
              {got} / {max}
            </ValueRow>
          ))}
        </ValueList>
      )}
    </div>
  )
}
