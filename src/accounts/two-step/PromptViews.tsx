/*
 * Draws the three steps of the setup prompt: the invitation, the scan with its code field, and the
 * end with the backup codes. The views keep only small state, such as the typed code; requests,
 * errors and the choice of step belong to the parent. Wishes to leave reach it through onLeave,
 * whichever view is open.
 */
import { ArrowRight, Check } from 'lucide-react'
import { type FormEvent, useState } from 'react'
import { takeFocus } from '#core/browser/take-focus.ts'
import { Button } from '#core/ui/Button.tsx'
import { Badge } from '#core/ui/status/Badge.tsx'
import { SuccessCheck } from '#core/ui/status/SuccessCheck.tsx'
import { WorkingButton } from '#core/ui/WorkingButton.tsx'
import { AppCodeField } from './AppCodeField.tsx'
import { BackupCodes } from './BackupCodes.tsx'
import type { PromptTexts } from './prompt-texts.ts'
import { SetupKey, SetupQrCode } from './SetupSecret.tsx'
import type { TwoStepSetup } from './two-step.ts'

/**
 * The dialog around the views takes its name from the element with this id, so a view must have
 * exactly one Title.
 */
export const PROMPT_TITLE_ID = 'two-step-prompt-title'

const COLUMN = 'grid grid-cols-1 gap-3'
const NOTICE = 'rounded bg-idle-ground px-4 py-3 text-small wrap-anywhere'

/** Each view is read from its top, without raising a phone's keyboard. */
function Title({ children }: { children: string }) {
  // The steps are different components, so each one mounts a new heading and the ref runs again. A
  // tabIndex of -1 lets the heading take focus from code while staying out of the tab order.
  return (
    <h2
      id={PROMPT_TITLE_ID}
      ref={takeFocus}
      tabIndex={-1}
      data-autofocus
      className="text-section outline-none"
    >
      {children}
    </h2>
  )
}

interface ViewProps {
  texts: PromptTexts
  onLeave: () => void
}

interface AskingViewProps extends ViewProps {
  isBusy: boolean
  /**
   * Empty when there is nothing to report; the invitation then leaves out its alert.
   */
  message: string
}

/**
 * An empty unverifiedEmail means that no address waits to be confirmed, and the notice about the
 * mail is left out. A failed start is reported in this same view, where the user can try again or
 * skip.
 */
export function Invitation(props: AskingViewProps & { unverifiedEmail: string; onStart: () => void }) {
  const { texts, unverifiedEmail, message } = props
  return (
    <div className={COLUMN}>
      <Badge variant="success" className="justify-self-start">
        {texts.badge}
      </Badge>
      <Title>{texts.title}</Title>
      <p>{texts.lead}</p>
      {unverifiedEmail && (
        <p className={NOTICE}>
          <b>{unverifiedEmail}</b> {texts.mailSent}
        </p>
      )}
      <ul className="mb-2 grid gap-2 text-small">
        {texts.features.map((feature) => (
          <li key={feature} className="flex gap-2">
            <Check className="shrink-0 text-ok" />
            {feature}
          </li>
        ))}
      </ul>
      {message && (
        <p role="alert" className={NOTICE}>
          {message}
        </p>
      )}
      <WorkingButton
        className="py-2.5"
        data-testid="enable-2fa-now-btn"
        working={props.isBusy}
        onClick={props.onStart}
      >
        {texts.start}
      </WorkingButton>
      <Button variant="ghost" onClick={props.onLeave}>
        <span className="text-center">
          {texts.skip}
          <ArrowRight className="ml-1.5 inline align-middle" />
        </span>
      </Button>
    </div>
  )
}

/**
 * The typed code is not cleared after a refusal, so it can be corrected beside the message and
 * sent again.
 */
export function Scanning(props: AskingViewProps & { setup: TwoStepSetup; onCode: (code: string) => void }) {
  const { texts, setup, isBusy } = props
  const [code, setCode] = useState('')

  function submit(event: FormEvent) {
    event.preventDefault()
    // Enter can submit a form too, so an empty code, or a second one while the first is on its
    // way, is stopped here. AppCodeField has already turned "123 456" into "123456"; a shorter
    // code still goes out and is left to the answer.
    if (code && !isBusy) props.onCode(code)
  }

  return (
    <form className={COLUMN} onSubmit={submit}>
      <Title>{texts.scanTitle}</Title>
      <p className="text-small">{texts.scan}</p>
      <div className="grid justify-items-center gap-3 text-center">
        <SetupQrCode svg={setup.svg} alt="2FA QR" size={180} />
        <SetupKey text={setup.key} />
      </div>
      <AppCodeField
        label={texts.code}
        placeholder="000 000"
        className="[&_input]:text-center"
        error={props.message}
        value={code}
        onValue={setCode}
      />
      <WorkingButton type="submit" working={isBusy}>
        {texts.verify}
      </WorkingButton>
      {/* Leaving while the code is on its way would turn it on without ever showing the backup codes. */}
      <Button variant="ghost" disabled={isBusy} onClick={props.onLeave}>
        {texts.later}
      </Button>
    </form>
  )
}

interface FinishedProps extends ViewProps {
  codes: string[]
  /** What to say when the codes were lost on the way. */
  withoutCodes: string
}

/**
 * An empty list is a valid end as well: withoutCodes then takes the place of the saving advice,
 * and the list with its copy button is left out.
 */
export function Finished({ texts, codes, withoutCodes, onLeave }: FinishedProps) {
  // Changes just the label of the copy button. Leaving does not depend on it, and it stays true
  // until the view goes.
  const [isCopied, setCopied] = useState(false)
  return (
    <div className={COLUMN}>
      <SuccessCheck className="size-10 text-ok" />
      <Title>{texts.doneTitle}</Title>
      <p>{codes.length > 0 ? texts.saveCodes : withoutCodes}</p>
      {codes.length > 0 && (
        <BackupCodes
          codes={codes}
          copyLabel={isCopied ? texts.copied : texts.copy}
          onCopied={() => setCopied(true)}
        />
      )}
      <Button onClick={onLeave}>{texts.finish}</Button>
    </div>
  )
}
