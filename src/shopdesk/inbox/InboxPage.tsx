/*
 * Puts the inbox page together, or says that the feature is off. A setting decides between the
 * two, and the inbox is queried only in the part that is shown when it is on. The query's state
 * drives the skeleton, the failure text and the body, while the header and the cards below stand
 * outside it and show from the start.
 */
import { useQuery } from '@tanstack/react-query'
import { pageUsable } from '#core/browser/page-usable.ts'
import { defineTexts } from '#core/config/locale.ts'
import { Loaded } from '#core/data/Loaded.tsx'
import { useAppSettings } from '#core/settings/app-settings-store.ts'
import { lazyPart } from '#core/ui/lazy-part.tsx'
import { PageHeader } from '#core/ui/page/PageHeader.tsx'
import { RowsSkeleton } from '#core/ui/status/RowsSkeleton.tsx'
import { useTexts } from '#locale/use-locale.ts'
import { AutoReplyOnBanner, RepliesWaitBanner } from './AutoReplyBanner.tsx'
import { InboxBody } from './InboxBody.tsx'
import { InboxIntro } from './InboxIntro.tsx'
import { inboxQuery } from './queries.ts'
import { RefreshInbox } from './RefreshInbox.tsx'
import './inbox.css'

/**
 * Imported on demand, so the code for the automatic rules does not weigh on the first load of the
 * inbox.
 */
const InboxAutoRulesCard = lazyPart(
  async () => (await import('#shopdesk/auto-replies/InboxAutoRulesCard.tsx')).InboxAutoRulesCard,
  pageUsable,
)

const TEXTS = defineTexts({
  tr: {
    title: 'Mesajlar & DM Satış Asistanı',
    refresh: 'Gelen Kutusu Yenile',
    failed: 'Mesajlar yüklenemedi.',
    offTitle: 'Mesajlar & DM Asistanı',
    off: 'Bu özellik yönetim panelinden kapatılmıştır.',
  },
  en: {
    title: 'Messages & DM Sales Assistant',
    refresh: 'Refresh inbox',
    failed: 'Messages could not be loaded.',
    offTitle: 'Messages & DM Assistant',
    off: 'This feature has been turned off in the admin panel.',
  },
})

export function InboxPage() {
  const texts = useTexts(TEXTS)
  const isOn = useAppSettings().feature_price_dm_assistant
  return (
    <div className="page inbox pt-3 pb-12">
      {isOn ? <OpenInbox /> : <PageHeader title={texts.offTitle} sub={texts.off} />}
    </div>
  )
}

/**
 * A component of its own because hooks cannot be called conditionally: with the query in
 * `InboxPage`, the inbox would be read even while the feature is off.
 */
function OpenInbox() {
  const texts = useTexts(TEXTS)
  const inbox = useQuery(inboxQuery())

  // `InboxIntro` gets `inbox.data` directly and so must cope with undefined, unlike `InboxBody`,
  // which is rendered with data only.
  return (
    <>
      <PageHeader
        title={texts.title}
        action={<RefreshInbox label={texts.refresh} compact />}
        className="mb-0"
      />
      <AutoReplyOnBanner />
      <Loaded query={inbox} failed={texts.failed} waiting={<RowsSkeleton rows={6} />}>
        {(data) => <InboxBody inbox={data} />}
      </Loaded>
      <div className="mt-4 grid max-w-3xl grid-cols-1 gap-4">
        <InboxAutoRulesCard />
        <RepliesWaitBanner />
        <InboxIntro inbox={inbox.data} />
      </div>
    </>
  )
}
