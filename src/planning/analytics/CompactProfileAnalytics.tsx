/*
 * Chooses what stands in the Instagram place and puts the Facebook panel under it. Insights with
 * status ok give the full figures; any other status gives a short explanation and a link to the
 * connections screen. With no insights at all, that place stays empty. The Facebook panel is
 * rendered in every case and fetches its own data.
 */
import { Link } from '@tanstack/react-router'
import { defineTexts } from '#core/config/locale.ts'
import type { PlatformConnection } from '#core/session/account.ts'
import { Button } from '#core/ui/Button.tsx'
import { useTexts } from '#locale/use-locale.ts'
import type { ProfileInsights } from '#posts/profile-insights.ts'
import { AccountFigures } from './AccountFigures.tsx'
import { FacebookInsightsPanel } from './FacebookInsightsPanel.tsx'
import { InstagramInsights } from './InstagramInsights.tsx'

const TEXTS = defineTexts({
  tr: {
    expired: 'Instagram bağlantısının süresi doldu; rakamlar yeniden bağlanınca gelir.',
    missing: 'Rakamlar için bir Instagram işletme hesabı bağlanmalı.',
    connect: 'Bağla',
    accounts: 'Bağlı hesaplar',
  },
  en: {
    expired: 'The Instagram connection has expired; the figures come back once it is renewed.',
    missing: 'The figures need a connected Instagram business account.',
    connect: 'Connect',
    accounts: 'Connected accounts',
  },
})

interface CompactProfileAnalyticsProps {
  connections: PlatformConnection[]
  /** Absent while they load and when they fail, which the screen around tells. */
  insights?: ProfileInsights
  /** Staff see what everybody sees. */
  isStaff: boolean
  /**
   * Changes only the button: a member is offered the connected accounts in a quieter style, others
   * the call to connect.
   */
  isMember: boolean
}

export function CompactProfileAnalytics({ connections, insights, isMember }: CompactProfileAnalyticsProps) {
  const texts = useTexts(TEXTS)
  // Needed just for the handle beside the figures. Without a matching connection the handle is
  // undefined and the figures appear without it.
  const instagram = connections.find(({ platform }) => platform === 'instagram')
  return (
    <div className="grid grid-cols-1 gap-8">
      {insights?.status === 'ok' && <InstagramInsights insights={insights} handle={instagram?.handle} />}
      {insights && insights.status !== 'ok' && (
        <AccountFigures platform="instagram">
          <p className="text-small text-soft">
            {insights.status === 'reconnect' ? texts.expired : texts.missing}
          </p>
          <Button asChild variant={isMember ? 'outline' : 'default'} className="justify-self-start">
            <Link to="/connect">{isMember ? texts.accounts : texts.connect}</Link>
          </Button>
        </AccountFigures>
      )}
      <FacebookInsightsPanel />
    </div>
  )
}
