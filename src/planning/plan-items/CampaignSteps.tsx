/*
 * Shows the steps of one campaign plan with the dates they would fall on, and adds them to the
 * calendar. The start date belongs to the parent: the field reports each edit through `onStart`,
 * and the new value comes back as a prop that moves all the dates. Adding sends only the plan's
 * key, the start and the language. An accepted answer gives a toast that leads to the list, and
 * then `onAdded` is called.
 */
import { CalendarPlus } from 'lucide-react'
import { defineTexts } from '#core/config/locale.ts'
import { useChange } from '#core/data/use-change.ts'
import { SAVE_FAILED } from '#core/errors/save-failed.ts'
import { tellFailure } from '#core/errors/tell-failure.ts'
import { TextField } from '#core/ui/form/TextField.tsx'
import { toast } from '#core/ui/overlay/toast.ts'
import { WorkingButton } from '#core/ui/WorkingButton.tsx'
import { addDays, formatDay, isDay } from '#locale/dates.ts'
import { useLocale, useTexts } from '#locale/use-locale.ts'
import type { CampaignPlanTemplate } from './campaign-plans.ts'
import { PLAN_ITEMS_ID } from './plan-item.ts'
import { applyCampaignMutation } from './queries.ts'

const TEXTS = defineTexts({
  tr: {
    // Takes the day counted from 1, while a step stores it from 0.
    day: (day: number) => `${day}. gün`,
    start: 'Başlangıç tarihi',
    add: 'Takvime ekle',
    added: (count: number) => `${count} gönderi “Planın” listesine eklendi.`,
    show: 'Göster',
  },
  en: {
    day: (day) => `Day ${day}`,
    start: 'Start date',
    add: 'Add to calendar',
    added: (count) => `${count} posts added to “Your plan”.`,
    show: 'Show',
  },
})

interface CampaignStepsProps {
  plan: CampaignPlanTemplate
  /** As it stands in the field. */
  start: string
  today: string
  onStart: (start: string) => void
  /**
   * Called only when the server has accepted the plan; after a refusal the steps stay open for
   * another try.
   */
  onAdded: () => void
}

function showPlanItems(): void {
  // Looked up at the click on the toast, because the list is not on the page while it has no
  // items.
  const list = document.querySelector<HTMLDetailsElement>(`#${PLAN_ITEMS_ID}`)
  if (!list) return
  // Opened before scrolling, so that the unfolded height is what gets centred.
  list.open = true
  list.scrollIntoView({ block: 'center' })
}

export function CampaignSteps({ plan, start, today, onStart, onAdded }: CampaignStepsProps) {
  const texts = useTexts(TEXTS)
  const { locale } = useLocale()
  // An answer can arrive and still be a refusal: `ok` tells the two apart, and a refusal brings
  // its own message. `title` is the wording for a save that failed.
  const { send, isPending } = useChange(applyCampaignMutation(), {
    onDone: (answer) =>
      answer.ok
        ? toast.success(texts.added(answer.count), { action: { label: texts.show, onClick: showPlanItems } })
        : tellFailure(answer.message),
    title: SAVE_FAILED[locale],
  })
  // The field may be empty or unfinished. Without a real day no date is worked out and the button
  // is disabled. With the start 2027-03-04, a step with `day` 3 is dated 2027-03-07 and called day
  // 4.
  const hasStart = isDay(start)

  return (
    <div className="grid max-w-sm grid-cols-1 gap-4 pt-1 pb-4">
      <ol className="grid gap-2">
        {plan.steps.map((step, place) => (
          <li key={step.day} className="flex items-center gap-3">
            <b
              aria-hidden
              className="grid size-[1.65rem] flex-none place-items-center rounded-full border-2 border-ink text-small"
            >
              {place + 1}
            </b>
            <p className="min-w-0">
              <span className="block text-smallest text-soft">
                {hasStart && `${formatDay(addDays(start, step.day), locale)} · `}
                {texts.day(step.day + 1)}
              </span>
              {step[locale]}
            </p>
          </li>
        ))}
      </ol>
      <TextField type="date" label={texts.start} min={today} value={start} onValue={onStart} />
      <WorkingButton
        variant="outline"
        working={isPending}
        disabled={!hasStart}
        onClick={() => send({ key: plan.key, start, locale }, ({ ok }) => ok && onAdded())}
      >
        <CalendarPlus /> {texts.add}
      </WorkingButton>
    </div>
  )
}
