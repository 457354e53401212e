/*
 * Lets a shop choose its content pillars, place them on a grid of coming posts and note the week's
 * focus. One query supplies the three parts and one mutation saves them, so the card owns both,
 * along with whatever is typed. `Pillars` and `PillarGrid` keep no copy of the plan: they hand a
 * change to `save`, which adds the unsaved focus and sends it. While one save runs, `isPending`
 * marks every part as busy.
 */
import { useQuery } from '@tanstack/react-query'
import { Target } from 'lucide-react'
import { defineTexts } from '#core/config/locale.ts'
import { Loaded } from '#core/data/Loaded.tsx'
import { useChange } from '#core/data/use-change.ts'
import { editedField } from '#core/typed/edited-field.tsx'
import { useTyped } from '#core/typed/typed-store.ts'
import { useEdits } from '#core/typed/use-edits.ts'
import { TextareaField } from '#core/ui/form/TextareaField.tsx'
import { toast } from '#core/ui/overlay/toast.ts'
import { Disclosure } from '#core/ui/page/Disclosure.tsx'
import { WorkingButton } from '#core/ui/WorkingButton.tsx'
import { useTexts } from '#locale/use-locale.ts'
import { PillarGrid } from './PillarGrid.tsx'
import { Pillars } from './Pillars.tsx'
import { saveStrategyMutation, strategyQuery } from './queries.ts'
import { type StrategyChange, WEEK_NOTE_MAX } from './strategy.ts'

const TEXTS = defineTexts({
  tr: {
    title: 'İçerik stratejisi',
    lead: 'En çok 5 içerik başlığı seç, sonra sıradaki 9 gönderini ızgarada planla.',
    notLoaded: 'İçerik stratejisi yüklenemedi.',
    focus: (week: string) => `Bu haftanın odağı (${week})`,
    example: 'örn. Yeni sonbahar ürünlerini öne çıkar, her yoruma cevap ver',
    save: 'Odağı kaydet',
    saved: 'Kaydedildi.',
    failed: 'Kaydedilemedi.',
  },
  en: {
    title: 'Content strategy',
    lead: 'Pick up to 5 content pillars, then plan your next 9 posts on the grid.',
    notLoaded: 'Content strategy could not load.',
    focus: (week) => `This week's focus (${week})`,
    example: 'e.g. Push the new autumn items, answer every comment',
    save: 'Save focus',
    saved: 'Saved.',
    failed: 'Could not save.',
  },
})

/** What is typed is held here, outside the fold, so that it outlasts folding, a new reading and a failed save. */
export function ContentStrategyCard() {
  const texts = useTexts(TEXTS)
  // A single reading holds the pillars, the grid, the week and its note.
  const strategy = useQuery(strategyQuery())
  const [name, setName] = useTyped('pillar', '')
  // Before the reading arrives the note falls back to an empty text, and `isSuccess` tells the
  // form whether that value was really read.
  const form = useEdits('week-focus', { weekNote: strategy.data?.weekNote ?? '' }, strategy.isSuccess)
  const { send, isPending } = useChange(saveStrategyMutation(), {
    // A save can be answered and still be refused, so `ok` is checked here as well. `forget` gets
    // the note as it was sent, which may differ from what the field holds by now.
    onDone({ ok }, sent) {
      if (ok) form.forget({ weekNote: sent.weekNote })
      else toast.error(texts.failed)
    },
    title: texts.failed,
  })

  return (
    <Disclosure icon={<Target />} title={texts.title}>
      <Loaded query={strategy} failed={texts.notLoaded}>
        {({ pillars, grid, week }) => {
          // A focus that was typed is saved along with whatever is pressed.
          const save = (change: StrategyChange, onSaved?: () => void) =>
            void send({ ...form.edits, ...change }, ({ ok }) => ok && onSaved?.())
          // The children pass `pillars` or `grid` as functions that turn the stored list into the
          // new one, while the focus button passes `{}` and so sends the edits alone. `onSaved`
          // runs only after an `ok`, so a refused save neither clears the typed pillar name nor
          // shows the success message.
          return (
            <div className="grid max-w-md grid-cols-1 gap-4">
              <p className="text-small text-soft">{texts.lead}</p>
              <Pillars {...{ pillars, name }} isBusy={isPending} onName={setName} onSave={save} />
              <PillarGrid {...{ pillars, grid }} isBusy={isPending} onSave={save} />
              <TextareaField
                {...editedField(form, 'weekNote', texts.focus(week))}
                rows={2}
                maxLength={WEEK_NOTE_MAX}
                placeholder={texts.example}
              />
              <WorkingButton
                variant="outline"
                className="justify-self-start"
                working={isPending}
                onClick={() => save({}, () => toast.success(texts.saved))}
              >
                {texts.save}
              </WorkingButton>
            </div>
          )
        }}
      </Loaded>
    </Disclosure>
  )
}
