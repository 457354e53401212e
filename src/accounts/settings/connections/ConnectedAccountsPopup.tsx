/*
 * Puts together the popup for connected accounts: the account list, the Instagram options, the
 * share credit for the owner, and the own channels in a part that folds open. The right to manage
 * is asked once here and handed down. `SaveSettings` stands at the end for what is edited in the
 * settings form, such as the Instagram options.
 */
import { SaveSettings } from '#accounts/settings/SaveSettings.tsx'
import { defineTexts } from '#core/config/locale.ts'
import { useRight } from '#core/session/use-right.ts'
import { lazyPart } from '#core/ui/lazy-part.tsx'
import { Disclosure } from '#core/ui/page/Disclosure.tsx'
import { PopupSection } from '#core/ui/page/PopupSection.tsx'
import { Skeleton } from '#core/ui/status/Skeleton.tsx'
import { useTexts } from '#locale/use-locale.ts'
import { ConnectedAccountList } from './ConnectedAccountList.tsx'
import { InstagramOptions } from './InstagramOptions.tsx'
import { ShareCreditSettings } from './ShareCreditSettings.tsx'

/**
 * Made once outside the component: a lazy part created during rendering would be a new component
 * type each time, and React would mount it afresh and lose its state.
 */
const OwnChannelsCard = lazyPart<object>(
  async () => (await import('#connections/channels/OwnChannelsCard.tsx')).OwnChannelsCard,
)

const CHANNELS = defineTexts({
  tr: {
    title: 'Kendi kanalların',
    hint: 'Telegram botun, WhatsApp yayın listen ve Google İşletme profilin.',
  },
  en: {
    title: 'Your own channels',
    hint: 'Your Telegram bot, WhatsApp broadcast list and Google Business Profile.',
  },
})

export function ConnectedAccountsPopup() {
  const channels = useTexts(CHANNELS)
  // Anything but a clear `yes` counts as not being the owner, so the owner's controls stay hidden
  // until the right is known.
  const isOwner = useRight('manage') === 'yes'

  return (
    <>
      <ConnectedAccountList isOwner={isOwner} />
      <PopupSection title="Instagram">
        <InstagramOptions />
      </PopupSection>
      {isOwner && <ShareCreditSettings />}
      <Disclosure {...channels} className="border-t">
        <OwnChannelsCard fallback={<Skeleton className="h-48" />} />
      </Disclosure>
      <SaveSettings />
    </>
  )
}
