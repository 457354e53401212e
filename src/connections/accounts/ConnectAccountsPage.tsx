/*
 * Lays out the screen for connecting accounts and sends each request down the right path. A press
 * in the list reaches requestPlatformConnect, which refuses members, opens a dialog for platforms
 * that need one, and hands the rest to useConnectStart. The single dialog state decides which
 * dialog is open, while usePagePick decides whether the Facebook Page picker stands at the top.
 * Success in the direct dialog or in the picker ends in leadBack, which useConnectStart receives
 * as well.
 */
import { useState } from 'react'
import { connectErrorMessage, OWNER_ONLY } from '#connections/connect-errors.ts'
import { defineTexts } from '#core/config/locale.ts'
import type { PlatformId } from '#core/config/platforms.ts'
import { getDeskFromHost } from '#core/desk/desk-from-host.ts'
import { useRight } from '#core/session/use-right.ts'
import { cx } from '#core/ui/cx.ts'
import { lazyDialog, lazyPart } from '#core/ui/lazy-part.tsx'
import { toast } from '#core/ui/overlay/toast.ts'
import { PageHeader } from '#core/ui/page/PageHeader.tsx'
import { Skeleton } from '#core/ui/status/Skeleton.tsx'
import { useLocale, useTexts } from '#locale/use-locale.ts'
import { AccountList } from './AccountList.tsx'
import { asksInDialog, type DialogPlatform } from './direct-connect.ts'
import { useConnectStart } from './use-connect-start.ts'
import { usePagePick } from './use-page-pick.ts'
import { useWayToPost } from './use-way-to-post.ts'

/**
 * The dynamic import lets a bundler split the dialog from this page's own code. It resolves to the
 * whole module, so the named export has to be picked out, here and in the parts below.
 */
const DirectConnectDialog = lazyDialog(
  async () => (await import('./DirectConnectDialog.tsx')).DirectConnectDialog,
)
const FacebookPagePicker = lazyPart(async () => (await import('./FacebookPagePicker.tsx')).FacebookPagePicker)
const StoreConnectForm = lazyPart(
  async () => (await import('#shopdesk/stores/StoreConnectForm.tsx')).StoreConnectForm,
)
const SupportRequestForm = lazyPart(async () => (await import('./SupportRequestForm.tsx')).SupportRequestForm)
const WhatsAppDialog = lazyDialog(async () => (await import('./WhatsAppDialog.tsx')).WhatsAppDialog)

const TEXTS = defineTexts({
  tr: {
    title: 'Hesaplar',
    sub: 'Paylaşımın doğrudan gideceği hesaplar.',
    footnote: 'İzin ekranı bir kez açılır. Kullanıcı adı tek başına bağlantı değildir.',
  },
  en: {
    title: 'Accounts',
    sub: 'Where your posts go directly.',
    footnote: 'The permission screen opens once. A username alone is not a connection.',
  },
})

/** Stands behind the guard, so it is never rendered on the server and may read the address at once. */
export function ConnectAccountsPage() {
  const { locale } = useLocale()
  const texts = useTexts(TEXTS)
  // Only a plain 'no' makes somebody a member here; for whatever else useRight answers, the page
  // shows the full controls.
  const isMember = useRight('manage') === 'no'
  // One value for all dialogs, so two of them can never be open together. Undefined means that
  // none is.
  const [dialog, setDialog] = useState<DialogPlatform | 'whatsapp'>()
  const { isPicking, end: endPick } = usePagePick()
  const closeDialog = () => setDialog(undefined)
  // Has to come before useConnectStart, which takes it as its argument.
  const leadBack = useWayToPost()
  const { busy, start, stopWaiting } = useConnectStart(leadBack)

  // The right is tested first, so a member gets a message and never a dialog. WhatsApp is tested
  // by name because it has a dialog of its own, apart from the DialogPlatform ones.
  function requestPlatformConnect(platform: PlatformId) {
    if (isMember) toast.error(connectErrorMessage(OWNER_ONLY, locale))
    else if (platform === 'whatsapp' || asksInDialog(platform)) setDialog(platform)
    else start(platform)
  }

  // The server name was typed by hand and goes into a query string, so it is encoded: a slash
  // becomes %2F and an ampersand %26, which keeps it from being read as a further parameter.
  function startMastodon(server: string) {
    closeDialog()
    start('mastodon', `&instance=${encodeURIComponent(server)}`)
  }

  // DirectConnectDialog is rendered all the time and told whether it is open, while WhatsAppDialog
  // exists only as long as it is wanted. The value 'whatsapp' is turned into undefined for the
  // first, whose platform prop does not allow it.
  return (
    <div className="page pb-12">
      <DirectConnectDialog
        open={dialog !== undefined && dialog !== 'whatsapp'}
        platform={dialog === 'whatsapp' ? undefined : dialog}
        onClose={closeDialog}
        onConnected={leadBack}
        onMastodon={startMastodon}
      />
      {dialog === 'whatsapp' && <WhatsAppDialog onClose={closeDialog} />}

      <div className={cx('flow-root pt-3', isPicking && 'field mb-6 pb-6')}>
        <div data-tour="connect">
          <PageHeader title={texts.title} sub={texts.sub} />
        </div>
        {isPicking && (
          <FacebookPagePicker
            fallback={<Skeleton className="h-64 max-w-2xl" />}
            onReconnect={() => requestPlatformConnect('facebook')}
            onEnd={(isConnected) => {
              // Both ways out of the picker end the pick and the waiting; only a connected Page
              // leads the person back, while giving up leaves them on this screen.
              endPick()
              stopWaiting()
              if (isConnected) leadBack()
            }}
          />
        )}
      </div>

      <div className="flex flex-wrap items-start gap-x-18 gap-y-12">
        <div className="grid max-w-2xl min-w-0 grow-3 basis-md grid-cols-1 gap-6">
          {isMember && <MemberNotice />}
          {getDeskFromHost() === 'tarvik' && <StoreConnectForm fallback={<Skeleton className="h-22" />} />}
          <AccountList busy={busy} isPicking={isPicking} onConnect={requestPlatformConnect} />
          <p className="text-small text-soft">{texts.footnote}</p>
        </div>
        <div className="max-w-md min-w-0 grow basis-72">
          <SupportRequestForm fallback={null} />
        </div>
      </div>
    </div>
  )
}

/**
 * Written in Turkish whatever the chosen language, so the section carries its own lang for screen
 * readers.
 */
function MemberNotice() {
  return (
    <section lang="tr">
      <h2 className="text-name">Ekip Üyesi Hesabı</h2>
      <p className="mt-1 text-small text-soft">
        Çalışma alanı yöneticisinin bağladığı sosyal medya hesaplarını kullanabilirsin. Yeni hesap ekleme veya
        çıkarma yetkisi yalnızca çalışma alanı yöneticisindedir.
      </p>
    </section>
  )
}
