import { useEffect, useState } from 'react'
import type { ConnectablePlatform } from '#connections/connect.ts'
import { openConnectStart } from '#connections/start-connecting.ts'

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
    setBusy(platform)
    void openConnectStart(platform, extraQuery).then(({ leavesPage }) => {
      if (!leavesPage) setBusy(undefined)
    })
  }

  return { busy, start }
}
