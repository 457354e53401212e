/*
 * Lets the shop switch AI replies on and edit the instruction and banned words behind them. Stored
 * rules come from the query, unsaved changes lie over them in useEdits, and saving sends the
 * changes together with the rules they were made on. What the answer says decides which changes
 * are then dropped. The heading shows the stored state, while the checkbox shows the edited one.
 */
import { useQuery } from '@tanstack/react-query'
import { Zap } from 'lucide-react'
import type { FormEvent } from 'react'
import { defineTexts } from '#core/config/locale.ts'
import { useChange } from '#core/data/use-change.ts'
import { tellOutcome } from '#core/errors/tell-outcome.ts'
import { useRight } from '#core/session/use-right.ts'
import { editedField } from '#core/typed/edited-field.tsx'
import { UnsavedMark } from '#core/typed/UnsavedMark.tsx'
import { useEdits } from '#core/typed/use-edits.ts'
import { Checkbox } from '#core/ui/form/Checkbox.tsx'
import { TextareaField } from '#core/ui/form/TextareaField.tsx'
import { TextField } from '#core/ui/form/TextField.tsx'
import { Disclosure } from '#core/ui/page/Disclosure.tsx'
import { WorkingButton } from '#core/ui/WorkingButton.tsx'
import { useTexts } from '#locale/use-locale.ts'
import {
  type AutoRulesInput,
  autoRulesInputOf,
  type InboxAutoRules,
  MAX_BANNED_LENGTH,
  MAX_INSTRUCTION_LENGTH,
  repliesByInstruction,
} from './auto-rules.ts'
import { AutoReplyLimits } from './AutoReplyLimits.tsx'
import { autoRulesQuery, saveAutoRulesMutation } from './queries.ts'

/**
 * The banned words are typed as one text with commas, which the example has to say because the
 * field does not split them.
 */
const TEXTS = defineTexts({
  tr: {
    title: 'Yapay zekâ ile otomatik yanıt',
    on: 'Açık',
    off: 'Kapalı',
    // The count arrives ready made, as "3 / 50" or "3 / sınırsız", so both languages only place it
    // in their sentence.
    switch: (count: string) =>
      `Otomatik yanıt (bugün ${count}). Aşağıya kural yazmadan hiçbir yanıt gönderilmez. Olumsuz ve yasaklı kelimeli mesajlar sana kalır.`,
    unlimited: 'sınırsız',
    rule: 'Kural',
    ruleExample: "Kural: ör. Fiyat sorana DM'den yaz de, kargo 2 gün.",
    banned: 'Yasaklı kelimeler',
    bannedExample: 'Yasaklı kelimeler (virgülle)',
    save: 'Kaydet',
    failed: 'Kaydedilemedi.',
    notYours: 'Otomatik yanıtları değiştirme yetkin yok.',
  },
  en: {
    title: 'Auto-reply with AI',
    on: 'On',
    off: 'Off',
    switch: (count) =>
      `Auto-reply (today ${count}). Nothing is sent until you write a rule below. Negative messages and ones with banned words are left to you.`,
    unlimited: 'unlimited',
    rule: 'Rule',
    ruleExample: 'Rule: e.g. tell people asking for the price to DM us; shipping takes 2 days.',
    banned: 'Banned words',
    bannedExample: 'Banned words (comma-separated)',
    save: 'Save',
    failed: 'Could not save.',
    notYours: 'You do not have the right to change auto-replies.',
  },
})

/**
 * Shows nothing until the rules are there. The form is therefore first mounted with stored values
 * and never has to start from empty ones.
 */
export function InboxAutoRulesCard() {
  const { data } = useQuery(autoRulesQuery())
  return data && <AutoRulesForm {...data} />
}

/**
 * Holds the form itself. Without the right the fieldset disables its controls at once and a line
 * of text takes the place of the save button, so the rules can still be read.
 */
function AutoRulesForm({ rules, sentToday, dailyCap }: InboxAutoRules) {
  const texts = useTexts(TEXTS)
  const isLocked = useRight('autoReply') === 'no'
  // The values are the stored input with the unsaved edits laid over it; form.edits holds the
  // changes alone.
  const form = useEdits<AutoRulesInput>('auto-reply', autoRulesInputOf(rules))
  const { values } = form
  // The edits that were sent come back to onDone, so it forgets those and need not rely on what
  // the form holds by the time the answer arrives.
  const saving = useChange(saveAutoRulesMutation(), {
    onDone(outcome, { edits }) {
      // After a refusal only the switch is reset. An instruction or banned words typed before it
      // stay as unsaved edits, so the shop can correct them and save again, and the refusal's
      // message remains under the switch.
      tellOutcome(outcome)
      // The switch goes back to what is stored, which is off where the service could not turn it on.
      form.forget(outcome.ok ? edits : { autoOn: edits.autoOn })
    },
    fallback: texts.failed,
  })

  // Without preventDefault the browser would submit the form and load the page anew. The rules on
  // screen go along as shown, so the edits arrive with the state they were based on.
  function save(event: FormEvent) {
    event.preventDefault()
    void saving.send({ edits: form.edits, shown: rules })
  }

  // The note follows the stored rules, so ticking the checkbox does not turn it to "on" before the
  // save has gone through.
  return (
    <Disclosure
      icon={<Zap />}
      title={texts.title}
      note={repliesByInstruction(rules) ? texts.on : texts.off}
      className="border-y"
    >
      <form onSubmit={save}>
        <fieldset disabled={isLocked} className="grid min-w-0 grid-cols-1 gap-4">
          <div>
            <Checkbox checked={values.autoOn} onChange={(autoOn) => form.set('autoOn', autoOn)}>
              {texts.switch(`${sentToday} / ${dailyCap < 0 ? texts.unlimited : dailyCap}`)}
            </Checkbox>
            <UnsavedMark form={form} name="autoOn" label={texts.title} />
            <AutoReplyLimits />
            {saving.answer?.ok === false && (
              <p className="text-small font-semibold">{saving.answer.message}</p>
            )}
          </div>
          <TextareaField
            {...editedField(form, 'rule', texts.rule)}
            rows={2}
            maxLength={MAX_INSTRUCTION_LENGTH}
            placeholder={texts.ruleExample}
          />
          <TextField
            {...editedField(form, 'banned', texts.banned)}
            maxLength={MAX_BANNED_LENGTH}
            placeholder={texts.bannedExample}
          />
          {isLocked ? (
            <p className="text-small text-soft">{texts.notYours}</p>
          ) : (
            <WorkingButton type="submit" variant="outline" className="sm:w-fit" working={saving.isPending}>
              {texts.save}
            </WorkingButton>
          )}
        </fieldset>
      </form>
    </Disclosure>
  )
}
