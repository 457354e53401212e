/*
 * Keeps the opened photo, the progress and the last failure. `takeFile` loads the converter on
 * demand and touches this state only while its turn is the newest and the component is here.
 */
import { useEffect, useRef, useState } from 'react'
import { useIsHere } from '#core/browser/use-is-here.ts'
import { failAsNotLoaded } from '#media/failures.ts'
import type { ResizerPhoto } from './resizer.ts'

/** The photo in hand. A file that cannot be opened leaves it there. */
export function usePhoto() {
  const [photo, setPhoto] = useState<ResizerPhoto | null>(null)
  const [progress, setProgress] = useState<number | null>(null)
  const [failure, setFailure] = useState<unknown>(null)
  const filesTaken = useRef(0)
  const isHere = useIsHere()

  // Revokes a photo's URL once another replaces it or the component goes.
  useEffect(() => (photo ? () => URL.revokeObjectURL(photo.url) : undefined), [photo])

  async function takeFile(file: File): Promise<void> {
    // Of two conversions that overlap, the file taken last wins.
    const turn = ++filesTaken.current
    const counts = () => isHere() && turn === filesTaken.current
    setFailure(null)
    // Not null, so the work shows before the first report.
    setProgress(1)
    try {
      const { openPhoto } = await import('./open-photo.ts').catch(failAsNotLoaded)
      const opened = await openPhoto(file, (percent) => counts() && setProgress(percent))
      // An overtaken photo never reaches the state, so the effect above would not revoke it.
      if (!counts()) return URL.revokeObjectURL(opened.url)
      setPhoto(opened)
    } catch (error) {
      if (counts()) setFailure(error)
    }
    if (counts()) setProgress(null)
  }

  return { photo, progress, failure, takeFile }
}
