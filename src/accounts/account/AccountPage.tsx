/*
 * Loads the account and lays out its page. `AccountPage` waits for the query and hands the stored
 * account to `AccountScreen`, which keeps the edits of the name form and derives name, photo and
 * address from them once for its children. So header, form and details change together while
 * somebody types. A link with a hash is followed late, when the queries that change the page's
 * height have settled.
 */
import { useQuery } from '@tanstack/react-query'
import { useLocation } from '@tanstack/react-router'
import { useEffect } from 'react'
import { DeleteAccountButton } from '#accounts/session/DeleteAccountButton.tsx'
import { WaysOut } from '#accounts/session/WaysOut.tsx'
import { twoStepStatusQuery } from '#accounts/two-step/queries.ts'
import { TwoStepVerificationCard } from '#accounts/two-step/TwoStepVerificationCard.tsx'
import { readCookies } from '#core/browser/cookie.ts'
import { hasPreviewGateSession } from '#core/config/builder.ts'
import { Loaded } from '#core/data/Loaded.tsx'
import { accountDisplayName, type AccountHome, hasStaffRole } from '#core/session/account.ts'
import { accountHomeQuery } from '#core/session/queries.ts'
import { useUser } from '#core/session/session.ts'
import { useEdits } from '#core/typed/use-edits.ts'
import { RowsSkeleton } from '#core/ui/status/RowsSkeleton.tsx'
import { Skeleton } from '#core/ui/status/Skeleton.tsx'
import { useDictionary } from '#locale/use-dictionary.ts'
import { useTexts } from '#locale/use-locale.ts'
import { AccountDetails } from './AccountDetails.tsx'
import { AccountHeader } from './AccountHeader.tsx'
import { AccountUsage } from './AccountUsage.tsx'
import { Devices } from './Devices.tsx'
import { NameCard } from './NameCard.tsx'
import { ProfileFigures } from './ProfileFigures.tsx'
import { accountSecurityQuery } from './queries.ts'
import { SecurityCenter } from './SecurityCenter.tsx'

const LOAD_FAILED = { tr: 'Hesap bilgileri yüklenemedi.', en: 'Account details could not be loaded.' }

export function AccountPage() {
  const loadFailed = useTexts(LOAD_FAILED)
  const t = useDictionary()
  const home = useQuery(accountHomeQuery())
  return (
    <div className="page pt-3 pb-12">
      <div className="max-w-xl xl:max-w-5xl">
        <Loaded query={home} title={t('settings.account')} failed={loadFailed} waiting={<AccountSkeleton />}>
          {(stored) => <AccountScreen home={stored} />}
        </Loaded>
      </div>
    </div>
  )
}

/**
 * A component of its own, because its hooks need the account: `useEdits` gets the stored values on
 * the first render, with no empty state before them.
 */
function AccountScreen({ home }: { home: AccountHome }) {
  const user = useUser()
  const { nickname, fullName, businessName, avatarData } = home
  // The form is held here rather than in `NameCard`, since the header and the details read its
  // values too.
  const form = useEdits('name', { nickname, fullName, businessName, avatarData })
  const name = accountDisplayName({ ...form.values, fallback: user?.displayName })
  // The stored photo is mostly the own one, which must not come back once it was removed.
  const otherPhoto = (home.photo !== avatarData && home.photo) || user?.profileImageUrl
  // A picked photo is a data address and wins. When the stored photo equals `avatarData` and the
  // user removes it, the form holds '', `otherPhoto` has already left it out, and the user's
  // profile image is shown, if there is one.
  const photo = form.values.avatarData.startsWith('data:') ? form.values.avatarData : otherPhoto
  // The first address that is not empty, tried in this order.
  const email = home.userEmail || user?.primaryEmail || home.entitlement.email
  useAskedPart()

  return (
    <>
      <AccountHeader {...{ home, name, photo, email }} />
      <div className="mt-8 grid grid-cols-1 items-start gap-12 xl:grid-cols-2 xl:gap-x-18">
        <div className="grid grid-cols-1 gap-12">
          <NameCard {...{ form, name, photo }} isMember={home.isMember} />
          <AccountDetails {...{ home, email }} names={form.values} />
        </div>
        <div className="grid grid-cols-1 gap-12">
          <TwoStepVerificationCard />
          <SecurityCenter />
          <Devices email={email} />
        </div>
        <div className="col-span-full divide-y border-y">
          <AccountUsage stats={home.stats} />
          <ProfileFigures home={home} isStaff={hasStaffRole(home.entitlement)} />
        </div>
        <div id="hesabi-sil">
          {hasPreviewGateSession(readCookies()) ? <DeleteAccountButton /> : <WaysOut />}
        </div>
      </div>
    </>
  )
}

/** Brings the part into view that a link asks for, once what stands above it has its height. */
function useAskedPart(): void {
  // The router gives the hash without its '#', so it can be looked up as an id, such as 'cihazlar'
  // or 'hesabi-sil'.
  const hash = useLocation({ select: (location) => location.hash })
  // Both hooks run while the array is built, before `some` can stop early, so their order stays
  // the same on each render. A failed query is no longer pending, so it does not hold the scroll
  // back for good.
  const isGrowing = [useQuery(accountSecurityQuery()), useQuery(twoStepStatusQuery())].some(
    ({ isPending }) => isPending,
  )
  useEffect(() => {
    // Runs again when the hash changes. A later refetch leaves `isPending` false and so does not
    // pull the reader back. A hash that matches no element does nothing.
    if (hash && !isGrowing) document.getElementById(hash)?.scrollIntoView()
  }, [hash, isGrowing])
}

/**
 * Stands in until the account is there, inside the same page frame, so the layout around it stays
 * put.
 */
function AccountSkeleton() {
  return (
    <div className="grid gap-8">
      <Skeleton className="h-14 w-56" />
      <RowsSkeleton rows={8} />
    </div>
  )
}
