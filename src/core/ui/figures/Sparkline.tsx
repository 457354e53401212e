/*
 * Scales a row of numbers into a fixed box and draws it as a line over a faint filled area.
 */
import { cx } from '#core/ui/cx.ts'

const WIDTH = 80
const HEIGHT = 24

/** The course of a figure, oldest first, without axes. Only a sign; fewer than two values draw nothing. */
export function Sparkline({ values, className }: { values: readonly number[]; className?: string }) {
  // With one value the step between points would divide by zero.
  if (values.length < 2) return null
  const low = Math.min(...values)
  const span = Math.max(...values) - low
  const points = values
    .map((value, index) => {
      // Equal values have no span and run through the middle.
      const height = span ? (value - low) / span : 0.5
      // SVG counts y downwards, hence `1 - height`: 2, 6, 4 become "0.0,24.0 40.0,0.0 80.0,12.0".
      return [(WIDTH * index) / (values.length - 1), HEIGHT * (1 - height)].map((at) => at.toFixed(1)).join()
    })
    .join(' ')

  return (
    <svg
      aria-hidden
      viewBox={`0 0 ${WIDTH} ${HEIGHT}`}
      width={WIDTH}
      height={HEIGHT}
      preserveAspectRatio="none"
      className={cx('overflow-visible text-primary', className)}
    >
      <polygon points={`0,${HEIGHT} ${points} ${WIDTH},${HEIGHT}`} fill="currentColor" opacity={0.1} />
      <polyline
        points={points}
        fill="none"
        stroke="currentColor"
        strokeWidth={2}
        strokeLinecap="round"
        strokeLinejoin="round"
        vectorEffect="non-scaling-stroke"
      />
    </svg>
  )
}
