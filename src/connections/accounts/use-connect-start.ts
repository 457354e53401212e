import { useEffect, useState } from 'react'
import { type ConnectablePlatform, openConnectStart } from '#connections/connect.ts'

/** A start from the accounts screen. Its platform is `busy` until the browser has left the page. */
export function useConnectStart() {
  const [busy, setBusy] = useState<ConnectablePlatform>()

  // "Back" on the permission screen may bring this page back as it was left.
  useEffect(() => {
    const rest = () => setBusy(undefined)
    addEventListener('pageshow', rest)
    return () => removeEventListener('pageshow', rest)
  }, [])

  function start(platform: ConnectablePlatform, extraQuery?: string) {
    const { leavesPage } = openConnectStart(platform, extraQuery)
    setBusy(leavesPage ? platform : undefined)
  }

  return { busy, start }
}
