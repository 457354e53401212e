import { Button } from '#core/ui/Button.tsx'
import { ErrorScreen } from './ErrorScreen.tsx'
import { friendlyErrorText } from './friendly-error-text.ts'
import { useWayBack } from './use-way-back.ts'

/** Stands in the place of a screen that failed. It travels with every page: it must show when nothing else loads. */
export function DefaultErrorScreen({ error }: { error: unknown }) {
  const { waiting, leave } = useWayBack(error)

  return (
    <ErrorScreen title="Sayfa açılamadı" text={waiting ?? friendlyErrorText(error)}>
      <Button className="mt-6 justify-self-start" onClick={() => leave(() => location.reload())}>
        Yeniden dene
      </Button>
    </ErrorScreen>
  )
}
