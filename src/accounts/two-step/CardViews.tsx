/*
 * Draws the states of the two-step card: off, setting up, on, fresh backup codes, and codes that
 * could not be shown. The views send no requests of their own; the parent hands in callbacks or a
 * change object, and its state decides which view comes next. Setting up and turning off share one
 * code form, whose typed text lives in the view and goes with it.
 */
import { type FormEvent, useState } from 'react'
import { failureText } from '#core/errors/failure-text.ts'
import { Button } from '#core/ui/Button.tsx'
import { TextField } from '#core/ui/form/TextField.tsx'
import { toast } from '#core/ui/overlay/toast.ts'
import { SuccessCheck } from '#core/ui/status/SuccessCheck.tsx'
import { WorkingButton } from '#core/ui/WorkingButton.tsx'
import { useTexts } from '#locale/use-locale.ts'
import { AppCodeField } from './AppCodeField.tsx'
import { BackupCodes } from './BackupCodes.tsx'
import { CARD_TEXTS } from './card-texts.ts'
import { SetupKey, SetupQrCode } from './SetupSecret.tsx'
import type { TwoStepSetup } from './two-step.ts'

/** A view takes the place of the button that was pressed, and so takes over its focus, right where it stands. */
const takeFocus = (element: HTMLElement | null) => element?.focus({ preventScroll: true })

/** For a view that is shorter than the last one, and may begin above the screen's edge. */
function bringIntoView(firstLine: HTMLElement | null): void {
  takeFocus(firstLine)
  // The parent is scrolled so that the whole view comes into sight, not just the line; the ref
  // must therefore sit on a direct child of the view's outer element. With 'nearest', nothing
  // moves if the view is already fully visible.
  firstLine?.parentElement?.scrollIntoView({ block: 'nearest' })
}

/**
 * The part of a change that a code form needs. Turning on and turning off both fit it, so the
 * parent passes its change object as it is.
 */
interface CodeChange {
  send: (code: string) => unknown
  isPending: boolean
  error: unknown
  reset: () => void
}

/**
 * Keeps the typed code and turns the change's error into text. The returned field is spread onto
 * the input, and submit goes to the form around it.
 */
function useCodeForm({ send, error, reset }: CodeChange) {
  const [code, setCode] = useState('')

  function onValue(typed: string) {
    setCode(typed)
    // The first edit after a refusal takes the old message away. Without an error the change is
    // left alone.
    if (error) reset()
  }

  function submit(event: FormEvent) {
    // Without this the browser would submit the form itself and load the page anew. The code is
    // not checked here: the inputs carry required and, in the setup, a pattern of six digits.
    event.preventDefault()
    send(code)
  }

  return { field: { value: code, onValue, error: error ? failureText(error) : undefined }, submit }
}

/**
 * This can be the first thing shown when the page loads, so unlike the setup and code views it
 * takes no focus.
 */
export function OffView({ isBusy, onTurnOn }: { isBusy: boolean; onTurnOn: () => void }) {
  const texts = useTexts(CARD_TEXTS)
  return (
    <div className="flex flex-wrap items-center justify-between gap-3">
      <p>
        {texts.status}: <b>{texts.off}</b>
      </p>
      <WorkingButton variant="outline" className="min-w-24" working={isBusy} onClick={onTurnOn}>
        {texts.turnOn}
      </WorkingButton>
    </div>
  )
}

/**
 * takeFocus is defined outside the component, so React runs it when the line appears and not on
 * each render. An inline ref would pull the focus out of the code field with each typed digit.
 */
export function SetupView({ setup, change }: { setup: TwoStepSetup; change: CodeChange }) {
  const texts = useTexts(CARD_TEXTS)
  const { field, submit } = useCodeForm(change)
  return (
    <div className="flex flex-wrap items-start justify-center gap-4">
      <SetupQrCode svg={setup.svg} alt={texts.qrCode} size={200} />
      <form className="grid min-w-0 flex-1 basis-60 grid-cols-1 gap-3" onSubmit={submit}>
        <p ref={takeFocus} tabIndex={-1} className="text-small font-semibold">
          {texts.scan}
        </p>
        <p className="text-small text-soft">{texts.byHand}</p>
        <SetupKey text={setup.key} />
        <AppCodeField label={texts.appCode} pattern="[0-9]{6}" className="mt-1" {...field} />
        <WorkingButton type="submit" working={change.isPending}>
          {texts.verify}
        </WorkingButton>
      </form>
    </div>
  )
}

/**
 * Uses a plain TextField and not AppCodeField, which would cut the input to six characters; a
 * longer code is sent just as it was typed.
 */
export function OnView({ backupLeft, change }: { backupLeft: number; change: CodeChange }) {
  const texts = useTexts(CARD_TEXTS)
  // The first press only opens the form; a submitted code is what turns two-step off. Nothing sets
  // this back to false, so the form stays until the view goes.
  const [isAsking, setAsking] = useState(false)
  const { field, submit } = useCodeForm(change)
  return (
    <div className="flex flex-wrap items-center justify-between gap-3">
      <p>
        {texts.status}: <b>{texts.on}</b> · {texts.backupLeft}: {backupLeft}
      </p>
      {isAsking ? (
        <form className="grid w-full grid-cols-1 gap-3" onSubmit={submit}>
          <TextField
            ref={takeFocus}
            name="code"
            label={texts.anyCode}
            autoComplete="one-time-code"
            autoCapitalize="none"
            spellCheck={false}
            required
            {...field}
          />
          <WorkingButton type="submit" variant="destructive" working={change.isPending}>
            {texts.turnOff}
          </WorkingButton>
        </form>
      ) : (
        <Button variant="outline" size="sm" onClick={() => setAsking(true)}>
          {texts.turnOff}
        </Button>
      )}
    </div>
  )
}

/**
 * Copying raises a toast but closes nothing: the codes stay until the lower button calls onSaved.
 */
export function CodesView({ codes, onSaved }: { codes: string[]; onSaved: () => void }) {
  const texts = useTexts(CARD_TEXTS)
  return (
    <div className="grid grid-cols-1 gap-3">
      <p ref={bringIntoView} tabIndex={-1} className="flex items-center gap-3 font-semibold">
        <SuccessCheck className="size-8 shrink-0 text-ok" />
        {texts.saveCodes}
      </p>
      <p className="text-small text-soft">{texts.codesUse}</p>
      <BackupCodes codes={codes} copyLabel={texts.copy} onCopied={() => toast.success(texts.copied)} />
      <Button onClick={onSaved}>{texts.saved}</Button>
    </div>
  )
}

export function UnseenCodesView({ onRead }: { onRead: () => void }) {
  const texts = useTexts(CARD_TEXTS)
  return (
    <div className="grid grid-cols-1 gap-3">
      <p ref={bringIntoView} tabIndex={-1} className="font-semibold">
        {texts.codesUnseen}
      </p>
      <p className="text-small text-soft">{texts.getNewCodes}</p>
      <Button onClick={onRead}>{texts.understood}</Button>
    </div>
  )
}
