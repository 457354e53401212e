/*
 * Signs the person out and sends them to the login page, showing a working state from the press
 * until the page changes.
 */
import { LogOut } from 'lucide-react'
import { useChange } from '#core/data/use-change.ts'
import { signOutAndRedirect } from '#core/session/sign-out.ts'
import { WorkingButton } from '#core/ui/WorkingButton.tsx'
import { useDictionary } from '#locale/use-dictionary.ts'

export function SignOutButton() {
  const t = useDictionary()
  // A failed attempt leaves both flags below false, so the button comes back and can be pressed
  // again.
  const leaving = useChange({ mutationFn: () => signOutAndRedirect('/login') })

  return (
    <WorkingButton
      variant="outline"
      className="w-full"
      // It stays at work until the next page is there.
      working={leaving.isPending || leaving.isSuccess}
      workingLabel={t('share.signingOut')}
      onClick={() => void leaving.send()}
    >
      <LogOut />
      {t('settings.signOut')}
    </WorkingButton>
  )
}
