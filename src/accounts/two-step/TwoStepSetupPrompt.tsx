/*
 * Leads the user through turning two-step on in a modal, with two requests in a row: one fetches
 * the secret to scan, the other sends a code and brings back the backup codes. There is no step
 * counter; the answers held by the two changes choose the view. A flag on the device is set at the
 * start and removed on success or on leaving.
 */
import { useChange } from '#core/data/use-change.ts'
import { Modal } from '#core/ui/overlay/Modal.tsx'
import { CARD_TEXTS } from './card-texts.ts'
import { promptFlag } from './prompt-flag.ts'
import { PROMPT_TEXTS } from './prompt-texts.ts'
import { Finished, Invitation, PROMPT_TITLE_ID, Scanning } from './PromptViews.tsx'
import { requireSwitched } from './queries.ts'
import { backupCodesIn, refusalIn, setupIn, ssoApiPost } from './sso.ts'
import type { TwoStepSetup } from './two-step.ts'

interface TwoStepSetupPromptProps {
  en: boolean
  email: string
  needsEmailVerify: boolean
  /** Finished, put off or skipped. */
  onDone: () => void
}

/** Only its own buttons close it: a stray press must not take the backup codes away. */
export function TwoStepSetupPrompt({ en, email, needsEmailVerify, onDone }: TwoStepSetupPromptProps) {
  const texts = PROMPT_TEXTS[en ? 'en' : 'tr']
  const cardTexts = CARD_TEXTS[en ? 'en' : 'tr']
  const starting = useChange({ mutationFn: startTwoStepSetup }, { quiet: true })
  const turningOn = useChange(
    { mutationFn: submitTwoStepCode, meta: { changes: ['twoStep'], refreshInBackground: true } },
    { quiet: true, onDone: promptFlag.remove },
  )

  async function startTwoStepSetup(): Promise<TwoStepSetup> {
    // Set before the request, so that a page closed halfway leaves it behind and DueTwoStepPrompt
    // offers the setup again when it next mounts.
    promptFlag.set()
    const answer = await ssoApiPost('/sso/2fa/setup', {})
    const started = setupIn(answer)
    if (started) return started
    // Reached only when the answer holds no setup. A 401 gives the reminder even if
    // needsEmailVerify is false; other refusals are worded by refusalIn.
    const isTooEarly = needsEmailVerify || answer.status === 401
    throw new Error(isTooEarly ? texts.reminder : refusalIn(answer, texts.setupFailed))
  }

  async function submitTwoStepCode(code: string): Promise<string[]> {
    const answer = await ssoApiPost('/sso/2fa/enable', { code })
    if (!answer.ok || answer.data.ok !== true) {
      // When this does not throw, the function goes on and reads the codes from the same answer.
      await requireSwitched('on', answer, { ...cardTexts, wrongCode: texts.wrongCode })
    }
    return backupCodesIn(answer)
  }

  function onLeave() {
    // After success the flag is already gone; this removal is for skipping and putting off.
    promptFlag.remove()
    onDone()
  }

  const setup = starting.answer
  // An empty array is truthy, so a switch without codes still leads to Finished.
  const codes = turningOn.answer
  // Follows the current step: once there is a setup, the busy state and the error are those of
  // turning on.
  const { isPending, error } = setup ? turningOn : starting
  const asking = { texts, isBusy: isPending, message: error?.message ?? '', onLeave }
  return (
    <Modal aria-labelledby={PROMPT_TITLE_ID}>
      <div className="ui-dialog" data-placement="sheet">
        <div tabIndex={-1} className="overflow-y-auto p-6">
          {codes ? (
            <Finished
              texts={texts}
              codes={codes}
              withoutCodes={`${cardTexts.codesUnseen} ${cardTexts.getNewCodes}`}
              onLeave={onLeave}
            />
          ) : setup ? (
            <Scanning {...asking} setup={setup} onCode={turningOn.send} />
          ) : (
            <Invitation
              {...asking}
              unverifiedEmail={needsEmailVerify ? email : ''}
              onStart={() => starting.send()}
            />
          )}
        </div>
      </div>
    </Modal>
  )
}
