/*
 * Shows the growth tools as tabs under one page header. The settings decide which tools are
 * offered, and the chosen tab decides which panel is visible. The filter bar and the panels are
 * built from the same filtered list, so a tab and its panel come and go together.
 */
import { useId } from 'react'
import { useLeftState } from '#core/browser/use-left-state.ts'
import { useAppSettings } from '#core/settings/app-settings-store.ts'
import { FilterBar } from '#core/ui/form/FilterBar.tsx'
import { PageHeader } from '#core/ui/page/PageHeader.tsx'
import { CommentAnalysis } from './CommentAnalysis.tsx'
import { CompetitorRadar } from './CompetitorRadar.tsx'
import { CreatorMessages } from './CreatorMessages.tsx'
import './growth.css'

/**
 * A `feature` of null means that no setting can switch the tool off. `as const` keeps the literal
 * values: they type the tab state below and let `feature` index the settings.
 */
const TOOLS = [
  { value: 'comments', label: 'Yorumlardan İçerik & İtiraz Analizi', Tool: CommentAnalysis, feature: null },
  {
    value: 'radar',
    label: 'Rakip Radarı (Max 3)',
    Tool: CompetitorRadar,
    feature: 'feature_competitor_radar',
  },
  {
    value: 'influencer',
    label: 'Mikro-Influencer DM Şablonları',
    Tool: CreatorMessages,
    feature: 'feature_influencer_outreach',
  },
] as const

export function GrowthToolsPage() {
  const settings = useAppSettings()
  const panelId = useId()
  const [tab, setTab] = useLeftState<(typeof TOOLS)[number]['value']>('tab', 'comments')
  // The comment analysis has no feature to check, so the default tab 'comments' is there whatever
  // the settings say.
  const offered = TOOLS.filter(({ feature }) => !feature || settings[feature])

  return (
    <div lang="tr" className="growth page pt-3 pb-12">
      <PageHeader
        title="Büyüme & Pazar Radarı"
        sub="Müşteri yorumlarından içerik ve itiraz analizi, rakip kanca takibi ve mikro-influencer iş birliği şablonları."
      />
      <FilterBar
        tabs
        label="Büyüme araçları"
        controls={panelId}
        options={offered}
        value={tab}
        onChange={setTab}
      />
      {/* Every tool stays mounted, and so keeps what was typed, its job and its result. */}
      <div id={panelId}>
        {offered.map(({ value, label, Tool }) => (
          <div key={value} role="tabpanel" aria-label={label} hidden={value !== tab} className="growth-tool">
            <Tool />
          </div>
        ))}
      </div>
    </div>
  )
}
