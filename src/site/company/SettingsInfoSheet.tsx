/*
 * Opens one settings text in a dialog under the caller's title and picks its body by id. About,
 * contact and seller have components of their own; the ids left over are looked up in
 * LEGAL_DOC_IDS.
 */
import { Dialog } from '#core/ui/overlay/Dialog.tsx'
import { LEGAL_DOC_IDS } from '#site/meta/legal-docs.ts'
import { AboutPage } from './AboutPage.tsx'
import { CentralLegalDocument } from './CentralLegalDocument.tsx'
import { ContactPage } from './contact/ContactPage.tsx'
import { SellerDetailsPage } from './seller/SellerDetailsPage.tsx'
import type { SettingsInfoId } from './settings-info.ts'

interface SettingsInfoSheetProps {
  id: SettingsInfoId
  title: string
  onClose: () => void
}

export function SettingsInfoSheet({ id, title, onClose }: SettingsInfoSheetProps) {
  return (
    <Dialog title={title} onClose={onClose}>
      <SettingsInfoContent id={id} />
    </Dialog>
  )
}

function SettingsInfoContent({ id }: { id: SettingsInfoId }) {
  if (id === 'about') return <AboutPage frame="sheet" />
  if (id === 'contact') return <ContactPage frame="sheet" />
  if (id === 'seller') return <SellerDetailsPage />
  // The returns above narrow `id`, so a new SettingsInfoId needs an entry in LEGAL_DOC_IDS or a
  // branch of its own.
  return <CentralLegalDocument id={LEGAL_DOC_IDS[id]} />
}
