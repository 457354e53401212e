/*
 * Asks a person for their business name, full name and user name, and hands the judged names to
 * the caller. What is typed lives in an edit store under the key 'identity', on top of the initial
 * names. A submit runs those values through judgeIdentity, and only a verdict without a problem
 * reaches onSave. The parent owns the saving state and the failure, while the form holds at most
 * one problem, shown under the field it belongs to.
 */
import { type SubmitEvent, useEffect, useRef, useState } from 'react'
import type { IdentityField, SignupIdentity } from '#accounts/identity/identity.ts'
import { FailureLine } from '#core/errors/FailureLine.tsx'
import { MAX_NAME_LENGTH } from '#core/session/account.ts'
import { useEdits } from '#core/typed/use-edits.ts'
import { TextField } from '#core/ui/form/TextField.tsx'
import { WorkingButton } from '#core/ui/WorkingButton.tsx'
import { useLocale } from '#locale/use-locale.ts'
import { type IdentityProblem, judgeIdentity } from './judge-identity.ts'
import { WELCOME_TEXTS, WELCOME_TITLE_ID } from './welcome-texts.ts'

interface IdentityFormProps {
  initial: SignupIdentity
  isSaving: boolean
  failure: Error | null
  /** Answers whether it worked. */
  onSave: (names: SignupIdentity) => Promise<boolean>
}

export function IdentityForm({ initial, isSaving, failure, onSave }: IdentityFormProps) {
  const { locale } = useLocale()
  const texts = WELCOME_TEXTS[locale]
  const { values, set, forget } = useEdits('identity', initial)
  const [problem, setProblem] = useState<IdentityProblem>()
  const form = useRef<HTMLFormElement>(null)

  // Runs once after mounting and puts the cursor into the first input in the form's order.
  useEffect(() => form.current?.querySelector('input')?.focus(), [])

  async function submit(event: SubmitEvent) {
    event.preventDefault()
    const verdict = judgeIdentity(values, locale)
    setProblem(verdict.problem)
    // The typed values are forgotten only once onSave has answered true, so a failed save leaves
    // them standing for another try. forget is given the values of the render that was submitted,
    // not what may be typed while the save runs.
    if (!verdict.problem && (await onSave(verdict.names))) forget(values)
  }

  const field = (name: IdentityField) => ({
    name,
    value: values[name],
    maxLength: MAX_NAME_LENGTH,
    error: problem?.field === name && problem.text,
    // An edit clears the problem whichever field it stands under, since one field can cure
    // another: a business name that is refused as the user name is cured by typing in either.
    onValue(value: string) {
      set(name, value)
      setProblem(undefined)
    },
  })

  return (
    <form ref={form} noValidate onSubmit={submit} className="flex flex-col gap-3">
      <h2 id={WELCOME_TITLE_ID} className="pr-9 text-decision">
        {texts.title}
      </h2>
      <p className="text-small text-soft">{texts.lead}</p>
      <TextField
        {...field('businessName')}
        label={texts.business}
        placeholder={texts.businessPh}
        autoComplete="organization"
        autoCapitalize="words"
        required
      />
      <TextField
        {...field('fullName')}
        label={texts.fullName}
        placeholder={texts.fullNamePh}
        autoComplete="name"
        autoCapitalize="words"
        required
      />
      <TextField
        {...field('nickname')}
        label={texts.nickname}
        autoComplete="nickname"
        autoCapitalize="none"
      />
      <FailureLine error={failure} fallback={texts.saveFailed} />
      <WorkingButton type="submit" size="lg" className="mt-2" working={isSaving} workingLabel={texts.saving}>
        {texts.go}
      </WorkingButton>
    </form>
  )
}
