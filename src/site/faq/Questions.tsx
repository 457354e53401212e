/*
 * Lists questions as native `details` elements, so the browser opens and closes the answers and no
 * state is kept here.
 */
import { ChevronDown } from 'lucide-react'
import { cx } from '#core/ui/cx.ts'
import type { FaqItem } from '#site/content/faq-item.ts'

/**
 * The question text is the React key, so one list must not hold the same `q` twice. Rows open
 * independently of each other.
 */
export function Questions({ items, className }: { items: FaqItem[]; className?: string }) {
  return (
    <div className={cx('border-t-2 border-ink', className)}>
      {items.map(({ q, a }) => (
        <details key={q} className="border-b">
          <summary className="ui-row min-h-14 justify-between py-3 decoration-2 underline-offset-4 hover:underline [&::-webkit-details-marker]:hidden">
            <h3 className="min-w-0 font-semibold">{q}</h3>
            <ChevronDown className="site-chevron" />
          </summary>
          <p className="max-w-prose pb-5 text-soft">{a}</p>
        </details>
      ))}
    </div>
  )
}
