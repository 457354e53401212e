/*
 * Offers the groups of the discover feed as tabs and reports the chosen one; the caller holds the
 * value.
 */
import { defineTexts } from '#core/config/locale.ts'
import { SegmentedTabs } from '#core/ui/form/SegmentedTabs.tsx'
import { useTexts } from '#locale/use-locale.ts'
import { DISCOVER_GROUPS, type DiscoverGroup } from './discover.ts'

const TEXTS = defineTexts({
  tr: { label: 'Platform', instagram: 'Instagram', other: 'Diğer Platformlar' },
  en: { label: 'Platform', instagram: 'Instagram', other: 'Other Platforms' },
})

export function DiscoverGroups(choice: { value: DiscoverGroup; onChange: (group: DiscoverGroup) => void }) {
  const texts = useTexts(TEXTS)
  // The tabs follow the order of DISCOVER_GROUPS, and each group needs a text under its own name
  // in both languages.
  const options = DISCOVER_GROUPS.map((value) => ({ value, label: texts[value] }))
  return <SegmentedTabs label={texts.label} options={options} className="mb-4" {...choice} />
}
