/*
 * Shows the error screen for a failure of the whole frame, with two ways out: trying again and
 * going to the home page. Trying again uses the caller's `reset` where there is one and the error
 * is not a lost module; otherwise the page is loaded anew.
 */
import { House, RefreshCw } from 'lucide-react'
import { Button } from '#core/ui/Button.tsx'
import { isChunkLoadError } from './error-kinds.ts'
import { ErrorScreen } from './ErrorScreen.tsx'
import { useWayBack } from './use-way-back.ts'

/**
 * The same for every error; `waiting` takes its place whenever it is set.
 */
const TEXT =
  'İçeriğiniz ve verileriniz güvende. Sistem geçici bir aksaklık yaşadı. Sayfayı yenileyerek işleminize kaldığınız yerden devam edebilirsiniz.'

/** The last resort, when the frame itself has failed. */
export function RootErrorScreen({ error, reset }: { error?: unknown; reset?: () => void }) {
  // Both ways that load a page go through `leave`, while `reset` is called directly.
  const { waiting, leave } = useWayBack(error)
  // A module that did not come is never asked for again by the same page.
  const retry = reset && !isChunkLoadError(error) ? reset : () => leave(() => location.reload())

  return (
    <main>
      <ErrorScreen title="Bir sorunla karşılaştık" text={waiting ?? TEXT}>
        <div className="mt-6 flex flex-wrap gap-3">
          <Button onClick={() => retry()}>
            <RefreshCw aria-hidden />
            Sayfayı Yenile
          </Button>
          <Button variant="outline" onClick={() => leave(() => location.assign('/'))}>
            <House aria-hidden />
            Ana Sayfaya Dön
          </Button>
        </div>
        <p className="mt-8 text-smallest text-soft">Dovrel Works Pelora Güvenlik Koruması</p>
      </ErrorScreen>
    </main>
  )
}
