import { useHydrated } from '#core/browser/use-hydrated.ts'
import { Button } from '#core/ui/Button.tsx'
import type { Login } from './use-login.ts'

/** From signing in to signing up and back. It stands above the forms, where no cookie banner can hide it. */
export function OtherWayIn({ login: { view, running, texts, show } }: { login: Login }) {
  const isIdle = useHydrated() && !running
  return (
    <Button
      variant="ghost"
      className="-my-2 self-start text-small"
      disabled={!isIdle}
      onClick={() => show({ view: view === 'signup' ? 'signin' : 'signup' })}
    >
      {view === 'signup' ? texts.haveAccount : texts.noAccount}
    </Button>
  )
}
