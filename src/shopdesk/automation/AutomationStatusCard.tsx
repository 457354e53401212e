/*
 * Shows the state of the shop's automations as a list of tiles, with a button that loads them
 * again. It runs no query itself: the page passes in the result, and `refetch` renews it for all
 * that share it. `Loaded` covers the waiting and the failed state, and the tiles are drawn once
 * there are items.
 */
import type { UseQueryResult } from '@tanstack/react-query'
import { RefreshCw } from 'lucide-react'
import { defineTexts } from '#core/config/locale.ts'
import { Loaded } from '#core/data/Loaded.tsx'
import { FailureLine } from '#core/errors/FailureLine.tsx'
import { Button } from '#core/ui/Button.tsx'
import { EmptyNote } from '#core/ui/status/EmptyNote.tsx'
import { RowsSkeleton } from '#core/ui/status/RowsSkeleton.tsx'
import { Spinner } from '#core/ui/status/Spinner.tsx'
import { useTexts } from '#locale/use-locale.ts'
import { type AutomationDashboard, divideAutomations } from './automation.ts'
import { AutomationStatusTile } from './AutomationStatusTile.tsx'

const TEXTS = defineTexts({
  tr: {
    title: 'Otomasyon Durum ve Çalışma Kayıtları',
    line: 'Tüm tetikleyicilerin gerçek çalışma durumu, son çalışma zamanı, işlenen öğe sayısı ve hata raporu.',
    refresh: 'Yenile',
    failed: 'Otomasyon yüklenemedi.',
    empty: 'Otomasyon kaydı bulunamadı.',
  },
  en: {
    title: 'Automation status and run log',
    line: 'The real status of every trigger: last run time, items processed and error report.',
    refresh: 'Refresh',
    failed: "Couldn't load automation.",
    empty: 'No automation records found.',
  },
})

/**
 * The button is disabled only during the first load, when `isLoading` is true. A later refetch
 * sets only `isFetching`, which turns the icon into a spinner and leaves the list in place. If
 * that refetch fails, the query keeps its old data along with the error, so the failure line
 * appears above tiles that are still shown. The tiles measure "now" from `dataUpdatedAt`, the
 * moment of the last successful load, so their times do not move on by themselves in between.
 */
export function AutomationStatusCard({ dashboard }: { dashboard: UseQueryResult<AutomationDashboard> }) {
  const texts = useTexts(TEXTS)
  return (
    <section>
      <div className="flex flex-wrap items-center justify-between gap-x-3 border-b-2 border-ink pb-2">
        <h2 className="min-w-0 flex-[1_1_11rem] text-name">{texts.title}</h2>
        <Button variant="ghost" size="sm" disabled={dashboard.isLoading} onClick={() => dashboard.refetch()}>
          {dashboard.isFetching ? <Spinner /> : <RefreshCw />}
          {texts.refresh}
        </Button>
      </div>
      <Loaded query={dashboard} failed={texts.failed} waiting={<RowsSkeleton className="*:h-15" />}>
        {({ items }) => (
          <>
            <FailureLine error={dashboard.error} fallback={texts.failed} />
            {items.length === 0 && <EmptyNote>{texts.empty}</EmptyNote>}
            {divideAutomations(items).own.map((item) => (
              <AutomationStatusTile key={item.type} status={item} now={dashboard.dataUpdatedAt} />
            ))}
          </>
        )}
      </Loaded>
      <p className="mt-2 text-smallest text-soft">{texts.line}</p>
    </section>
  )
}
