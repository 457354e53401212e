/*
 * Edits one schedule value through separate date and time fields, with an optional button that
 * takes the suggested time. The parent owns the value: each edit is merged into it, handed to
 * onChange and comes back as a prop. The only state here is the last value made by the fields,
 * which decides whether the line with the chosen time is read aloud.
 */
import { Sparkles } from 'lucide-react'
import { useState } from 'react'
import { defineTexts } from '#core/config/locale.ts'
import { formatDateTime, formatDayTime } from '#locale/dates.ts'
import { useLocale, useTexts } from '#locale/use-locale.ts'
import { changeScheduleValue, splitScheduleValue } from './schedule-value.ts'
import { TimePartField } from './TimePartField.tsx'

const TEXTS = defineTexts({
  tr: {
    suggested: 'Önerilen zaman',
    personal: 'Hesabının en çok etkileşim aldığı saatlerden bir sonraki.',
    general: 'Paylaşım için en iyi saatlerden bir sonraki.',
    applied: ' Otomatik seçildi.',
    day: 'Gün (gg.aa.yyyy)',
    time: 'Saat',
    selected: 'Seçilen',
    zone: 'Türkiye saati',
  },
  en: {
    suggested: 'Suggested time',
    personal: 'The next of the hours when your account gets the most engagement.',
    general: 'The next of the best hours to post.',
    applied: ' Picked automatically.',
    day: 'Day',
    time: 'Time',
    selected: 'Selected',
    zone: 'Turkey time',
  },
})

/**
 * A time the person can take with one press.
 */
interface Suggestion {
  /**
   * Wall text in Turkey, in the same form as the picker's value, since a press passes it to
   * onChange unchanged.
   */
  value: string
  /**
   * Chooses the explanation: the account's own engagement, or hours that are good in general.
   */
  personal: boolean
  /** It is the value only because nobody has named another. */
  applied: boolean
}

interface SchedulePickerProps {
  value: string
  /**
   * Gets the whole value, also when only the date or the time was edited.
   */
  onChange: (value: string) => void
  /** In Turkey, as `YYYY-MM-DD`. */
  today: string
  /**
   * Without it the button is left out.
   */
  suggestion?: Suggestion
}

export function SchedulePicker({ value, onChange, today, suggestion }: SchedulePickerProps) {
  const texts = useTexts(TEXTS)
  const { locale } = useLocale()
  // An empty value gives an empty date but 09:00 as the time, so the time field is filled before a
  // day is chosen.
  const { date, time } = splitScheduleValue(value)
  // Set by the fields alone. A time from the suggestion or a quick pick differs from it, as a
  // rule, and so is announced politely.
  const [typed, setTyped] = useState<string>()

  // Merges one part into the current value. From 2026-10-05T18:30, a new date of 2026-10-09 gives
  // 2026-10-09T18:30; an emptied time gives 09:00 on the same day, and an emptied date leaves the
  // value as it was.
  function take(part: Parameters<typeof changeScheduleValue>[1]) {
    const next = changeScheduleValue(value, part)
    setTyped(next)
    onChange(next)
  }

  return (
    <div className="grid grid-cols-1 gap-3">
      <div className="flex flex-wrap gap-3">
        <TimePartField
          id="plan-date"
          type="date"
          label={texts.day}
          className="flex-[3_1_9.5rem]"
          min={today}
          max="9999-12-31"
          value={date}
          onValue={(next) => take({ date: next })}
        />
        <TimePartField
          id="plan-time"
          type="time"
          label={texts.time}
          className="flex-[2_1_7rem]"
          step={300}
          value={time}
          onValue={(next) => take({ time: next })}
        />
      </div>
      {/* The fields read out each digit themselves. */}
      <p aria-live={value === typed ? 'off' : 'polite'} className="-mt-1 text-small text-soft">
        {texts.selected}: <b className="text-ink tabular-nums">{formatDateTime(value, locale)}</b> (
        {texts.zone})
      </p>
      {suggestion && (
        <button
          type="button"
          className="flex gap-3 rounded bg-tint p-3 text-start text-small"
          onClick={() => onChange(suggestion.value)}
        >
          <Sparkles className="shrink-0" />
          <span>
            {texts.suggested}:{' '}
            <b className="tabular-nums">{formatDayTime(suggestion.value, locale, 'weekday')}</b>{' '}
            <span className="block text-smallest">
              {suggestion.personal ? texts.personal : texts.general}
              {suggestion.applied && texts.applied}
            </span>
          </span>
        </button>
      )}
    </div>
  )
}
