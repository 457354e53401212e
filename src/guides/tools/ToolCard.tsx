/*
 * Draws one tool as a list item with an icon, a badge, a linked name, a description and an action
 * link. The content comes from the card data, while the action wording is passed in by the page
 * that lists the cards, so the item must sit inside a list element there.
 */
import { ArrowRight } from 'lucide-react'
import { Badge } from '#core/ui/status/Badge.tsx'
import type { ToolCardContent } from './tool-cards.ts'

/**
 * Icon keeps its capital letter because JSX would treat a lowercase name as an HTML tag instead of
 * the component held in the prop.
 */
export function ToolCard({
  Icon,
  badge,
  name,
  description,
  href,
  action,
}: ToolCardContent & { action: string }) {
  // Both links lead to the same address. The action wording repeats from card to card, so the
  // hidden suffix adds the tool's name for screen readers, as in "Use Tool: " and the name. The
  // badge has its own language mark, since its text may differ in language from the page. The
  // automatic top margin pushes the action to the bottom, which lines it up across cards stretched
  // to equal height in a row.
  return (
    <li className="flex flex-col items-start border-t-2 border-ink pt-4">
      <div className="flex flex-wrap items-center gap-3">
        <span className="grid size-12 place-items-center rounded bg-ink text-floor">
          <Icon className="size-6" />
        </span>
        <Badge lang={badge.lang}>{badge.text}</Badge>
      </div>
      <h2 className="mt-4 max-w-full text-section wrap-break-word">
        <a href={href} className="decoration-2 underline-offset-4 hover:underline">
          {name}
        </a>
      </h2>
      <p className="mt-2 mb-1 max-w-prose text-soft">{description}</p>
      <a href={href} className="ui-link mt-auto flex min-h-11 items-center gap-2">
        {action}
        <span className="sr-only">: {name}</span>
        <ArrowRight className="size-4" />
      </a>
    </li>
  )
}
