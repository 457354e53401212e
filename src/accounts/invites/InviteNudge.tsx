/*
 * Shows a small invitation to share one's own link, with a second button that leads to the invite
 * section of the profile page. It reads the same referral query as the invite card, so an answer
 * cached by one serves the other.
 */
import { useQuery } from '@tanstack/react-query'
import { Link } from '@tanstack/react-router'
import { UserPlus } from 'lucide-react'
import { defineTexts } from '#core/config/locale.ts'
import { Button } from '#core/ui/Button.tsx'
import { Notice } from '#core/ui/status/Notice.tsx'
import { useTourStep } from '#locale/tour/tour-store.ts'
import { useLocale } from '#locale/use-locale.ts'
import { copyInviteLink } from './copy-invite-link.ts'
import { openShareSheet } from './device.ts'
import { referralQuery } from './queries.ts'
import { inviteShareText } from './share-links.ts'

const INVITE_NUDGE_TEXTS = defineTexts({
  tr: {
    again: "Pelora'yı beğendiysen davet bağlantını paylaş.",
    invite: 'Davet et',
    more: 'Davet ayrıntıları',
  },
  en: { again: 'Enjoying Pelora? Share your invite link.', invite: 'Invite', more: 'Invite details' },
})

/** Only an offer, so it is silent until it has its link, when that fails, and during the tour. */
export function InviteNudge({ className }: { className?: string }) {
  const { locale } = useLocale()
  const texts = INVITE_NUDGE_TEXTS[locale]
  // Only the data is read: a first load that is still running and one that failed both leave it
  // undefined, and both hide the nudge.
  const referral = useQuery(referralQuery()).data
  const tourStep = useTourStep()
  // Stands after the hooks, which must run in the same order on every render.
  if (!referral || tourStep) return null

  // Copying is the fallback for a device without a usable share sheet. A sheet that was opened and
  // closed again still counts as true, so nothing is copied then.
  const share = () =>
    openShareSheet(inviteShareText(locale, referral)) || copyInviteLink(referral.link, locale)
  return (
    <Notice data-testid="invite-nudge" icon={<UserPlus />} className={className}>
      {texts.again}
      <div className="tools mt-2">
        <Button variant="outline" size="sm" onClick={share}>
          {texts.invite}
        </Button>
        <Button asChild variant="ghost" size="sm">
          <Link to="/profil" hash="davet">
            {texts.more}
          </Link>
        </Button>
      </div>
    </Notice>
  )
}
