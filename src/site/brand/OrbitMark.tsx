/*
 * Draws a decorative mark of rings and dots, hidden from screen readers. Lines and dots take the
 * surrounding text colour, except for one dot with its own fill class.
 */
import { cx } from '#core/ui/cx.ts'

/**
 * The middle of the 360-unit view box: the ring of radius 156 runs from 24 to 336 and stays
 * inside. The rotations repeat 180 180, so they must move together with this.
 */
const CENTRE = { cx: 180, cy: 180 }

export function OrbitMark({ className }: { className?: string }) {
  return (
    <svg viewBox="0 0 360 360" fill="currentColor" aria-hidden className={cx('orbit-mark', className)}>
      <g fill="none" stroke="currentColor">
        <circle {...CENTRE} r={156} opacity={0.16} />
        <ellipse
          {...CENTRE}
          rx={156}
          ry={62}
          transform="rotate(-28 180 180)"
          strokeWidth={1.5}
          opacity={0.55}
        />
        <ellipse
          {...CENTRE}
          rx={156}
          ry={62}
          transform="rotate(46 180 180)"
          strokeWidth={1.25}
          opacity={0.28}
        />
        <ellipse {...CENTRE} rx={108} ry={40} transform="rotate(12 180 180)" opacity={0.2} />
      </g>
      <circle {...CENTRE} r={16} />
      <circle cx={326} cy={132} r={7} />
      <circle cx={62} cy={236} r={5} className="fill-ink" />
      <circle cx={248} cy={58} r={3.5} opacity={0.55} />
    </svg>
  )
}
