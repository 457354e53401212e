import { useQuery } from '@tanstack/react-query'
import { Bell } from 'lucide-react'
import { defineTexts } from '#core/config/locale.ts'
import { Loaded } from '#core/data/Loaded.tsx'
import { useChange } from '#core/data/use-change.ts'
import { toast } from '#core/ui/overlay/toast.ts'
import { RowsSkeleton } from '#core/ui/status/RowsSkeleton.tsx'
import { useDictionary } from '#locale/use-dictionary.ts'
import { useTexts } from '#locale/use-locale.ts'
import { MarketingConsentSection } from './MarketingConsentSection.tsx'
import { DEFAULT_NOTIFY_PREFS, NOTIFY_KINDS } from './preferences.ts'
import { ReportMailRow } from './ReportMailRow.tsx'
import { devicePushMutation, notifyKindMutation, notifyPreferencesQuery } from './settings-queries.ts'
import { SwitchRow } from './SwitchRow.tsx'

const NOT_READ = defineTexts({
  tr: 'Bildirim ayarların okunamadı.',
  en: 'Your notification settings could not be read.',
})

export function NotifySettingsPanel() {
  const t = useDictionary()
  const notRead = useTexts(NOT_READ)
  const stored = useQuery(notifyPreferencesQuery())
  const fallback = t('notify.unavailable')
  const device = useChange(devicePushMutation(stored.data?.enabled), {
    fallback,
    onDone: (_answer, on) => toast.success(t(on ? 'notify.opened' : 'notify.closed')),
  })
  const kinds = useChange(notifyKindMutation(), { fallback })

  return (
    <div data-testid="notify-settings" className="grid grid-cols-1 gap-3">
      <SwitchRow
        icon={<Bell />}
        label={t('notifyKinds.device')}
        hint={t('notifyKinds.deviceBody')}
        testId="notify-device"
        checked={stored.data?.enabled ?? false}
        disabled={device.isPending || stored.isPending}
        onChange={device.send}
      />
      <div>
        <p className="mb-2 text-small text-soft">{t('notifyKinds.sub')}</p>
        <div className="divide-y">
          <Loaded query={stored} failed={notRead} waiting={<RowsSkeleton rows={8} />}>
            {({ enabled, prefs = DEFAULT_NOTIFY_PREFS }) =>
              NOTIFY_KINDS.map((kind) => (
                <SwitchRow
                  key={kind}
                  label={t(`notifyKinds.${kind}`)}
                  title={!enabled ? <span className="text-soft">{t(`notifyKinds.${kind}`)}</span> : undefined}
                  hint={t(`notifyKinds.${kind}Body`)}
                  testId={`notify-${kind}`}
                  checked={Boolean(prefs[kind])}
                  disabled={kinds.isPending}
                  onChange={(on) => kinds.send({ [kind]: on })}
                />
              ))
            }
          </Loaded>
          <ReportMailRow />
        </div>
      </div>
      <MarketingConsentSection />
    </div>
  )
}
