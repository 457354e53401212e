import { useEffect } from 'react'
import { askNativeBridge } from '#core/browser/native-bridge.ts'
import { useCurrentUser } from '#core/session/session.ts'

/** The phone app's banner ad belongs to signed-in screens, which show it. */
export function PhoneAppEffects() {
  const { user, isPending } = useCurrentUser()
  const isSignedOut = !user && !isPending

  useEffect(() => {
    if (isSignedOut) askNativeBridge((app) => app.setBannerVisible?.(false))
  }, [isSignedOut])

  return null
}
