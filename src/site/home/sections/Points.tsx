/*
 * Shows a titled grid of points, each with an optional icon, a heading and a text.
 */
import type { LucideIcon } from 'lucide-react'

interface PointsProps {
  /** Of the heading. */
  id: string
  title: string
  points: { title: string; text: string }[]
  /**
   * Matched to `points` by position.
   */
  icons: LucideIcon[]
}

export function Points({ id, title, points, icons }: PointsProps) {
  return (
    <section aria-labelledby={id} className="mt-18 lg:mt-24">
      <h2 id={id} className="text-decision sm:text-title">
        {title}
      </h2>
      <ul className="mt-6 grid grid-cols-1 gap-x-12 gap-y-8 md:grid-cols-3 lg:mt-10 lg:gap-y-12">
        {points.map((point, index) => {
          // Past the end of `icons` this is undefined and the point goes without one: with three
          // icons, a fourth point shows only its texts.
          const Icon = icons[index]
          return (
            <li key={point.title} className="border-t-2 border-ink pt-5">
              {Icon && <Icon className="size-7 text-primary" />}
              <h3 className="mt-3 text-section">{point.title}</h3>
              <p className="mt-2 text-soft lg:text-lead">{point.text}</p>
            </li>
          )
        })}
      </ul>
    </section>
  )
}
