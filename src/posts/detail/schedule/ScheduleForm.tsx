/*
 * Lets a person pick the time and the target platforms of a post, then save the plan. The time on
 * show comes from three places in turn: one that somebody named, the next occurrence of the best
 * posting hour, and a default. The picker and the quick picks both write through schedule.choose,
 * which comes back as schedule.named on a later render, so the form holds no copy of the value.
 * Everything reckoned from the clock uses the moment the form opened.
 */
import { useQuery } from '@tanstack/react-query'
import { Info } from 'lucide-react'
import { useState } from 'react'
import { defineTexts } from '#core/config/locale.ts'
import { Button } from '#core/ui/Button.tsx'
import { formatWhen, toDateTimeLocalValue, turkeyDay } from '#locale/dates.ts'
import { useLocale, useTexts } from '#locale/use-locale.ts'
import { X_MAX_LENGTH } from '#platforms/rules/x-limit.ts'
import { nextPostingSlot, nextSlotAt } from '#posts/best-hours/best-hours.ts'
import { bestTimesQuery } from '#posts/best-hours/queries.ts'
import { TargetPlatformGrid } from '#posts/detail/accounts/TargetPlatformGrid.tsx'
import { usePostDetail } from '#posts/detail/post-detail.ts'
import { OtherPictures } from '#posts/OtherPictures.tsx'
import { defaultScheduleValue } from '#posts/pending-schedule.ts'
import { hiddenNote } from '#posts/publish/hidden-video.ts'
import { CancelPlan } from './CancelPlan.tsx'
import { PublishNow } from './PublishNow.tsx'
import { SavePlan } from './SavePlan.tsx'
import { QUICK_PICKS, quickPickValue } from './schedule-value.ts'
import { SchedulePicker } from './SchedulePicker.tsx'

const TEXTS = defineTexts({
  tr: {
    platforms: 'Yayınlanacak Platformlar',
    when: 'Yayın Tarihi ve Saati',
    fitsX: `Metin ve etiketler ${X_MAX_LENGTH} karakter sınırına göre otomatik uyarlanır.`,
    promise:
      'Belirlediğin gün ve saat geldiğinde Pelora gönderini seçtiğin platformlarda otomatik olarak yayınlar.',
  },
  en: {
    platforms: 'Platforms to publish to',
    when: 'Publish date and time',
    fitsX: `Text and hashtags are fitted to its ${X_MAX_LENGTH} characters automatically.`,
    promise: 'When the day and time you set arrive, Pelora publishes your post on the platforms you picked.',
  },
})

export function ScheduleForm() {
  // The grid, the save button and the other children are given no targets here, apart from
  // OtherPictures, which gets them as a prop.
  const { post, targets, schedule } = usePostDetail()
  const texts = useTexts(TEXTS)
  const { locale } = useLocale()
  // The suggestion and the quick picks do not move with the clock while somebody looks at them.
  const [openedAt] = useState(Date.now)
  // Until the query has data there are no times, so best is undefined and both suggested and soon
  // stay undefined. Only the first entry of the list is used.
  const { times: [best] = [], personal = false } = useQuery(bestTimesQuery()).data ?? {}
  const suggested = best && toDateTimeLocalValue(nextSlotAt(best.weekday ?? null, best.hour, openedAt))
  // The best weekday may be six days off, so nothing is put off until then unasked.
  const soon = best && nextPostingSlot([best.hour], openedAt)
  // A named time beats a computed one, even after best times arrive late; without one, the value
  // can move from the default to soon at that point. The `??` matters: a time cleared to an empty
  // string still counts as named and is not replaced.
  const value = schedule.named ?? soon ?? defaultScheduleValue(openedAt)
  const hidden = hiddenNote(post, targets, locale)
  // Wall text in `YYYY-MM-DDTHH:MM` sorts by time when sorted as text. Opened at 17:59, the 18:00
  // pick has moved to tomorrow, so the order becomes 20:30 today, then 10:00, 18:00 and 19:00
  // tomorrow. The four clock times differ, so each value can serve as a key.
  const quickPicks = QUICK_PICKS.map((pick) => quickPickValue(pick, openedAt)).toSorted()

  // SavePlan gets the value on show rather than schedule.named, so a time nobody has touched can
  // be saved too. Publishing at once and cancelling are offered here only for a post that is
  // already scheduled.
  return (
    <div className="grid grid-cols-1 gap-4">
      <section className="grid grid-cols-1 gap-2.5">
        <h3 className="font-bold">{texts.when}</h3>
        <SchedulePicker
          value={value}
          onChange={schedule.choose}
          today={turkeyDay(openedAt)}
          suggestion={
            suggested
              ? { value: suggested, personal, applied: !schedule.named && value === suggested }
              : undefined
          }
        />
        <div className="grid grid-cols-[repeat(auto-fit,minmax(min(100%,7rem),1fr))] gap-2">
          {quickPicks.map((time) => (
            <Button key={time} variant="outline" size="sm" onClick={() => schedule.choose(time)}>
              {formatWhen(time, locale, openedAt)}
            </Button>
          ))}
        </div>
      </section>
      <section className="grid grid-cols-1 gap-2.5">
        <h3 className="font-bold">{texts.platforms}</h3>
        <TargetPlatformGrid />
        <OtherPictures post={post} platforms={targets} />
        {targets.includes('x') && (
          <p className="text-smallest text-soft">
            <Info className="mr-1 inline size-4 align-text-bottom" /> <b>X (Twitter):</b> {texts.fitsX}
          </p>
        )}
      </section>
      <p className="text-small text-soft">{texts.promise}</p>
      {hidden && <p className="text-small font-semibold">{hidden}</p>}
      <SavePlan value={value} />
      {post.status === 'scheduled' && (
        <div className="tools justify-between">
          <PublishNow />
          <CancelPlan />
        </div>
      )}
    </div>
  )
}
