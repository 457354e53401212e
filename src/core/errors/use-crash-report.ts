import { useEffect } from 'react'
import { reloadOnceForChunkError } from './chunk-reload.ts'
import { isChunkLoadError, isIgnorableError } from './error-kinds.ts'
import { friendlyErrorText } from './friendly-error-text.ts'
import { reportClientError, stackOf } from './report-client-error.ts'

/** For an error screen: what a boundary has caught never reaches the window's listeners. */
export function useCrashReport(error: unknown): void {
  useEffect(() => {
    if (isChunkLoadError(error)) {
      reloadOnceForChunkError()
    } else if (!isIgnorableError(error)) {
      const message = error instanceof Error ? error.message : friendlyErrorText(error)
      reportClientError({ message, stack: stackOf(error) })
    }
  }, [error])
}
