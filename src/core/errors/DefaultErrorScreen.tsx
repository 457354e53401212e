import { useEffect } from 'react'
import { Button } from '#core/ui/Button.tsx'
import { reloadOnceForChunkError } from './chunk-reload.ts'
import { isChunkLoadError, isIgnorableError } from './error-kinds.ts'
import { ErrorScreen } from './ErrorScreen.tsx'
import { friendlyErrorText } from './friendly-error-text.ts'
import { reportClientError, stackOf } from './report-client-error.ts'

/** Stands in the place of a screen that failed. It travels with every page: it must show when nothing else loads. */
export function DefaultErrorScreen({ error }: { error: unknown }) {
  useEffect(() => {
    if (isChunkLoadError(error)) {
      reloadOnceForChunkError()
    } else if (!isIgnorableError(error)) {
      const message = error instanceof Error ? error.message : friendlyErrorText(error)
      reportClientError({ message, stack: stackOf(error) })
    }
  }, [error])

  return (
    <ErrorScreen title="Sayfa açılamadı" text={friendlyErrorText(error)}>
      <Button className="mt-6 justify-self-start" onClick={() => location.reload()}>
        Yeniden dene
      </Button>
    </ErrorScreen>
  )
}
