import { useEffect } from 'react'
import { afterFirstInput } from '#core/browser/after-first-input.ts'
import { loadAdScript, removeAdScripts } from './ad-library.ts'
import { useAdReader } from './use-ad-reader.ts'

/** Stands on a page that may carry ads. It loads the network's library at the first input, and takes it away again. */
export function AdLoaderGate() {
  const { seesAds } = useAdReader()

  useEffect(() => {
    if (!seesAds) return
    const allowed = new AbortController()
    afterFirstInput(loadAdScript, allowed.signal, Infinity)
    return () => {
      allowed.abort()
      removeAdScripts()
    }
  }, [seesAds])

  return null
}
