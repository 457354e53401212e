import { useEffect, useState } from 'react'
import { reloadOnceForChunkError } from './chunk-reload.ts'
import { untilServerAnswers } from './connection.ts'
import { isChunkLoadError, isIgnorableError, isNetworkError } from './error-kinds.ts'
import { friendlyErrorText } from './friendly-error-text.ts'
import { reportClientError, stackOf } from './report-client-error.ts'

const ASKING = 'Bağlantı kontrol ediliyor…'
const OFFLINE = 'İnternet bağlantısı yok. Bağlantı gelince sayfa kendiliğinden açılır.'

/**
 * For an error screen. Its buttons leave the page once the server answers, and until then it says so. A screen that
 * the line has lost needs no press; any other error is reported.
 */
export function useWayBack(error: unknown) {
  const [exit, setExit] = useState<{ go: () => unknown } | undefined>(
    isChunkLoadError(error) || isNetworkError(error) ? { go: reloadOnceForChunkError } : undefined,
  )
  const [isOffline, setOffline] = useState(false)

  useEffect(() => {
    if (isIgnorableError(error)) return
    const message = error instanceof Error ? error.message : friendlyErrorText(error)
    reportClientError({ message, stack: stackOf(error) })
  }, [error])

  useEffect(() => {
    if (!exit) return
    const shown = new AbortController()
    void untilServerAnswers(shown.signal, () => setOffline(true)).then(() => {
      // Reloads that did not help are given up.
      if (!shown.signal.aborted && exit.go() === false) setExit(undefined)
    })
    return () => shown.abort()
  }, [exit])

  function leave(go: () => unknown) {
    setOffline(false)
    setExit({ go })
  }

  return { waiting: exit && (isOffline ? OFFLINE : ASKING), leave }
}
