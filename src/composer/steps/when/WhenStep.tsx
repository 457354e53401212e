/*
 * Lets the user publish now or pick a later time, and writes both choices to the draft. The switch
 * sits in the step's heading, and the time field and the best-time picks appear only for `later`.
 * Both of these set the same `scheduledAt`.
 */
import { changeDraft, useWordlessDraft } from '#composer/draft/draft-store.ts'
import type { Draft } from '#composer/draft/draft.ts'
import { ComposerStep } from '#composer/screen/ComposerStep.tsx'
import { SegmentedTabs } from '#core/ui/form/SegmentedTabs.tsx'
import { TextField } from '#core/ui/form/TextField.tsx'
import { lazyPart } from '#core/ui/lazy-part.tsx'
import { toDateTimeLocalValue, wallToInstant } from '#locale/dates.ts'
import { usePostWords } from '#locale/use-post-words.ts'
import { defaultScheduleValue } from '#posts/pending-schedule.ts'

const ReachForecast = lazyPart(async () => (await import('./ReachForecast.tsx')).ReachForecast)
const BestTimePicks = lazyPart(
  async () => (await import('#posts/best-hours/BestTimePicks.tsx')).BestTimePicks,
)

/**
 * Outside the component, so the field and the picks share one function that stays the same across
 * renders.
 */
const setTime = (scheduledAt: string) => changeDraft({ scheduledAt })

export function WhenStep() {
  const t = usePostWords()
  const { publishMode, scheduledAt } = useWordlessDraft()

  // The draft may be days old by now, and so may the time that it was once wished for.
  function choose(mode: Draft['publishMode']) {
    // Read once, so the check and the default time are measured from the same moment.
    const now = Date.now()
    // A time that cannot be converted becomes an empty string, which parses to `NaN`. `NaN > now`
    // is false, so it is replaced just like a past time.
    const isAhead = Date.parse(wallToInstant(scheduledAt) ?? '') > now
    // Tomorrow at 10:00 is kept, yesterday at 10:00 gives way to the default. This happens on a
    // switch to either mode.
    changeDraft({ publishMode: mode, scheduledAt: isAhead ? scheduledAt : defaultScheduleValue(now) })
  }

  const modeSwitch = (
    <SegmentedTabs
      label={t('share.schedule')}
      value={publishMode}
      onChange={choose}
      options={[
        { value: 'now', label: t('share.now') },
        { value: 'later', label: t('share.later') },
      ]}
    />
  )

  return (
    <ComposerStep n={4} title={t('share.schedule')} aside={modeSwitch}>
      <ReachForecast />
      {publishMode === 'later' ? (
        <>
          <TextField
            type="datetime-local"
            step={300}
            label={t('share.time')}
            className="max-w-sm"
            value={scheduledAt}
            onValue={setTime}
          />
          <BestTimePicks onPick={setTime} toLocal={toDateTimeLocalValue} />
        </>
      ) : (
        <p className="text-small text-soft">{t('share.laterNote')}</p>
      )}
    </ComposerStep>
  )
}
