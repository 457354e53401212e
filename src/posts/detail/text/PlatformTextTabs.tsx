import { usePlatformStatuses } from '#connections/platform-status-query.ts'
import { moveInRadioGroup } from '#core/ui/form/radio-keys.ts'
import { PLATFORM_SPECS } from '#media/platform-specs.ts'
import { usePostDetail } from '#posts/detail/post-detail.ts'

export function PlatformTextTabs({ controls }: { controls: string }) {
  const { accounts, textTab, setTextTab } = usePostDetail()
  const statuses = usePlatformStatuses()
  const usable = PLATFORM_SPECS.filter(
    ({ id }) => accounts.linked.includes(id) && (statuses[id] ?? 'aktif') === 'aktif',
  )
  if (usable.length === 0) return null
  // The caption is edited under Instagram's tab, so the way back to it stands even without that account.
  const tabs = PLATFORM_SPECS.filter((spec) => spec.id === 'instagram' || usable.includes(spec))

  return (
    <div role="tablist" aria-label="Platform metinleri" className="ui-filters -mt-2">
      {tabs.map(({ id, label }) => (
        <button
          key={id}
          type="button"
          role="tab"
          aria-selected={id === textTab}
          aria-controls={controls}
          tabIndex={id === textTab ? 0 : -1}
          className="min-w-6 justify-center"
          onClick={() => setTextTab(id)}
          onKeyDown={moveInRadioGroup}
        >
          {label}
        </button>
      ))}
    </div>
  )
}
