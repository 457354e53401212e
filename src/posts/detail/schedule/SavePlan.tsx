/*
 * Saves the chosen time and accounts as the post's plan, then leads to the calendar. A time that
 * has passed is stopped before any request. The same check for accounts to connect runs twice: on
 * the page's present choice as a warning above the button, and on the plan that comes back as part
 * of the toast.
 */
import { useNavigate } from '@tanstack/react-router'
import { useState } from 'react'
import { defineTexts } from '#core/config/locale.ts'
import { FieldError } from '#core/ui/form/FieldError.tsx'
import { DialogFoot } from '#core/ui/overlay/Dialog.tsx'
import { toast } from '#core/ui/overlay/toast.ts'
import { State } from '#core/ui/status/State.tsx'
import { WorkingButton } from '#core/ui/WorkingButton.tsx'
import { useLocale, useTexts } from '#locale/use-locale.ts'
import { usePostDetail } from '#posts/detail/post-detail.ts'
import { usePostAction } from '#posts/detail/use-post-action.ts'
import { heldState } from '#posts/post-status.ts'
import { targetsLeft, type Post } from '#posts/post.ts'
import { SEND_FOR_APPROVAL, SENT_FOR_APPROVAL } from '#posts/review/approval.ts'
import { instantAhead } from './schedule-value.ts'

const TEXTS = defineTexts({
  tr: {
    save: 'Planı Kaydet & Zamanla',
    update: 'Planı Güncelle',
    planned: 'Takvime alındı ve otomatik planlandı',
    held: 'Takvime alındı, ama bu hâliyle paylaşılmaz',
    storingVideo: (percent: number) => `Video yükleniyor… %${percent}`,
    passed: 'Bu zaman geçti. İleri bir gün ya da saat seç.',
    connect: 'Saatinden önce hesabı bağla',
    ownerConnects: 'Saatinden önce işletme sahibi hesabı bağlamalı',
  },
  en: {
    save: 'Save and schedule',
    update: 'Update schedule',
    planned: 'Added to the calendar and scheduled',
    held: 'Added to the calendar, but it will not go out as it is',
    storingVideo: (percent) => `Uploading the video… ${percent}%`,
    passed: 'This time has passed. Pick a later day or hour.',
    connect: 'Connect the account before then',
    ownerConnects: 'The owner must connect the account before then',
  },
})

export function SavePlan({ value }: { value: string }) {
  const { post, own, targets, accounts, schedule, review, busy } = usePostDetail()
  const texts = useTexts(TEXTS)
  const { locale } = useLocale()
  const navigate = useNavigate()
  // Keeps the refused time itself and not a flag, so the error vanishes once another time is
  // picked and returns with the same one.
  const [passed, setPassed] = useState<string>()
  const sendForApproval = useTexts(SEND_FOR_APPROVAL)
  const sentForApproval = useTexts(SENT_FOR_APPROVAL)
  const toConnect = accounts.mayConnect ? texts.connect : texts.ownerConnects

  function lackOf(plan: Post): string | undefined {
    const lacks = accounts.lacks(targetsLeft(plan), plan.scheduledAt)
    return lacks ? `${lacks}. ${toConnect}.` : undefined
  }

  const { apply, isPending, videoPercent } = usePostAction((planned) => {
    // Waiting for approval goes before being held: a plan that is both gets the message that it
    // was sent for approval, not the warning.
    const isWaiting = planned?.approval === 'pending'
    // The chosen day, or somebody else, has made it so only now.
    if (planned?.heldBy && !isWaiting) {
      const description = planned.heldFor?.[locale] || heldState(planned.heldBy)[locale]
      return toast.warning(texts.held, { description })
    }
    // If no plan comes back, this says that it was planned and leaves out the description.
    return toast.success(isWaiting ? sentForApproval : texts.planned, {
      description: planned && lackOf(planned),
    })
  })

  function showCalendar() {
    schedule.setOpen(false)
    // The value starts with its day, so "2027-03-01T12:05" gives "2027-03-01".
    void navigate({ to: '/calendar', state: { plannedDay: value.slice(0, 10) } })
  }

  // Checked here too, because a server might take a time in the past as "now".
  async function save() {
    if (!instantAhead(value, Date.now())) return setPassed(value)
    // A time equal to the stored one gives undefined, which is no change. With 10:00 stored and
    // 12:05 picked for the first time, it is the value 12:05 with 10:00 as the one known.
    const wished = { time: own.changeTo('time', value), accounts: own.changes.accounts }
    await apply('schedule', wished, showCalendar)
  }

  // Lays the ticked accounts and the picked time over the post, so the warning follows both before
  // anything is saved.
  const lack = lackOf({ ...post, targets, scheduledAt: value })
  return (
    <DialogFoot>
      <FieldError>{passed === value && texts.passed}</FieldError>
      {lack && <State tone="warning">{lack}</State>}
      <WorkingButton
        working={isPending}
        workingLabel={videoPercent > 0 ? texts.storingVideo(Math.round(videoPercent)) : undefined}
        disabled={busy}
        onClick={save}
      >
        {review.mustWait ? sendForApproval : post.status === 'scheduled' ? texts.update : texts.save}
      </WorkingButton>
    </DialogFoot>
  )
}
