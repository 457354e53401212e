/*
 * Draws the staff console: a row of tabs for the sections open to the viewer, and below it the
 * body of the section named in the address. Choosing a tab only navigates; the new search value
 * comes back as the section prop and selects the body. The component therefore keeps no state of
 * its own about which section is open.
 */
import { useQuery } from '@tanstack/react-query'
import { useNavigate } from '@tanstack/react-router'
import { type ReactNode, useId } from 'react'
import { FilterBar } from '#core/ui/form/FilterBar.tsx'
import { PageHeader } from '#core/ui/page/PageHeader.tsx'
import type { AdminSection } from './admin-urls.ts'
import { CommunityModerationPanel } from './CommunityModerationPanel.tsx'
import { ConnectLogPanel } from './ConnectLogPanel.tsx'
import { ADMIN_SECTION_LABELS, visibleSections } from './console.ts'
import { ErrorAndHealthPanel } from './errors/ErrorAndHealthPanel.tsx'
import { AdminKpiStrip } from './health/AdminKpiStrip.tsx'
import { HealthSummaryCard } from './health/HealthSummaryCard.tsx'
import { adminDataQuery } from './queries.ts'
import { NotificationOutboxPanel } from './queues/NotificationOutboxPanel.tsx'
import { PublishQueuePanel } from './queues/PublishQueuePanel.tsx'

/**
 * The Record type demands a body for each section, so a new one in LEGACY_ADMIN_SECTIONS does not
 * compile until it is added here. These are elements, not mounted components: a panel starts its
 * queries only when its section is drawn.
 */
const BODIES: Record<AdminSection, ReactNode> = {
  rapor: (
    <>
      <AdminKpiStrip />
      <HealthSummaryCard />
    </>
  ),
  hatalar: <ErrorAndHealthPanel focus="hatalar" />,
  erisim: <ErrorAndHealthPanel focus="erisim" />,
  gunluk: <ConnectLogPanel />,
  publish_queue: <PublishQueuePanel />,
  outbox: <NotificationOutboxPanel />,
  topluluk: <CommunityModerationPanel />,
}

export function AdminConsole({ section, isOwner }: { section: AdminSection; isOwner: boolean }) {
  // Ties the tab row to the panel below, through controls and the panel's id.
  const bodyId = useId()
  const navigate = useNavigate()
  // Staff who are not the owner get two tabs, 'rapor' and 'hatalar'.
  const sections = visibleSections(isOwner)
  // Polled in every section, so that the end of an unlock is noticed wherever one stands.
  useQuery(adminDataQuery())

  // The section comes from the address, so it may be one without a tab for this viewer, such as
  // 'outbox' for a moderator. The includes check then shows a refusal, and the panel is never
  // mounted.
  return (
    <>
      <PageHeader title="Yönetim" />
      <FilterBar
        tabs
        label="Yönetim bölümleri"
        controls={bodyId}
        className="staff-tabs"
        options={sections.map((value) => ({ value, label: ADMIN_SECTION_LABELS[value] }))}
        value={section}
        onChange={(bolum) => void navigate({ to: '/admin', search: { bolum } })}
      />
      <div id={bodyId} role="tabpanel" aria-label={ADMIN_SECTION_LABELS[section]} className="staff-body">
        {sections.includes(section) ? (
          BODIES[section]
        ) : (
          <p className="text-soft">Bu bölüm yalnızca sahibe açık.</p>
        )}
      </div>
    </>
  )
}
