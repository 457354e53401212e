/*
 * Draws the weekly score as a ring on the Today board, with the tasks beside it. It reads the same
 * query as ShopScoreCard, so both use one cache entry, but it follows the user's locale. Tasks
 * arrive as server texts and are translated as they are drawn.
 */
import { useQuery } from '@tanstack/react-query'
import { defineTexts } from '#core/config/locale.ts'
import { State } from '#core/ui/status/State.tsx'
import { translateServerMessage } from '#locale/server-messages.ts'
import { useLocale, useTexts } from '#locale/use-locale.ts'
import { BoardPanel } from '#shopdesk/today/BoardPanel.tsx'
import { shopScoreQuery } from './queries.ts'

/**
 * Circumference of the ring, about 2 × π × 34, so it has to change together with the r of the
 * circles. It is the dash length, and the offset hides the part not reached: a score of 75 gives
 * 213.6 × 0.25 = 53.4 hidden. A score above 100 is capped for the arc, which keeps the offset from
 * going negative, but the number in the middle is printed as it came.
 */
const RING_LENGTH = 213.6

const TEXTS = defineTexts({
  tr: {
    heading: 'Vuzav Eveva',
    thisWeek: 'Bu hafta',
    lastWeek: 'geçen hafta',
    allDone: 'Bu hafta her şey tamam.',
  },
  en: { heading: 'Shop Score', thisWeek: 'This week', lastWeek: 'last week', allDone: 'All done this week.' },
})

/** The score on the Today board. */
export function ShopScorePanel() {
  const { locale } = useLocale()
  const texts = useTexts(TEXTS)
  const { data } = useQuery(shopScoreQuery())
  // One test covers both a query without data and an answer without a score; 0 passes and leaves
  // the ring unfilled.
  if (data?.score === undefined) return null

  const { score, lastWeek, tasks } = data
  return (
    <BoardPanel
      isLater
      title={texts.heading}
      note={lastWeek === null ? texts.thisWeek : `${texts.thisWeek} · ${texts.lastWeek} ${lastWeek}`}
    >
      <div className="flex flex-wrap items-center gap-4">
        <svg
          role="img"
          aria-label={`${texts.heading} ${score} / 100`}
          viewBox="0 0 80 80"
          className="size-20 flex-none"
        >
          <g fill="none" strokeWidth={7} transform="rotate(-90 40 40)">
            <circle cx={40} cy={40} r={34} className="stroke-line" />
            <circle
              cx={40}
              cy={40}
              r={34}
              className="stroke-primary"
              strokeDasharray={RING_LENGTH}
              strokeDashoffset={RING_LENGTH * (1 - Math.min(100, score) / 100)}
            />
          </g>
          <text x={40} y={49} textAnchor="middle" fontSize={26} className="fill-ink font-display">
            {score}
          </text>
        </svg>
        <ul className="grid flex-[1_1_10rem] gap-1.5">
          {tasks.map((task) => (
            <li key={task}>
              <State tone="idle" className="text-small font-normal text-ink">
                {translateServerMessage(task, locale === 'en')}
              </State>
            </li>
          ))}
          {tasks.length === 0 && (
            <li>
              <State tone="done">{texts.allDone}</State>
            </li>
          )}
        </ul>
      </div>
    </BoardPanel>
  )
}
