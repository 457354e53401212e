import { isInAppView } from '#core/browser/native-bridge.ts'
import { otherAppView } from '#core/browser/other-app.ts'
import { tellNotLoaded } from '#core/errors/not-loaded.ts'

const load = () => import('./follow-in-app.ts')

/**
 * The phone app's web view has no tabs, dials no number and downloads nothing: such links are dead unless the app gets
 * them. In another app's view files may not arrive. It listens from the start, and its code comes meanwhile, so that on a
 * poor line the first press counts too. Returns the function that stops it.
 */
export function followLinksInApps(): (() => void) | undefined {
  const otherApp = otherAppView()
  if (!otherApp && !isInAppView()) return undefined
  // A press asks again, and says so when it does not come.
  load().catch(() => {})

  function follow(event: MouseEvent): void {
    const link = event.target instanceof Element && event.target.closest<HTMLAnchorElement>('a[href]')
    if (!link || event.defaultPrevented) return
    const isFile = link.hasAttribute('download')
    const leavesPage = link.target === '_blank' || !link.protocol.startsWith('http')
    if (!isFile && (otherApp || !leavesPage)) return
    if (otherApp !== 'likely') event.preventDefault()
    load().then(
      ({ followInApp, tellWhereFilesArrive }) => (otherApp ? tellWhereFilesArrive() : followInApp(link)),
      tellNotLoaded,
    )
  }
  document.addEventListener('click', follow)
  return () => document.removeEventListener('click', follow)
}
