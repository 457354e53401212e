/*
 * Offers an account's referral code and link for passing on. One query supplies the referral:
 * InviteCard hands it through Loaded to Sharing, and while it is awaited the same Sharing is drawn
 * without data. Sharing turns the referral into a single message, which goes out through the share
 * sheet, through WhatsApp or, once a contact was picked, through the two buttons of SendToContact.
 */
import { useQuery } from '@tanstack/react-query'
import { BookUser, Share2 } from 'lucide-react'
import { useState } from 'react'
import { AccountSection } from '#accounts/account/AccountSection.tsx'
import { whatsappShareUrl } from '#core/config/whatsapp-link.ts'
import { Loaded } from '#core/data/Loaded.tsx'
import { Button } from '#core/ui/Button.tsx'
import { toast } from '#core/ui/overlay/toast.ts'
import { Notice } from '#core/ui/status/Notice.tsx'
import { useLocale, useTexts } from '#locale/use-locale.ts'
import { copyInviteLink } from './copy-invite-link.ts'
import {
  hasContactPicker,
  openShareSheet,
  openShareTarget,
  type PickedContact,
  pickPhoneContact,
} from './device.ts'
import type { ReferralInfo } from './invite-code.ts'
import { INVITE_CARD_TEXTS } from './invite-texts.ts'
import { InviteCode } from './InviteCode.tsx'
import { referralQuery } from './queries.ts'
import { inviteShareText, smsShareUrl } from './share-links.ts'

export function InviteCard() {
  const texts = useTexts(INVITE_CARD_TEXTS)
  const referral = useQuery(referralQuery())
  return (
    <AccountSection title={texts.title} description={texts.body}>
      <Loaded query={referral} failed={texts.error} waiting={<Sharing />}>
        {(info) => <Sharing referral={info} />}
      </Loaded>
    </AccountSection>
  )
}

/**
 * Without a referral the layout is the same, with seven dots for the code and the buttons
 * disabled, so the empty message is not sent.
 */
function Sharing({ referral }: { referral?: ReferralInfo }) {
  const { locale } = useLocale()
  const texts = INVITE_CARD_TEXTS[locale]
  // Undefined until somebody is picked. A later pick that is cancelled sets it to undefined again,
  // which takes the earlier contact's buttons away.
  const [contact, setContact] = useState<PickedContact>()
  const message = referral ? inviteShareText(locale, referral) : ''

  async function pick() {
    // Asked first, because pickPhoneContact gives undefined both for a cancelled pick and for a
    // device without a picker, and only the second deserves the toast.
    if (hasContactPicker()) setContact(await pickPhoneContact())
    else toast(texts.noPicker)
  }

  function share() {
    // The empty number gives a WhatsApp address without a recipient, who is then chosen there.
    if (!openShareSheet(message)) openShareTarget(whatsappShareUrl('', message))
  }

  return (
    <div className="grid grid-cols-1 gap-3">
      <div className="flex flex-wrap items-end gap-x-4">
        <InviteCode label={texts.code} code={referral?.code ?? '•••••••'} />
        <Button
          variant="ghost"
          size="sm"
          disabled={!referral}
          onClick={() => referral && copyInviteLink(referral.link, locale)}
        >
          {texts.copy}
        </Button>
      </div>
      {referral && referral.invited > 0 && <p className="text-small">{texts.invited(referral.invited)}</p>}
      <div className="tools">
        <Button variant="outline" disabled={!referral} onClick={pick}>
          <BookUser />
          {texts.contacts}
        </Button>
        <Button variant="outline" disabled={!referral} onClick={share}>
          <Share2 />
          {texts.share}
        </Button>
      </div>
      {contact && <SendToContact {...contact} message={message} />}
    </div>
  )
}

function SendToContact({ name, phone, message }: PickedContact & { message: string }) {
  const texts = useTexts(INVITE_CARD_TEXTS)
  // Both builders take the phone as it was picked and tidy it themselves: 0532 123 45 67 becomes
  // 05321234567 for SMS and 905321234567 for WhatsApp.
  const ways = Object.entries({ SMS: smsShareUrl, WhatsApp: whatsappShareUrl }).map(([label, addressOf]) => (
    <Button
      key={label}
      variant="outline"
      size="sm"
      onClick={() => openShareTarget(addressOf(phone, message))}
    >
      {label}
    </Button>
  ))
  return (
    <Notice role="status" tone="turn" title={texts.sendTo(name)} action={ways} className="wrap-anywhere">
      {phone}
    </Notice>
  )
}
