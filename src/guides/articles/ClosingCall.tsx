/*
 * Closes an article with a heading, a sentence and one large link, beside two pictures that narrow
 * screens leave out. The heading comes from the caller because guides of one language share it,
 * while `action` carries what differs from guide to guide.
 */
import { ArrowRight } from 'lucide-react'
import { Button } from '#core/ui/Button.tsx'
import { Cutout } from '#site/home/Cutout.tsx'
import type { GuideCallToAction } from './guide-actions.ts'

export function ClosingCall({ title, action }: { title: string; action: GuideCallToAction }) {
  return (
    <div className="field flex items-end gap-8 sm:counter-wide">
      <div className="min-w-0 flex-1 py-8">
        <h2>{title}</h2>
        <p className="mt-2 text-body">{action.desc}</p>
        <Button asChild size="lg" className="mt-5 py-2.5 max-sm:w-full">
          <a href={action.href}>
            {action.label}
            <ArrowRight />
          </a>
        </Button>
      </div>
      <div className="flex shrink-0 items-end max-sm:hidden">
        <Cutout name="coffee-cup" className="w-30" />
        <Cutout name="olive-oil" className="w-15" />
      </div>
    </div>
  )
}
