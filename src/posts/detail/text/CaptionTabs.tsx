/*
 * Switches between the platforms' caption texts, for the editable and the published caption alike;
 * controls is the id of the element that shows the text.
 */
import { FilterBar } from '#core/ui/form/FilterBar.tsx'
import { platformDisplayName } from '#platforms/names.ts'
import { usePostDetail } from '#posts/detail/post-detail.ts'

export function CaptionTabs({ controls }: { controls: string }) {
  const { tabs, tab, choose } = usePostDetail().caption
  // With fewer than two texts there is nothing to switch.
  if (!tab || tabs.length < 2) return null
  return (
    <FilterBar
      tabs
      label="Platform metinleri"
      controls={controls}
      options={tabs.map((value) => ({ value, label: platformDisplayName(value) }))}
      value={tab}
      onChange={choose}
      className="-mt-2"
    />
  )
}
