/*
 * Builds the profile page from two queries: the profile, which the page waits for, and the
 * account's home, which may come later. ProfileScreen holds the one set of edits that the header
 * and the form share, and decides from the entitlement whether the viewer is treated as owner. The
 * column with the team and invitations can also be reached by a hash in the address, for which it
 * does its own scrolling.
 */
import { useQuery } from '@tanstack/react-query'
import { useLocation } from '@tanstack/react-router'
import { useEffect, useRef } from 'react'
import { ProfileFigures } from '#accounts/account/ProfileFigures.tsx'
import { InviteCard } from '#accounts/invites/InviteCard.tsx'
import { TeamCard } from '#accounts/team/TeamCard.tsx'
import type { ProfileRead } from '#business/business-profile.ts'
import { profileQuery } from '#business/queries.ts'
import { defineTexts } from '#core/config/locale.ts'
import { Loaded } from '#core/data/Loaded.tsx'
import { type AccountHome, hasStaffRole } from '#core/session/account.ts'
import { accountHomeQuery } from '#core/session/queries.ts'
import { verdictIn } from '#core/session/rights.ts'
import { useEdits } from '#core/typed/use-edits.ts'
import { RowsSkeleton } from '#core/ui/status/RowsSkeleton.tsx'
import { Skeleton } from '#core/ui/status/Skeleton.tsx'
import { useDictionary } from '#locale/use-dictionary.ts'
import { useTexts } from '#locale/use-locale.ts'
import { businessDetailsOf } from './business-details.ts'
import { BusinessForm } from './BusinessForm.tsx'
import { ProfileHeader } from './ProfileHeader.tsx'
import { PublicFace } from './PublicFace.tsx'

const LOAD_FAILED = defineTexts({ tr: 'Profil açılamadı.', en: 'The profile could not be opened.' })

/** Long enough for the router's own scrolling to have ended. */
const ANCHOR_DELAY_MS = 200

export function ProfilePage() {
  const loadFailed = useTexts(LOAD_FAILED)
  const t = useDictionary()
  const profile = useQuery(profileQuery())
  // Only the data is taken: while this query loads or if it fails, `home` is undefined and the
  // profile is shown all the same.
  const home = useQuery(accountHomeQuery()).data
  return (
    <div className="page pt-3 pb-12">
      <div className="max-w-xl xl:max-w-5xl">
        <Loaded query={profile} title={t('nav.profile')} failed={loadFailed} waiting={<ProfileSkeleton />}>
          {(read) => <ProfileScreen {...read} home={home} />}
        </Loaded>
      </div>
    </div>
  )
}

function ProfileScreen({ profile, entitlement, home }: ProfileRead & { home?: AccountHome }) {
  // Held here, above both users: the name in the header follows each keystroke in the form. The
  // location below comes from `profile` instead, so it changes only after a save.
  const form = useEdits('profile', businessDetailsOf(profile))
  // Any verdict but 'yes' gives the member's view, so an undecided one does not open the owner's
  // fields.
  const isOwner = verdictIn(entitlement, 'manage') === 'yes'
  return (
    <>
      <ProfileHeader
        home={home}
        businessName={form.values.businessName}
        location={profile.location}
        isOwner={isOwner}
        shopPhoto={profile.avatarData}
      />
      <div className="mt-8 grid grid-cols-1 items-start gap-12 xl:grid-cols-2 xl:gap-x-18">
        <div className="grid grid-cols-1 gap-6">
          <BusinessForm form={form} isOwner={isOwner} />
          <PublicFace isOwner={isOwner} />
        </div>
        <People />
        <div className="col-span-full border-y">
          <ProfileFigures home={home} isStaff={hasStaffRole(entitlement)} />
        </div>
      </div>
    </>
  )
}

/**
 * The wrapper carries the id that the hash names, and the scroll margin keeps its top clear of the
 * window's edge.
 */
function People() {
  const column = useRef<HTMLDivElement>(null)
  // The router gives the hash without its '#'. Selecting a boolean means that a change between two
  // other hashes does not render this column again.
  const isWanted = useLocation({ select: ({ hash }) => hash === 'davet' })
  // Runs on mount and whenever isWanted changes. Following the same link a second time, with the
  // hash already there, does not scroll again.
  useEffect(() => {
    if (!isWanted) return
    // The ref is read when the timer fires, not when it is set, and `?.` covers a column that is
    // gone by then.
    const timer = setTimeout(() => column.current?.scrollIntoView({ behavior: 'smooth' }), ANCHOR_DELAY_MS)
    // Cancels the pending scroll if the page is left or the hash changes within the delay, so the
    // viewer is not pulled back to this column.
    return () => clearTimeout(timer)
  }, [isWanted])

  return (
    <div ref={column} id="davet" className="grid scroll-mt-24 grid-cols-1 gap-12">
      <TeamCard />
      <InviteCard />
    </div>
  )
}

/**
 * Stands in for the header and the rows of details, so that the page has roughly its shape while
 * the profile loads.
 */
function ProfileSkeleton() {
  return (
    <div className="grid gap-8">
      <Skeleton className="h-16 w-56" />
      <RowsSkeleton rows={8} />
    </div>
  )
}
