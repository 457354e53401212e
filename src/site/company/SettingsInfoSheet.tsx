import { useEffect, useEffectEvent, useRef } from 'react'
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

/** It has a history entry of its own, so that a phone's Back closes the sheet and not the settings. */
export function SettingsInfoSheet({ id, title, onClose }: SettingsInfoSheetProps) {
  const isGoingBack = useRef(false)
  const closed = useEffectEvent(onClose)

  useEffect(() => {
    const address = location.href
    // The router hears neither step: it would take them for navigations and scroll the settings to the top.
    if (history.state?.settingsInfo !== id)
      History.prototype.pushState.call(history, { ...history.state, settingsInfo: id }, '')
    function hearBack(event: PopStateEvent) {
      if (location.href === address) event.stopImmediatePropagation()
      closed()
    }
    window.addEventListener('popstate', hearBack, true)
    return () => window.removeEventListener('popstate', hearBack, true)
  }, [id])

  function close() {
    if (!history.state?.settingsInfo) return onClose()
    // A second press before the step is taken would leave the settings as well.
    if (!isGoingBack.current) history.back()
    isGoingBack.current = true
  }

  return (
    <Dialog title={title} onClose={close}>
      <SettingsInfoContent id={id} />
    </Dialog>
  )
}

function SettingsInfoContent({ id }: { id: SettingsInfoId }) {
  if (id === 'about') return <AboutPage frame="sheet" />
  if (id === 'contact') return <ContactPage frame="sheet" />
  if (id === 'seller') return <SellerDetailsPage />
  return <CentralLegalDocument id={LEGAL_DOC_IDS[id]} />
}
