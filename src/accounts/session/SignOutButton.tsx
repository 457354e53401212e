import { LogOut } from 'lucide-react'
import { useState } from 'react'
import { signOutAndRedirect } from '#core/session/sign-out.ts'
import { WorkingButton } from '#core/ui/WorkingButton.tsx'
import { useDictionary } from '#locale/use-dictionary.ts'

export function SignOutButton() {
  const t = useDictionary()
  const [isPending, setPending] = useState(false)

  function signOut() {
    setPending(true)
    signOutAndRedirect('/login').catch(() => setPending(false))
  }

  return (
    <WorkingButton
      variant="outline"
      className="w-full"
      working={isPending}
      workingLabel={t('share.signingOut')}
      onClick={signOut}
    >
      <LogOut />
      {t('settings.signOut')}
    </WorkingButton>
  )
}
