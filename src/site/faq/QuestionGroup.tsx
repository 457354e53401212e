/*
 * Lays out one titled group of questions. The heading carries `id`, which names the section
 * through `aria-labelledby` and also serves as the link anchor.
 */
import type { FaqGroup } from '#site/content/faq-item.ts'
import { Questions } from './Questions.tsx'

export function QuestionGroup({ id, title, items }: FaqGroup & { id: string }) {
  return (
    <section aria-labelledby={id} className="grid grid-cols-1 gap-y-3 @4xl:grid-cols-3">
      <h2 id={id} className="text-section @4xl:pt-4 @4xl:pr-8">
        {title}
      </h2>
      <Questions items={items} className="@4xl:col-span-2" />
    </section>
  )
}
