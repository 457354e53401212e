/*
 * Lays out the notification settings: a switch for this device, one for each kind, the report mail
 * and the campaign section. One query tells whether notifications are on, whether this device is
 * among them, and the choice for each kind. The device and the kinds are saved through separate
 * mutations that share a fallback sentence. The last two parts read and save their own settings.
 */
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
import { NOTIFY_KINDS } from './preferences.ts'
import { ReportMailRow } from './ReportMailRow.tsx'
import {
  devicePushMutation,
  notifyKindMutation,
  notifyPreferencesQuery,
  useNotifyKinds,
} from './settings-queries.ts'
import { SwitchRow } from './SwitchRow.tsx'

const TEXTS = defineTexts({
  tr: {
    notRead: 'Bildirim ayarların okunamadı.',
    silencesAll: 'Kapatırsan tüm cihazlarında susar.',
    closed: 'Bildirimler tüm cihazlarında kapalı.',
  },
  en: {
    notRead: 'Your notification settings could not be read.',
    silencesAll: 'Turning it off silences all your devices.',
    closed: 'Notifications are off on all your devices.',
  },
})

export function NotifySettingsPanel() {
  const t = useDictionary()
  const texts = useTexts(TEXTS)
  const stored = useQuery(notifyPreferencesQuery())
  const fallback = t('notify.unavailable')
  // `enabled` is undefined until the settings arrive, and the device switch is disabled for that
  // time, so no change starts from an unknown state.
  const device = useChange(devicePushMutation(stored.data?.enabled), {
    fallback,
    // The second argument is the value that was asked for, and it alone picks the sentence.
    onDone: (_answer, on) => toast.success(on ? t('notify.opened') : texts.closed),
  })
  // Each change names only its own kind, so two quick flips do not carry old values of one
  // another. That is why these switches need not be disabled while one is saved.
  const kinds = useChange(notifyKindMutation(), { fallback })
  const prefs = useNotifyKinds(stored.data?.prefs)
  // Before an answer the switch stands at off. An answer without `isHere` counts as including this
  // device.
  const { enabled: isOn = false, isHere = true } = stored.data ?? {}
  // Notifications that are on, but not on this device, show an off switch: true && false is false.
  // Flipping it then asks to turn them on, and the hint about silencing all devices appears only
  // when it is on here.
  const ringsHere = isOn && isHere

  // With notifications off, the kinds can still be chosen and only their titles turn soft. The
  // report mail row stands outside Loaded, so it does not depend on the query above it.
  return (
    <div data-testid="notify-settings" className="grid grid-cols-1 gap-3">
      <SwitchRow
        icon={<Bell />}
        label={t('notifyKinds.device')}
        hint={ringsHere ? texts.silencesAll : t('notifyKinds.deviceBody')}
        testId="notify-device"
        checked={ringsHere}
        disabled={device.isPending || stored.isPending}
        onChange={device.send}
      />
      <div>
        <p className="mb-2 text-small text-soft">{t('notifyKinds.sub')}</p>
        <div className="divide-y">
          <Loaded query={stored} failed={texts.notRead} waiting={<RowsSkeleton rows={8} />}>
            {({ enabled }) =>
              NOTIFY_KINDS.map((kind) => (
                <SwitchRow
                  key={kind}
                  label={t(`notifyKinds.${kind}`)}
                  title={!enabled ? <span className="text-soft">{t(`notifyKinds.${kind}`)}</span> : undefined}
                  hint={t(`notifyKinds.${kind}Body`)}
                  testId={`notify-${kind}`}
                  checked={Boolean(prefs[kind])}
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
