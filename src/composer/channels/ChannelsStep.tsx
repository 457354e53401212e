/*
 * Draws the composer's third step, where the person chooses the accounts that the post goes to.
 * `useChannels` supplies the accounts and the platforms' statuses and keeps the draft's selection
 * in step with them. The picker shows that selection, and its presses are written back with
 * `changeDraft`. For a shop desk the row for stores stands above the accounts.
 */
import { changeDraft, useWordlessDraft } from '#composer/draft/draft-store.ts'
import { PlatformTextsSection } from '#composer/platform-texts/PlatformTextsSection.tsx'
import { ComposerStep } from '#composer/screen/ComposerStep.tsx'
import { startPlatformConnect } from '#connections/start-connecting.ts'
import { canOpenInApp } from '#core/browser/native-bridge.ts'
import { defineTexts } from '#core/config/locale.ts'
import type { PlatformId } from '#core/config/platforms.ts'
import { Loaded } from '#core/data/Loaded.tsx'
import { useRight } from '#core/session/use-right.ts'
import { lazyPart } from '#core/ui/lazy-part.tsx'
import { toast } from '#core/ui/overlay/toast.ts'
import { Skeleton } from '#core/ui/status/Skeleton.tsx'
import { useTexts } from '#locale/use-locale.ts'
import { usePostWords } from '#locale/use-post-words.ts'
import { StoresRow } from '#shopdesk/stores/StoresRow.tsx'
import { ChannelPicker } from './ChannelPicker.tsx'
import { connectedPlatformsOf, offeredChannels } from './selection.ts'
import { useChannels } from './use-channels.ts'

/**
 * Each of these parts is a separate import, so the step itself can appear without their code.
 */
const WaitingPages = lazyPart(
  async () => (await import('#connections/accounts/WaitingPages.tsx')).WaitingPages,
)
const DraftVideoLimits = lazyPart(async () => (await import('./DraftVideoLimits.tsx')).DraftVideoLimits)
const DraftToStores = lazyPart(async () => (await import('./DraftToStores.tsx')).DraftToStores)

const TEXTS = defineTexts({
  tr: {
    shopDeskTitle: 'Mağazalar ve sosyal hesaplar',
    notLoaded: 'Bağlı hesaplar yüklenemedi.',
    noDirectWay:
      'Bu platform için doğrudan bağlantı açık değil. Metni kopyalayıp görseli indirerek kendin paylaşabilirsin.',
  },
  en: {
    shopDeskTitle: 'Stores and social accounts',
    notLoaded: "Your connected accounts couldn't be loaded.",
    noDirectWay:
      'Direct connection is not open for this platform. Copy the text and download the image to share it yourself.',
  },
})

export function ChannelsStep({ shopDesk }: { shopDesk: boolean }) {
  const t = usePostWords()
  const texts = useTexts(TEXTS)
  const { platforms, includeFacebook, mediaKind } = useWordlessDraft()
  // Only a plain "no" takes the ways to connect an account away; any other answer leaves them in
  // place.
  const mayConnect = useRight('manage') !== 'no'
  // Needed for its effect as well as its result: a change of `mediaKind` makes it drop the
  // platforms that do not take the new kind.
  const { connections, expired, statuses } = useChannels(mediaKind)
  // The query with its rows reduced to platform ids, which `Loaded` passes on as `connected`.
  // While there is no data it stays undefined, whereas a shop without accounts gives an empty list
  // and still gets the picker.
  const accounts = { ...connections, data: connections.data && connectedPlatformsOf(connections.data) }

  function connectPlatform(platform: PlatformId) {
    // A falsy answer means that no connecting was started, and the person is told how to share by
    // hand.
    if (!startPlatformConnect(platform)) toast.info(texts.noDirectWay)
  }

  // The stores and the platform texts stand outside `Loaded`, so they do not depend on the
  // accounts being loaded.
  return (
    <ComposerStep n={3} title={shopDesk ? texts.shopDeskTitle : t('share.channels')}>
      {shopDesk && (
        <StoresRow className="border-y">
          <DraftToStores fallback={<Skeleton className="h-40" />} />
        </StoresRow>
      )}
      <Loaded query={accounts} failed={texts.notLoaded} waiting={<Skeleton className="h-25 max-w-[440px]" />}>
        {(connected) => (
          <div className="grid grid-cols-1 gap-1">
            {mayConnect && canOpenInApp() && <WaitingPages />}
            <ChannelPicker
              value={platforms}
              onChange={(chosen) => changeDraft({ platforms: chosen, defaultPlatformPicked: true })}
              connected={connected}
              expired={expired}
              mediaKind={mediaKind}
              facebook={{
                selected: includeFacebook,
                // A press on Facebook sets `defaultPlatformPicked` just as one on the other
                // channels does. Without it, `keepUpSelection` could pick a channel again after
                // the person has taken the last one off.
                onToggle: () =>
                  changeDraft({ includeFacebook: !includeFacebook, defaultPlatformPicked: true }),
              }}
              adminStatuses={statuses}
              onConnect={mayConnect ? connectPlatform : undefined}
            />
            {mediaKind === 'video' && <DraftVideoLimits />}
            <div className="text-smallest text-soft">
              {mediaKind === 'image' && <p>{t('share.tiktokVideoOnly')}</p>}
              {offeredChannels({ mediaKind, connected, statuses }).some((id) => !connected.includes(id)) && (
                <p>{t('share.channelsNote')}</p>
              )}
            </div>
          </div>
        )}
      </Loaded>
      <PlatformTextsSection />
    </ComposerStep>
  )
}
