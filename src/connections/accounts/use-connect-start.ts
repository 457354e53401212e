import { useQuery } from '@tanstack/react-query'
import { useEffect, useEffectEvent, useState } from 'react'
import type { ConnectablePlatform } from '#connections/connect.ts'
import { hasExpired } from '#connections/expiry.ts'
import { connectionsQuery } from '#connections/queries.ts'
import { openConnectStart } from '#connections/start-connecting.ts'
import { tellConnected } from '#connections/tell-connected.ts'

/**
 * A start from the accounts screen. Its platform is `busy` until the browser has left the page. The phone app connects
 * beside the page instead; `onConnected` is called when the person comes back from there with the account connected.
 */
export function useConnectStart(onConnected: () => void) {
  const [busy, setBusy] = useState<ConnectablePlatform>()
  const [awaited, setAwaited] = useState<ConnectablePlatform>()
  const { data, dataUpdatedAt } = useQuery(connectionsQuery())
  const works = (id?: ConnectablePlatform) =>
    data?.some((one) => one.platform === id && one.oauth && !hasExpired(one, dataUpdatedAt)) ?? false

  // "Back" on the permission screen may bring this page back as it was left.
  useEffect(() => {
    const rest = () => setBusy(undefined)
    addEventListener('pageshow', rest)
    return () => removeEventListener('pageshow', rest)
  }, [])

  const arrived = works(awaited) ? awaited : undefined
  const tell = useEffectEvent((platform: ConnectablePlatform) => {
    void tellConnected(platform)
    onConnected()
  })
  useEffect(() => {
    if (arrived) tell(arrived)
  }, [arrived])

  function start(platform: ConnectablePlatform, extraQuery?: string) {
    setBusy(platform)
    void openConnectStart(platform, extraQuery).then(({ leavesPage }) => {
      if (leavesPage) return
      setBusy(undefined)
      // What works already tells nothing by working still.
      setAwaited(works(platform) ? undefined : platform)
    })
  }

  return { busy, start, stopWaiting: () => setAwaited(undefined) }
}
