/*
 * Stands between the route and the console and lets a viewer through in steps. The section in the
 * address must be one drawn here, the entitlement must say staff, and AdminUnlockGate must be open
 * before AdminConsole is mounted.
 */
import { useQuery } from '@tanstack/react-query'
import { Link, useSearch } from '@tanstack/react-router'
import { entitlementQuery } from '#core/session/queries.ts'
import { Button } from '#core/ui/Button.tsx'
import { PageHeader } from '#core/ui/page/PageHeader.tsx'
import { Skeleton } from '#core/ui/status/Skeleton.tsx'
import { type AdminSection, isLegacyAdminSection } from './admin-urls.ts'
import { AdminConsole } from './AdminConsole.tsx'
import { AdminUnlockGate } from './AdminUnlockGate.tsx'
import './console.css'

/** The console is Turkish in both languages. */
export function AdminConsolePage() {
  const { bolum } = useSearch({ from: '/admin' })
  // The route redirects other sections before this is drawn; the check also narrows the string to
  // AdminSection for the code below.
  if (!isLegacyAdminSection(bolum)) return null
  return (
    <div lang="tr" className="page pt-3 pb-12">
      <StaffOnly section={bolum} />
    </div>
  )
}

/** It fails closed: an account whose roles cannot be read is no staff. */
function StaffOnly({ section }: { section: AdminSection }) {
  const { data: entitlement, isFetched } = useQuery(entitlementQuery())
  // A first read that failed counts as fetched and leaves no entitlement, so it ends in the
  // refusal below instead of an endless skeleton.
  if (!entitlement && !isFetched) return <Skeleton className="h-48" />
  if (!entitlement?.isStaff) {
    return (
      <>
        <PageHeader title="Yönetim" sub="Bu alan yalnızca sahip ve moda açık." />
        <Button asChild variant="outline">
          <Link to="/">Pelora'ya dön</Link>
        </Button>
      </>
    )
  }
  // The console is a child of the gate, so its polling starts only once the gate draws it. A
  // missing isOwner counts as false.
  return (
    <AdminUnlockGate>
      <AdminConsole section={section} isOwner={Boolean(entitlement.isOwner)} />
    </AdminUnlockGate>
  )
}
