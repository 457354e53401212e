import { type RegisteredRouter, useRouter } from '@tanstack/react-router'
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

/** The router hears the step back and scrolls to the top, by which time the sheet has gone. */
function keepScrollThroughBack(router: RegisteredRouter): void {
  const [address, top] = [location.href, scrollY]
  const stop = router.subscribe('onRendered', () => {
    stop()
    if (location.href === address) scrollTo({ top })
  })
}

/** It has a history entry of its own, so that a phone's Back closes the sheet and not the settings. */
export function SettingsInfoSheet({ id, title, onClose }: SettingsInfoSheetProps) {
  const router = useRouter()
  const isGoingBack = useRef(false)
  const closed = useEffectEvent(onClose)

  useEffect(() => {
    // Past the router's own `pushState`, which would take this for a navigation.
    if (history.state?.settingsInfo !== id)
      History.prototype.pushState.call(history, { ...history.state, settingsInfo: id }, '')
    keepScrollThroughBack(router)
    const hearBack = () => closed()
    window.addEventListener('popstate', hearBack)
    return () => window.removeEventListener('popstate', hearBack)
  }, [id, router])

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
