/*
 * Lists the proposed drafts with a checkbox each and saves those that stay ticked. The list starts
 * fully ticked, because only the places left out are recorded, and that record belongs to the
 * parent: a tick goes up through `onLeaveOut` and comes back as `leftOut`. Both buttons end in
 * `onClose`, saving with the number stored and cancelling with zero.
 */
import { defineTexts } from '#core/config/locale.ts'
import { useChange } from '#core/data/use-change.ts'
import { SAVE_FAILED } from '#core/errors/save-failed.ts'
import { Button } from '#core/ui/Button.tsx'
import { Checkbox } from '#core/ui/form/Checkbox.tsx'
import { toast } from '#core/ui/overlay/toast.ts'
import { Badge } from '#core/ui/status/Badge.tsx'
import { WorkingButton } from '#core/ui/WorkingButton.tsx'
import { formatDay, formatTime } from '#locale/dates.ts'
import { useLocale } from '#locale/use-locale.ts'
import { saveWeekMutation } from './queries.ts'
import { WEEK_PLAN_SOURCE_LABELS, type WeekPlanProposal } from './week-plan.ts'

const BUTTONS = defineTexts({
  tr: { add: (count: number) => `${count} taslağı ekle`, cancel: 'Vazgeç' },
  en: { add: (count) => (count === 1 ? 'Add 1 draft' : `Add ${count} drafts`), cancel: 'Cancel' },
})

/**
 * `leftOut` holds indexes into `proposals`, so the two must belong to the same answer and the
 * order must not change between them.
 */
interface ProposalsProps {
  proposals: WeekPlanProposal[]
  /** Places of those that are not to be added. */
  leftOut: number[]
  /**
   * Receives the whole new list of places, not just the one that changed.
   */
  onLeaveOut: (places: number[]) => void
  /** With how many drafts were stored. */
  onClose: (saved: number) => void
}

export function Proposals({ proposals, leftOut, onLeaveOut, onClose }: ProposalsProps) {
  const { locale } = useLocale()
  const buttons = BUTTONS[locale]
  const save = useChange(saveWeekMutation(), {
    // An answer of zero stored is still a success, so it gets a message of its own; the parent
    // shows no notice for zero.
    onDone: ({ saved }) => saved === 0 && toast('Taslak eklenmedi.'),
    title: SAVE_FAILED.tr,
  })

  // With three proposals and `leftOut` at [1], places 0 and 2 are sent. When all are left out this
  // is empty, and the add button is disabled.
  const chosen = proposals.filter((_, place) => !leftOut.includes(place))
  // Ticking place 1 turns [1, 3] into [3]; unticking place 0 then gives [3, 0]. The order does not
  // matter, as the list is only asked whether it includes a place.
  const choose = (place: number, isChosen: boolean) =>
    onLeaveOut(isChosen ? leftOut.filter((other) => other !== place) : [...leftOut, place])

  return (
    <>
      <p role="status" className="mt-1 text-small text-soft">
        {proposals.length} taslak hazır · seçtiklerin Gönderiler’e taslak olarak eklenir
      </p>
      <ul className="mt-2 grid grid-cols-1 gap-x-8 lg:grid-cols-2 xl:grid-cols-3">
        {proposals.map((proposal, place) => (
          <li key={place} className="border-t pb-3">
            <Checkbox checked={!leftOut.includes(place)} onChange={(isChosen) => choose(place, isChosen)}>
              <span className="text-name">{proposal.title}</span>
              <span className="sr-only"> seç</span>
            </Checkbox>
            <p className="flex flex-wrap items-center gap-x-2 gap-y-1 text-small">
              <Badge>{WEEK_PLAN_SOURCE_LABELS[proposal.source]}</Badge>
              {formatDay(proposal.at, 'tr', 'weekday')}{' '}
              <b className="tabular-nums">{formatTime(proposal.at)}</b>
            </p>
            <p translate="no" className="mt-2 text-small whitespace-pre-line text-soft">
              {proposal.caption}
            </p>
          </li>
        ))}
      </ul>
      <div lang={locale} className="tools mt-1 gap-x-4">
        <WorkingButton
          variant="outline"
          working={save.isPending}
          disabled={chosen.length === 0}
          onClick={() => save.send(chosen, ({ saved }) => onClose(saved))}
        >
          {buttons.add(chosen.length)}
        </WorkingButton>
        <Button variant="ghost" onClick={() => onClose(0)}>
          {buttons.cancel}
        </Button>
      </div>
    </>
  )
}
