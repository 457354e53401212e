/*
 * Adds the host's scripts to the head, at once or after the first input. The set of added
 * addresses belongs to the module, so mounting again adds none twice.
 */
import { useEffect } from 'react'
import { KEY_IN_ADDRESS } from '#consent/key-in-address.ts'
import { afterFirstInput } from '#core/browser/after-first-input.ts'
import { BEACON_URLS } from '#core/config/outside-scripts.ts'

const added = new Set<string>()

function addBeacons(): void {
  // Checked before anything is marked as added, so a later mount can still add the scripts.
  if (KEY_IN_ADDRESS.test(location.search + document.referrer)) return
  for (const src of BEACON_URLS.filter((address) => !added.has(address))) {
    added.add(src)
    document.head.append(Object.assign(document.createElement('script'), { src, defer: true }))
  }
}

/** The host's own count of speed and visits. Mounted only after a yes. */
export function HostingBeacons({ deferred }: { deferred: boolean }) {
  useEffect(() => {
    if (!deferred) return addBeacons()
    const mounted = new AbortController()
    afterFirstInput(addBeacons, mounted.signal)
    return () => mounted.abort()
  }, [deferred])

  return null
}
