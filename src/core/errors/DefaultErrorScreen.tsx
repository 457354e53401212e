import { Button } from '#core/ui/Button.tsx'
import { ErrorScreen } from './ErrorScreen.tsx'
import { friendlyErrorText } from './friendly-error-text.ts'
import { useCrashReport } from './use-crash-report.ts'

/** Stands in the place of a screen that failed. It travels with every page: it must show when nothing else loads. */
export function DefaultErrorScreen({ error }: { error: unknown }) {
  useCrashReport(error)

  return (
    <ErrorScreen title="Sayfa açılamadı" text={friendlyErrorText(error)}>
      <Button className="mt-6 justify-self-start" onClick={() => location.reload()}>
        Yeniden dene
      </Button>
    </ErrorScreen>
  )
}
