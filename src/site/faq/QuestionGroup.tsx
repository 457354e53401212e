import { ChevronDown } from 'lucide-react'
import type { FaqGroup } from '#site/content/faq-item.ts'

export function QuestionGroup({ id, title, items }: FaqGroup & { id: string }) {
  return (
    <section aria-labelledby={id} className="grid grid-cols-1 gap-y-3 @4xl:grid-cols-3">
      <h2 id={id} className="text-section text-balance @4xl:pt-4 @4xl:pr-8">
        {title}
      </h2>
      <div className="border-t-2 border-ink @4xl:col-span-2">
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
    </section>
  )
}
