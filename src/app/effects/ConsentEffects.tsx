/*
 * Decides from the visitor's choice, the state of the language and the kind of page which consent
 * and outside parts are mounted. The conditions are read anew on each render, so a part comes or
 * goes as soon as one of them changes. Each part sits behind a dynamic import of its own.
 */
import { useAdPage } from '#ads/use-ad-page.ts'
import { usePath } from '#app/shell/use-path.ts'
import { useIsOutsideAllowed } from '#consent/outside-allowed.ts'
import { useAdConsent } from '#consent/read-consent.ts'
import { getNativeBridge } from '#core/browser/native-bridge.ts'
import { isShopDeskHost } from '#core/config/desk.ts'
import { lazyPart } from '#core/ui/lazy-part.tsx'
import { useLocale } from '#locale/use-locale.ts'

const LiveCookieBanner = lazyPart(
  async () => (await import('#consent/LiveCookieBanner.tsx')).LiveCookieBanner,
)
const AdLoaderGate = lazyPart(async () => (await import('#ads/AdLoaderGate.tsx')).AdLoaderGate)
const HostingBeacons = lazyPart(async () => (await import('#analytics/HostingBeacons.tsx')).HostingBeacons)
const PageTranslator = lazyPart(
  async () => (await import('#locale/translator/PageTranslator.tsx')).PageTranslator,
)

/**
 * Android's WebView puts `; wv)` in its user agent, so such a view counts as an app even where
 * there is no native bridge.
 */
const isInApp = () => getNativeBridge() !== undefined || navigator.userAgent.includes('; wv)')

/** The question while it is open, and after a yes all that loads another firm's script. */
export function ConsentEffects() {
  const { choice } = useAdConsent()
  const { needsPick } = useLocale()
  const isOutsideAllowed = useIsOutsideAllowed()
  const adPage = useAdPage()
  // The beacons are mounted on this page too, but as deferred.
  const isShopLanding = usePath() === '/' && isShopDeskHost(location.host)

  return (
    <>
      {!choice && !needsPick && !isInApp() && <LiveCookieBanner />}
      {isOutsideAllowed && <PageTranslator />}
      {isOutsideAllowed && <HostingBeacons deferred={isShopLanding} />}
      {adPage && <AdLoaderGate />}
    </>
  )
}
