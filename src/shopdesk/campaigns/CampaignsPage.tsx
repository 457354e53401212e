import { Link } from '@tanstack/react-router'
import { ArrowRight } from 'lucide-react'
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
        <Button asChild>
          <Link to="/create">
            <span aria-hidden>✨</span> Kampanya Paylaşımı Yap
          </Link>
        </Button>
        <Button asChild variant="outline">
          <Link to="/calendar">
            <span aria-hidden>📅</span> Takvim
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

function Template({ emoji, tag, title, description, caption }: CampaignTemplate) {
  return (
    <li className="flex flex-col items-start gap-2 border-t pt-5">
      <div className="flex items-center gap-3">
        <span aria-hidden className="grid size-11 place-items-center rounded bg-tint text-[22px]">
          {emoji}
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
