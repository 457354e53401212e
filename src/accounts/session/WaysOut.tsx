import { cx } from '#core/ui/cx.ts'
import { DeleteAccountButton } from './DeleteAccountButton.tsx'
import { SignOutButton } from './SignOutButton.tsx'

/** The end of the settings, the account drawer and the account page. */
export function WaysOut({ className }: { className?: string }) {
  return (
    <div className={cx('grid grid-cols-1 gap-2', className)}>
      <SignOutButton />
      <DeleteAccountButton />
    </div>
  )
}
