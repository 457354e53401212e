/*
 * Shows one automation as a row that unfolds. `statusCodeOf` reduces the status to a code, and
 * that code picks the label, the tone and whether the row starts open. The folded row gives the
 * most useful hint; the details add the last run, its result, the number of items and the last
 * error.
 */
import { defineTexts } from '#core/config/locale.ts'
import { Disclosure } from '#core/ui/page/Disclosure.tsx'
import { ValueList, ValueRow } from '#core/ui/page/ValueList.tsx'
import { Notice } from '#core/ui/status/Notice.tsx'
import { State, type StateTone } from '#core/ui/status/State.tsx'
import { formatWhen } from '#locale/dates.ts'
import { formatCount } from '#locale/numbers.ts'
import { translateServerMessage } from '#locale/server-messages.ts'
import { useLocale } from '#locale/use-locale.ts'
import { type AutomationStatus, type AutomationStatusCode, statusCodeOf } from './automation.ts'

const TEXTS = defineTexts({
  tr: {
    codes: { active: 'Aktif', degraded: 'Sorunlu', off: 'Kapalı' },
    lastRun: 'Son çalışma:',
    never: 'Henüz çalışmadı',
    result: 'Sonuç:',
    success: 'Başarılı',
    error: 'Hata',
    items: 'İşlenen öge:',
  },
  en: {
    codes: { active: 'Active', degraded: 'Degraded', off: 'Off' },
    lastRun: 'Last run:',
    never: 'Not run yet',
    result: 'Result:',
    success: 'Success',
    error: 'Error',
    items: 'Items processed:',
  },
})

/**
 * Keyed by every status code, so a new code does not compile until it has a tone.
 */
const TONES: Record<AutomationStatusCode, StateTone> = { active: 'done', degraded: 'warning', off: 'idle' }

/** Only one that has failed stands open. */
export function AutomationStatusTile({ status, now }: { status: AutomationStatus; now: number }) {
  // The locale itself is needed too, for dates, counts and server messages, so the texts are
  // picked by hand.
  const { locale } = useLocale()
  const texts = TEXTS[locale]
  const { name, description, statusLabel, lastRunAt, lastResult, itemsCount, lastError } = status
  const code = statusCodeOf(status)
  // Left empty for an active automation, so that its hint falls through to the last run. One that
  // is off or degraded shows its translated label instead, and falls back to the run only if that
  // label is empty.
  const explanation = code === 'active' ? '' : translateServerMessage(statusLabel, locale === 'en')
  // Without a run this stays falsy, and both the hint and the details then say that it has not run
  // yet.
  const lastRun = lastRunAt && formatWhen(lastRunAt, locale, now)

  // `lastResult` doubles as the key of its text, so its values must match the names `success` and
  // `error` in `TEXTS`. The error notice depends on `lastError` alone, and can stand beside a
  // successful last result.
  return (
    <Disclosure
      className="border-b [&_summary>span>:first-child]:flex-[1_1_8rem]"
      startsOpen={code === 'degraded'}
      title={name}
      hint={explanation || (lastRun ? `${texts.lastRun} ${lastRun}` : texts.never)}
      note={
        <State pill tone={TONES[code]}>
          {texts.codes[code]}
        </State>
      }
    >
      <div>
        <p className="text-small">{description}</p>
        <ValueList className="mt-1">
          <ValueRow label={texts.lastRun}>{lastRun || texts.never}</ValueRow>
          <ValueRow label={texts.result}>
            {lastResult ? (
              <State tone={lastResult === 'error' ? 'failed' : 'done'}>{texts[lastResult]}</State>
            ) : (
              '—'
            )}
          </ValueRow>
          <ValueRow label={texts.items}>{formatCount(itemsCount, locale)}</ValueRow>
        </ValueList>
        {lastError && (
          <Notice tone="failed" role={undefined} className="mt-2">
            <strong className="text-bad">{texts.error}:</strong> {lastError}
          </Notice>
        )}
      </div>
    </Disclosure>
  )
}
