/*
 * Switches the text tab among the platforms whose accounts can be used, in the order of
 * PLATFORM_SPECS.
 */
import { usePlatformStatuses } from '#connections/platform-status-query.ts'
import { FilterBar } from '#core/ui/form/FilterBar.tsx'
import { PLATFORM_SPECS } from '#media/platform-specs.ts'
import { usePostDetail } from '#posts/detail/post-detail.ts'

export function PlatformTextTabs({ controls }: { controls: string }) {
  const { accounts, textTab, setTextTab } = usePostDetail()
  const statuses = usePlatformStatuses()
  // A linked account without a known status counts as active, so its tab does not wait for the
  // statuses.
  const usable = PLATFORM_SPECS.filter(
    ({ id }) => accounts.linked.includes(id) && (statuses[id] ?? 'aktif') === 'aktif',
  )
  // Tests usable, because tabs takes in Instagram even when no account is usable.
  if (usable.length === 0) return null
  // The caption is edited under Instagram's tab, so the way back to it stands even without that account.
  const tabs = PLATFORM_SPECS.filter((spec) => spec.id === 'instagram' || usable.includes(spec))

  return (
    <FilterBar
      tabs
      label="Platform metinleri"
      controls={controls}
      options={tabs.map(({ id, label }) => ({ value: id, label }))}
      value={textTab}
      onChange={setTextTab}
      className="-mt-2"
    />
  )
}
