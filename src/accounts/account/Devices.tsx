/*
 * Lists the open sessions of the account and gathers what belongs beside them: the password form,
 * the download of the account's data and the way to its deletion. One security query feeds both
 * the list and the password form. The download does not depend on it and works even when the list
 * fails to load.
 */
import { useQuery } from '@tanstack/react-query'
import { Link } from '@tanstack/react-router'
import { Download } from 'lucide-react'
import { defineTexts } from '#core/config/locale.ts'
import { Loaded } from '#core/data/Loaded.tsx'
import { useChange } from '#core/data/use-change.ts'
import { Button } from '#core/ui/Button.tsx'
import { SettingsRow } from '#core/ui/page/SettingsRow.tsx'
import { Skeleton } from '#core/ui/status/Skeleton.tsx'
import { WorkingButton } from '#core/ui/WorkingButton.tsx'
import { useLocale, useTexts } from '#locale/use-locale.ts'
import { isFileLost, saveAndTell } from '#media/save/save-file.ts'
import { AccountSection } from './AccountSection.tsx'
import { NewPassword } from './NewPassword.tsx'
import { accountSecurityQuery, exportDataMutation } from './queries.ts'

const TEXTS = defineTexts({
  tr: {
    title: 'Cihazlar',
    description: 'Bu hesapta açık oturumlar. Şifre ve oturum anahtarı gösterilmez.',
    none: 'Açık oturum yok.',
    failed: 'Cihazlar yüklenemedi.',
    download: 'Verilerimi indir',
    noPhotos: 'Dosyada fotoğraf yok; her gönderinin sayfası kendi fotoğrafını kaydeder.',
    notDownloaded: 'Veriler indirilemedi',
    deletion: 'Veri silme',
  },
  en: {
    title: 'Devices',
    description: 'Open sessions on this account. Passwords and session keys are never shown.',
    none: 'No open sessions.',
    failed: 'Your devices could not be loaded.',
    download: 'Download my data',
    noPhotos: 'The file holds no photos; each post’s page saves its own.',
    notDownloaded: 'Your data could not be downloaded',
    deletion: 'Data deletion',
  },
})

export function Devices({ email }: { email: string }) {
  const { locale } = useLocale()
  const texts = TEXTS[locale]
  // The password form waits until this query has settled, so it does not open in one form and then
  // switch to another. If the query fails, the data is undefined, and comparing with `false`
  // treats the address as confirmed and the password as not the first. An empty list gets a
  // sentence of its own, apart from the failure text.
  const security = useQuery(accountSecurityQuery())
  return (
    <AccountSection id="cihazlar" title={texts.title} description={texts.description}>
      <Loaded query={security} failed={texts.failed} waiting={<Skeleton className="h-12" />}>
        {({ devices }) => (
          <div className="divide-y">
            {devices.map(({ id, label, seen }) => (
              <SettingsRow key={id} label={label} value={seen} />
            ))}
            {devices.length === 0 && <p className="text-soft">{texts.none}</p>}
          </div>
        )}
      </Loaded>
      {!security.isPending && (
        <div className="mt-4">
          <NewPassword
            email={email}
            isConfirmed={security.data?.emailConfirmed !== false}
            isFirst={security.data?.hasPassword === false}
          />
        </div>
      )}
      <p className="mt-8 mb-3 text-small text-soft">{texts.noPhotos}</p>
      <div className="tools">
        <DownloadData />
        <Button asChild variant="ghost">
          <Link to={locale === 'en' ? '/data-deletion' : '/veri-silme'}>{texts.deletion}</Link>
        </Button>
      </div>
    </AccountSection>
  )
}

/**
 * Separate from `Devices`, so starting a download redraws only this button and not the list.
 */
function DownloadData() {
  const texts = useTexts(TEXTS)
  // The data is fetched by a mutation, so it is requested on a click and not when the page opens.
  const { send, isPending } = useChange(exportDataMutation(), {
    title: texts.notDownloaded,
    // The answer is turned into a file in the browser, indented by two spaces so that a person can
    // read it.
    onDone(data) {
      const file = new Blob([JSON.stringify(data, null, 2)], { type: 'application/json' })
      // Saving is not awaited, so the button's working state covers the request alone.
      void saveAndTell(file, 'dovrel-works-verilerim.json')
    },
  })
  // `isFileLost()` is asked first: when it returns true, `send` is skipped and no data is
  // requested.
  return (
    <WorkingButton variant="outline" working={isPending} onClick={() => isFileLost() || send()}>
      <Download />
      {texts.download}
    </WorkingButton>
  )
}
