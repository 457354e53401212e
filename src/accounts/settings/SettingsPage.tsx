/*
 * Builds the full settings page around `SettingsScreen`: a link to the admin console for staff
 * above it, and support, signing out and account deletion as extra rows below the groups. The
 * address can ask for a popup by its fragment, which is looked up here and passed down with a way
 * to remove it. The screen owns the search text and hands it back, so that the extra rows are
 * filtered along with the groups.
 */
import { useQuery } from '@tanstack/react-query'
import { useLocation, useNavigate } from '@tanstack/react-router'
import { useState } from 'react'
import { DeleteAccountButton } from '#accounts/session/DeleteAccountButton.tsx'
import { SignOutButton } from '#accounts/session/SignOutButton.tsx'
import { SupportDialog } from '#accounts/support/SupportDialog.tsx'
import { SupportRow } from '#accounts/support/SupportRow.tsx'
import { profileQuery } from '#business/queries.ts'
import { ADMIN_CONSOLE_ORIGIN } from '#core/config/hosts.ts'
import { SettingsRow } from '#core/ui/page/SettingsRow.tsx'
import { ShellPageHeader } from '#core/ui/page/ShellPageHeader.tsx'
import { useDictionary } from '#locale/use-dictionary.ts'
import { SETTINGS_HASH_POPUPS } from './popups.ts'
import { searchMatch } from './search.ts'
import { SettingsScreen } from './SettingsScreen.tsx'

export function SettingsPage() {
  const t = useDictionary()
  const navigate = useNavigate()
  // A fragment that belongs to no popup gives undefined, and the page opens without one.
  const popup = useLocation({ select: ({ hash }) => SETTINGS_HASH_POPUPS.get(hash) })
  // Undefined until the profile has loaded, so the admin row is absent at first and appears later
  // for staff.
  const isStaff = useQuery(profileQuery()).data?.entitlement.isStaff
  // Kept here, with the dialog outside the searched rows, so that a search which hides the support
  // row does not close the dialog.
  const [isSupportOpen, setSupportOpen] = useState(false)

  // Without its fragment in the address, the same link opens the popup again.
  const forget = () => void navigate({ to: '.', search: true, replace: true, resetScroll: false })

  return (
    <div className="page pt-3 pb-12">
      <ShellPageHeader title={t('settings.title')} />
      <div className="max-w-2xl">
        {isStaff && (
          <div className="mb-4 border-y">
            <SettingsRow
              label={t('settings.admin')}
              link={<a href={ADMIN_CONSOLE_ORIGIN} aria-label={t('settings.admin')} />}
            />
          </div>
        )}
        <SettingsScreen linked={popup && { popup, forget }}>
          {(search) => {
            // Each list mixes Turkish and English words, so a row can be found in either language,
            // whichever one the page is shown in.
            const isSupport = searchMatch(search, 'destek support yardım help')
            const isSignOut = searchMatch(search, 'çıkış sign out')
            const isDeletion = searchMatch(search, 'hesabı sil hesap silme delete account')
            // It must be null and not an empty fragment: `SettingsScreen` takes anything truthy as
            // a find, and an element without content would keep the 'no results' message away.
            if (!isSupport && !isSignOut && !isDeletion) return null
            return (
              <>
                {isSupport && (
                  <div className="border-t">
                    <SupportRow onClick={() => setSupportOpen(true)} />
                  </div>
                )}
                <div className="grid grid-cols-1 gap-2">
                  {isSignOut && <SignOutButton />}
                  {isDeletion && <DeleteAccountButton />}
                </div>
              </>
            )
          }}
        </SettingsScreen>
        <SupportDialog open={isSupportOpen} onOpenChange={setSupportOpen} />
      </div>
    </div>
  )
}
