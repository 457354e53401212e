import { useEffect, useState } from 'react'
import { useCurrentUser } from '#core/session/session.ts'
import { Button } from '#core/ui/Button.tsx'
import { useTexts } from '#locale/use-locale.ts'
import { LOGIN_TEXTS } from './login-texts.ts'

const SLOW_SESSION_MS = 8000

export function SlowSessionNote() {
  const texts = useTexts(LOGIN_TEXTS)
  const { isPending } = useCurrentUser()
  const [isLate, setLate] = useState(false)
  useEffect(() => {
    const timer = setTimeout(() => setLate(true), SLOW_SESSION_MS)
    return () => clearTimeout(timer)
  }, [])

  if (!isPending || !isLate) return null
  return (
    <p lang="tr" role="status" className="flex flex-wrap items-center gap-x-3 text-small text-soft">
      {texts.sessionSlow}
      <Button variant="ghost" size="sm" onClick={() => location.reload()}>
        {texts.reload}
      </Button>
    </p>
  )
}
