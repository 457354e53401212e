/*
 * Shows nothing once the session is known, `waiting` for the first eight seconds, and after that a
 * line with a button that reloads the page.
 */
import { type ReactNode, useEffect, useState } from 'react'
import { reloadPage } from '#core/errors/not-loaded.ts'
import { useCurrentUser } from '#core/session/session.ts'
import { Button } from '#core/ui/Button.tsx'
import { useTexts } from '#locale/use-locale.ts'
import { LOGIN_TEXTS } from './login-texts.ts'

const SLOW_SESSION_MS = 8000

/** Says so when the session stays unknown for long. Until then it shows `waiting`. */
export function SlowSessionNote({ waiting }: { waiting?: ReactNode }) {
  const texts = useTexts(LOGIN_TEXTS)
  const { isPending } = useCurrentUser()
  const [isLate, setLate] = useState(false)
  // The clock starts once, on mounting, and is stopped if the note goes away first.
  useEffect(() => {
    const timer = setTimeout(() => setLate(true), SLOW_SESSION_MS)
    return () => clearTimeout(timer)
  }, [])

  // Asked before `isLate`, so a late answer still removes the note.
  if (!isPending) return null
  if (!isLate) return waiting
  return (
    <p lang="tr" role="status" className="flex flex-wrap items-center gap-x-3 text-small text-soft">
      {texts.sessionSlow}
      <Button variant="ghost" size="sm" onClick={reloadPage}>
        {texts.reload}
      </Button>
    </p>
  )
}
