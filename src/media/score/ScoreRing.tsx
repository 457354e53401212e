/*
 * Draws a value from 0 to 100 as a ring filled clockwise from the top, with the number in its
 * middle.
 */
import { cx } from '#core/ui/cx.ts'
import { scoreColors } from './score-colors.ts'

export function ScoreRing({ value }: { value: number }) {
  const colors = scoreColors(value)
  // The circle's pathLength is 360, so the dash is measured in degrees: 75 gives 270.
  const degrees = Math.round((value / 100) * 360)
  return (
    <div
      role="img"
      lang="tr"
      aria-label={`Genel skor ${value}`}
      className="grid size-[4rem] flex-none place-items-center *:[grid-area:1/1]"
    >
      <svg viewBox="0 0 64 64" fill="none" strokeWidth={6} className="size-full -rotate-90">
        <circle cx={32} cy={32} r={29} className="stroke-line" />
        <circle
          cx={32}
          cy={32}
          r={29}
          pathLength={360}
          strokeDasharray={`${degrees} 360`}
          className={colors.ring}
        />
      </svg>
      <span className={cx('text-section', colors.number)}>{value}</span>
    </div>
  )
}
