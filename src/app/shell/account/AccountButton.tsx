/*
 * Draws the button that opens the account panel, in a bare and a named shape. Name and photo come
 * from the account display hook, the role from the entitlement query. The name is empty while it
 * is first read, and its line keeps a minimum height so that the layout does not jump.
 */
import { useQuery } from '@tanstack/react-query'
import { defineTexts } from '#core/config/locale.ts'
import { entitlementQuery } from '#core/session/queries.ts'
import { Avatar } from '#core/ui/Avatar.tsx'
import { useTexts } from '#locale/use-locale.ts'
import { useAccountDisplay } from './use-account-display.ts'

const TEXTS = defineTexts({
  tr: { label: 'Hesap ve ayarlar', member: 'Ekip üyesi', owner: 'Sahip', account: 'Hesap' },
  en: { label: 'Account and settings', member: 'Team member', owner: 'Owner', account: 'Account' },
})

/** The avatar alone in the phone's bar; `named`, at the foot of the sidebar, with name and role beside it. */
export function AccountButton({ named, onClick }: { named?: boolean; onClick: () => void }) {
  const texts = useTexts(TEXTS)
  const { name, photo } = useAccountDisplay()
  // Overrides the freshness for this use of the query alone: an answer younger than 30 seconds is
  // not fetched again on mount.
  const { data: entitlement } = useQuery({ ...entitlementQuery(), staleTime: 30_000 })
  // Membership is tested first, so it wins over `isOwner`. Until the entitlement arrives, the role
  // is "account".
  const role = entitlement?.teamRole === 'member' ? 'member' : entitlement?.isOwner ? 'owner' : 'account'

  return (
    <button
      type="button"
      aria-haspopup="dialog"
      className={named ? 'shell-block' : 'grid size-11 shrink-0 place-items-center rounded-full md:hidden'}
      onClick={onClick}
    >
      <Avatar name={name} photo={photo} />
      {named && (
        <span className="min-w-0">
          <strong translate="no" className="block min-h-[1lh] truncate text-small">
            {name}
          </strong>
          {/* "Hesap" is the beginning of the name that follows. */}
          <span aria-hidden={role === 'account' || undefined} className="block text-smallest text-soft">
            {texts[role]}
          </span>
        </span>
      )}
      <span className="sr-only">{texts.label}</span>
    </button>
  )
}
