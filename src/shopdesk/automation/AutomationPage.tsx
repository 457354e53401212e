/*
 * Lays out the automation page from one dashboard query and the app settings. The settings decide
 * which tabs are open, and the remembered choice is matched against them to get the current tab.
 * With a current tab, the page shows the status card, the tab panels and a section for developers;
 * without one, only the webhook events under a plainer title. The query result is handed down to
 * the cards, so they show the same data and the same state of loading.
 */
import { useQuery } from '@tanstack/react-query'
import type { ComponentType, ReactNode } from 'react'
import { useLeftState } from '#core/browser/use-left-state.ts'
import { defineTexts } from '#core/config/locale.ts'
import { useAppSettings } from '#core/settings/app-settings-store.ts'
import { FilterBar } from '#core/ui/form/FilterBar.tsx'
import { lazyPart } from '#core/ui/lazy-part.tsx'
import { Disclosure } from '#core/ui/page/Disclosure.tsx'
import { PageHeader } from '#core/ui/page/PageHeader.tsx'
import { Skeleton } from '#core/ui/status/Skeleton.tsx'
import { useTexts } from '#locale/use-locale.ts'
import { StoreConnectForm } from '#shopdesk/stores/StoreConnectForm.tsx'
import { type AutomationTab, divideAutomations, openAutomationTabs, pickAutomationTab } from './automation.ts'
import { AutomationStatusCard } from './AutomationStatusCard.tsx'
import { AutomationStatusTile } from './AutomationStatusTile.tsx'
import { automationDashboardQuery } from './queries.ts'
import { WebhookEndpointList } from './WebhookEndpointList.tsx'
import { WebhookEventsCard } from './WebhookEventsCard.tsx'
import { XmlFeedImportBox } from './XmlFeedImportBox.tsx'

const TEXTS = defineTexts({
  tr: {
    plainTitle: 'Mağaza otomasyonu',
    title: 'Otomasyon & Akıllı Tetikleyiciler',
    sub: 'Stok koruması, durgun stok eritme ve hava durumuna göre otomatik kampanya taslakları.',
    tabs: {
      webhooks: 'Mağaza ve ürünler',
      dead_stock: 'Ölü Stok Eritme',
      weather: 'Hava Durumu Kampanyası',
    },
    developers: { title: 'Geliştiriciler için', hint: 'Webhook durumu, olayları ve adresleri' },
  },
  en: {
    plainTitle: 'Store automation',
    title: 'Automation & smart triggers',
    sub: 'The stock guard, slow-stock clearance and automatic weather-based campaign drafts.',
    tabs: {
      webhooks: 'Store and products',
      dead_stock: 'Slow-stock clearance',
      weather: 'Weather campaign',
    },
    developers: { title: 'For developers', hint: 'Status, events and addresses of the webhooks' },
  },
})

/**
 * `StoreTab` is loaded with the page, while the other two are fetched by a dynamic import when
 * they are first needed. Each panel is handed a `fallback`, which `StoreTab` ignores because it
 * has nothing to wait for. The record type demands a panel for every `AutomationTab`, so a new tab
 * does not compile without one.
 */
const PANELS: Record<AutomationTab, ComponentType<{ fallback: ReactNode }>> = {
  webhooks: StoreTab,
  dead_stock: lazyPart(async () => (await import('./DeadStockWizard.tsx')).DeadStockWizard),
  weather: lazyPart(async () => (await import('./WeatherCampaignPanel.tsx')).WeatherCampaignPanel),
}

export function AutomationPage() {
  const texts = useTexts(TEXTS)
  const dashboard = useQuery(automationDashboardQuery())
  // The choice may name a tab that the settings do not open, so what is rendered goes by
  // `current`, not by `chosen`.
  const [chosen, setChosen] = useLeftState<AutomationTab>('tab', 'webhooks')
  const open = openAutomationTabs(useAppSettings())
  const current = pickAutomationTab(chosen, open)

  // `current` is also the switch between the two layouts. `tellsFailure` is set only where the
  // events card stands without the status card, which has its own line for a failed load. In the
  // developers' section the webhook items fall back to an empty list, so no tiles stand there
  // until the dashboard has data.
  return (
    <div className="page pt-3 pb-12">
      <PageHeader title={current ? texts.title : texts.plainTitle} sub={current && texts.sub} />
      <div className="flex flex-wrap items-start gap-x-14 gap-y-8">
        <div className="max-w-2xl min-w-0 grow basis-80">
          {current ? (
            <AutomationStatusCard dashboard={dashboard} />
          ) : (
            <WebhookEventsCard dashboard={dashboard} tellsFailure />
          )}
        </div>
        {current && (
          <div className="max-w-2xl min-w-0 grow-2 basis-lg">
            <FilterBar
              tabs
              label={texts.title}
              className="mb-6 border-b max-md:bleed"
              options={open.map((value) => ({ value, label: texts.tabs[value] }))}
              value={current}
              onChange={setChosen}
            />
            {/* All stay mounted, so that each keeps what was typed and a run goes on behind another tab. */}
            {open.map((tab) => {
              // JSX takes a lower-case tag for an HTML element, so the component needs a
              // capitalised name here.
              const Panel = PANELS[tab]
              // Only `hidden` changes when another tab is chosen. The key is the tab's own name,
              // so a panel keeps its state even if the settings open or close a tab beside it.
              return (
                <div key={tab} role="tabpanel" aria-label={texts.tabs[tab]} hidden={tab !== current}>
                  <Panel fallback={<Skeleton className="h-48" />} />
                </div>
              )
            })}
          </div>
        )}
      </div>
      {current && (
        <Disclosure {...texts.developers} className="mt-10 border-y">
          <div>
            {divideAutomations(dashboard.data?.items ?? []).webhooks.map((item) => (
              <AutomationStatusTile key={item.type} status={item} now={dashboard.dataUpdatedAt} />
            ))}
          </div>
          <WebhookEventsCard dashboard={dashboard} tellsFailure={false} />
          <WebhookEndpointList />
        </Disclosure>
      )}
    </div>
  )
}

/**
 * A function declaration, since `PANELS` refers to it further up, while the module is still being
 * evaluated.
 */
function StoreTab() {
  return (
    <div className="grid grid-cols-1 gap-10">
      <StoreConnectForm />
      <XmlFeedImportBox />
    </div>
  )
}
