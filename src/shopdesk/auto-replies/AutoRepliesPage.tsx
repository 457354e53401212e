/*
 * Shows the keyword rules, the form for a new one and the log of sent replies, all but the form
 * fed by a single query. Loaded holds back the three parts until that query has data, and the line
 * under the title stays empty until then as well. The log gets the time of the last load as its
 * "now".
 */
import { useQuery } from '@tanstack/react-query'
import { Loaded } from '#core/data/Loaded.tsx'
import { useAppSettings } from '#core/settings/app-settings-store.ts'
import { ShellPageHeader } from '#core/ui/page/ShellPageHeader.tsx'
import { RowsSkeleton } from '#core/ui/status/RowsSkeleton.tsx'
import { AutoReplyLog } from './AutoReplyLog.tsx'
import type { AutoReplyCount } from './keyword-rule.ts'
import { NewRuleForm } from './NewRuleForm.tsx'
import { keywordRulesQuery } from './queries.ts'
import { RuleTable } from './RuleTable.tsx'

/**
 * A negative cap means no limit, so only the count is shown: 3 sent reads "3 / 50" with a cap of
 * 50 and "3" with a cap of -1. While the feature is off the count is left out, as nothing is sent.
 */
function introOf({ sentToday, dailyCap }: AutoReplyCount, isOn: boolean): string {
  const count = dailyCap < 0 ? sentToday : `${sentToday} / ${dailyCap}`
  if (!isOn) return 'Otomatik yanıtlar şu anda kapalı: kuralların durur, ama hiçbir yanıt gitmez.'
  return `Anahtar kelimeye göre hazır yanıt. "Otomatik gönder" açık kurallar kendiliğinden gider, yalnız Instagram'da (bugün ${count}).`
}

export function AutoRepliesPage() {
  const list = useQuery(keywordRulesQuery())
  const isOn = useAppSettings().feature_price_dm_assistant
  return (
    <div lang="tr" className="page pt-3 pb-12">
      <ShellPageHeader title="Otomatik yanıtlar" sub={list.data && introOf(list.data, isOn)} />
      <Loaded query={list} failed="Kurallar yüklenemedi." waiting={<RowsSkeleton />}>
        {({ rules, otherPrices, log }) => (
          <div className="grid grid-cols-1 items-start gap-x-12 gap-y-8 lg:grid-cols-[minmax(0,1fr)_22rem] lg:grid-rows-[auto_1fr]">
            <RuleTable rules={rules} otherPrices={otherPrices} />
            <NewRuleForm className="lg:row-span-2" />
            <AutoReplyLog log={log} now={list.dataUpdatedAt} />
          </div>
        )}
      </Loaded>
    </div>
  )
}
