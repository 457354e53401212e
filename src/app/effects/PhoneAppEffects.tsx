import { useEffect } from 'react'
import { askNativeBridge, openExternalLink } from '#core/browser/native-bridge.ts'
import { HOSTS, isFamilyHost } from '#core/config/hosts.ts'
import { leavePage } from '#core/errors/not-loaded.ts'
import { useCurrentUser } from '#core/session/session.ts'
import { saveAndTell } from '#media/save/save-file.ts'

/** The phone's browser has a session of its own, if any: pages of the family stay in the app, and "back" returns. */
const isOwnPage = ({ protocol, hostname }: HTMLAnchorElement) =>
  protocol.startsWith('http') && isFamilyHost(hostname) && hostname !== HOSTS.sandbox

/** The app's web view has no tabs, dials no number and downloads nothing: such links are dead unless the app gets them. */
function followForApp(event: MouseEvent): void {
  const link = event.target instanceof Element && event.target.closest<HTMLAnchorElement>('a[href]')
  if (!link || event.defaultPrevented) return
  const leavesPage = link.target === '_blank' || !link.protocol.startsWith('http')
  if (!link.hasAttribute('download') && !leavesPage) return
  event.preventDefault()
  if (link.hasAttribute('download')) void saveAndTell(link.href, link.download)
  else if (isOwnPage(link)) void leavePage(() => location.assign(link.href))
  else openExternalLink(link.href)
}

/** What every page does inside the phone app. */
export function PhoneAppEffects() {
  const { user, isPending } = useCurrentUser()
  const isSignedOut = !user && !isPending

  useEffect(() => {
    document.addEventListener('click', followForApp)
    return () => document.removeEventListener('click', followForApp)
  }, [])

  // The banner ad belongs to signed-in screens, which show it.
  useEffect(() => {
    if (isSignedOut) askNativeBridge((app) => app.setBannerVisible?.(false))
  }, [isSignedOut])

  return null
}
