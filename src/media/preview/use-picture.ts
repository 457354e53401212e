import { useEffect, useEffectEvent, useState } from 'react'
import { loadPicture, releasePicture, type Picture } from '#media/load-image.ts'

/** The decoded picture at an address. Null for an empty address, while it is read, and when it cannot be. */
export function usePicture(address: string, onFailed?: () => void): Picture | null {
  const [loaded, setLoaded] = useState<{ address: string; picture: Picture } | null>(null)
  const fail = useEffectEvent(() => onFailed?.())

  useEffect(() => {
    if (!address) return
    let isWanted = true
    const loading = loadPicture(address).catch(() => null)
    void loading.then((picture) => isWanted && (picture ? setLoaded({ address, picture }) : fail()))
    return () => {
      isWanted = false
      setLoaded(null)
      void loading.then(releasePicture)
    }
  }, [address])

  return loaded?.address === address ? loaded.picture : null
}
