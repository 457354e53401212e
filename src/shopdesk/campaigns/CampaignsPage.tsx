import { Link } from '@tanstack/react-router'
import { ArrowRight, CalendarDays, Sparkles } from 'lucide-react'
import { composerLink } from '#core/config/composer-link.ts'
import { Button } from '#core/ui/Button.tsx'
import { ShellPageHeader } from '#core/ui/page/ShellPageHeader.tsx'
import { Badge } from '#core/ui/status/Badge.tsx'
import { CAMPAIGN_TEMPLATES, type CampaignTemplate } from './campaign-templates.ts'
import { ConnectedAccounts } from './ConnectedAccounts.tsx'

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
            <CalendarDays />
            Takvim
          </Link>
        </Button>
      </ShellPageHeader>
      <ConnectedAccounts />
      <ul className="mt-8 grid grid-cols-1 gap-x-8 gap-y-6 lg:grid-cols-3">
        {CAMPAIGN_TEMPLATES.map((template) => (
          <Template key={template.title} {...template} />
        ))}
      </ul>
    </div>
  )
}

function Template({ Icon, tag, title, description, caption }: CampaignTemplate) {
  return (
    <li className="flex flex-col items-start gap-2 border-t pt-5">
      <div className="flex items-center gap-3">
        <span className="grid size-11 place-items-center rounded bg-tint">
          <Icon />
        </span>
        <Badge>{tag}</Badge>
      </div>
      <h2 className="mt-1 text-section">{title}</h2>
      <p className="max-w-prose text-soft">{description}</p>
      <Button asChild variant="ghost" className="mt-auto">
        <Link {...composerLink({ caption })}>
          Şablonu Kullan<span className="sr-only">: {title}</span>
          <ArrowRight />
        </Link>
      </Button>
    </li>
  )
}
