/*
 * Draws the campaign page: links to the composer and the calendar, the line about connected
 * accounts, and a list of templates to start from. The templates are a constant, so they are drawn
 * at once, while ConnectedAccounts runs its own query and handles its own waiting and failure. A
 * template's link takes its caption along to the composer. Nothing is published from here.
 */
import { Link } from '@tanstack/react-router'
import { ArrowRight, CalendarDays, Sparkles } from 'lucide-react'
import { composerLink } from '#core/config/composer-link.ts'
import { Button } from '#core/ui/Button.tsx'
import { ShellPageHeader } from '#core/ui/page/ShellPageHeader.tsx'
import { CAMPAIGN_TEMPLATES, type CampaignTemplate } from './campaign-templates.ts'
import { ConnectedAccounts } from './ConnectedAccounts.tsx'

/**
 * The title is each template's React key, so two templates must not share one.
 */
export function CampaignsPage() {
  return (
    <div lang="tr" className="page pt-3 pb-12">
      <ShellPageHeader title="Kampanyalar">
        <Button asChild className="max-sm:px-3">
          <Link to="/create">
            <Sparkles />
            Kampanya Paylaşımı Yap
          </Link>
        </Button>
        <Button asChild variant="ghost">
          <Link to="/calendar">
            <CalendarDays className="max-sm:hidden" />
            Takvim
          </Link>
        </Button>
      </ShellPageHeader>
      <ConnectedAccounts />
      <ul className="mt-4 grid grid-cols-1 gap-x-8 gap-y-2 lg:grid-cols-3">
        {CAMPAIGN_TEMPLATES.map((template) => (
          <Template key={template.title} {...template} />
        ))}
      </ul>
    </div>
  )
}

/**
 * Every card's button reads the same, so the hidden title tells a screen reader which template it
 * uses. The automatic top margin pushes the button to the foot of its card, which keeps the
 * buttons of one row level when the descriptions differ in length.
 */
function Template({ Icon, tag, title, description, caption }: CampaignTemplate) {
  return (
    <li className="flex flex-col items-start gap-1 border-t pt-4">
      <p className="flex items-center gap-2 text-small font-semibold text-soft">
        <Icon />
        {tag}
      </p>
      <h2 className="text-name lg:text-section">{title}</h2>
      <p className="max-w-prose text-small text-soft">{description}</p>
      <Button asChild variant="ghost" className="mt-auto">
        <Link {...composerLink({ caption })}>
          Şablonu Kullan<span className="sr-only">: {title}</span>
          <ArrowRight />
        </Link>
      </Button>
    </li>
  )
}
