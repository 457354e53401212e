import { useEffect, useState } from 'react'
import { tabStorage } from '#core/browser/storage.ts'
import { reloadPage } from '#core/errors/not-loaded.ts'
import { clearBearerToken, getBearerToken, writeBearerToken } from '#core/session/bearer-token.ts'
import { signOutAndRedirect } from '#core/session/sign-out.ts'
import { Button } from '#core/ui/Button.tsx'

/** The token goes last: without it, a session that only the token carries would live on at the server. */
async function resetSession(): Promise<void> {
  const token = getBearerToken()
  tabStorage.clear()
  writeBearerToken(token)
  await signOutAndRedirect('/').finally(clearBearerToken)
}

/** A repair that anybody can be sent to: forgets what the tab has kept, and signs out. */
export function SessionResetPage() {
  const [hasFailed, setFailed] = useState(false)
  useEffect(() => {
    resetSession().catch(() => setFailed(true))
  }, [])

  return (
    <main lang="tr" className="grid min-h-dvh place-content-center justify-items-center gap-4 px-edge">
      <h1 aria-live="polite" className="text-center text-small text-soft">
        {hasFailed ? 'Oturum kapanmadı. Tekrar dene.' : 'Oturum sıfırlanıyor, yönlendiriliyorsunuz...'}
      </h1>
      {hasFailed && (
        <Button variant="outline" onClick={reloadPage}>
          Yeniden dene
        </Button>
      )}
    </main>
  )
}
