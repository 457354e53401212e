/*
 * Asks the photo queue for a turn and opens the tool sheet it names. That happens when a user id
 * is first known, when the browser goes online, and when a weak connection turns good. All three
 * go through the same opener, and both listeners hang on one abort signal.
 */
import { useEffect } from 'react'
import { currentDraft } from '#composer/draft/draft-store.ts'
import { tool as shelf } from '#composer/shelf/shelf.tool.ts'
import { tool as snap } from '#composer/snap/snap.tool.ts'
import { openTool } from '#composer/tools/tool-store.ts'
import { isWeakConnection, networkInformation } from '#core/browser/network.ts'
import { useUser } from '#core/session/session.ts'
import { giveTurn } from './snap-queue.ts'

function openWaitingSheet(): void {
  // A draft that holds a video stops here, before giveTurn is called, so the queue is not asked at
  // all.
  const kind = currentDraft().mediaKind === 'image' && giveTurn()
  if (kind) openTool({ snap, shelf }[kind])
}

/** A queued photo opens its sheet when the composer opens, and when the connection is good again. */
export function useWaitingPhotos(): void {
  const userId = useUser()?.id
  useEffect(() => {
    if (!userId) return
    // Remembered between change events, so that only the step from weak to good opens a sheet:
    // weak, good, good opens it once, on the second event.
    let wasWeak = isWeakConnection()
    function followConnection() {
      if (wasWeak && !isWeakConnection()) openWaitingSheet()
      wasWeak = isWeakConnection()
    }

    const listeners = new AbortController()
    window.addEventListener('online', openWaitingSheet, { signal: listeners.signal })
    networkInformation()?.addEventListener('change', followConnection, { signal: listeners.signal })
    openWaitingSheet()
    // One abort takes off both listeners, so a change of user does not leave a second pair behind.
    return () => listeners.abort()
  }, [userId])
}
