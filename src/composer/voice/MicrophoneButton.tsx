/*
 * Shows one round button that turns listening on and off, with a status line beside it. All state
 * is a single `AbortController`: present while listening, absent otherwise. Stopping only clears
 * that state, and the effect's cleanup then aborts the signal that the microphone functions were
 * given. The same path serves a click, a disabled button and unmounting.
 */
import { Mic, MicOff } from 'lucide-react'
import { useEffect, useState } from 'react'
import { defineTexts } from '#core/config/locale.ts'
import { Button } from '#core/ui/Button.tsx'
import { cx } from '#core/ui/cx.ts'
import { useTexts } from '#locale/use-locale.ts'
import { startSpeechRecognition, startVoiceRecording } from './microphone.ts'
import type { VoiceRecording } from './voice-post.ts'

const TEXTS = defineTexts({
  tr: {
    start: 'Konuşmaya başla',
    stop: 'Kaydı durdur',
    tooltip: { off: 'Konuşmaya Başla', on: 'Kaydı Durdur' },
    speech: {
      off: 'Mikrofona dokunun ve ürününüzü anlatmaya başlayın',
      on: 'Sizi dinliyor… Durdurmak için dokunun',
    },
    recording: {
      off: "Mikrofona dokunun, ses kaydı Velko'ya gider",
      on: 'Kaydediliyor… Durdurmak için dokunun',
    },
  },
  en: {
    start: 'Start speaking',
    stop: 'Stop recording',
    tooltip: { off: 'Start speaking', on: 'Stop recording' },
    speech: { off: 'Tap the mic and start describing your product', on: 'Listening… Tap to stop' },
    recording: { off: 'Tap the mic; the recording goes to Velko', on: 'Recording… Tap to stop' },
  },
})

interface MicrophoneButtonProps {
  disabled: boolean
  /**
   * Not called when `onRecording` is given, since a start uses one of the two and never both.
   */
  onTranscript: (text: string) => void
  /** With it, the sound is recorded and not transcribed. */
  onRecording?: (recording: VoiceRecording | null) => void
}

/** The microphone goes off when the button goes, or is disabled. */
export function MicrophoneButton({ disabled, onTranscript, onRecording }: MicrophoneButtonProps) {
  const texts = useTexts(TEXTS)
  const [listening, setListening] = useState<AbortController>()
  // Set during rendering, so React renders again at once with the microphone off. The condition is
  // then false, which ends the repetition. Enabling the button again does not resume listening.
  if (disabled && listening) setListening(undefined)
  // The cleanup belongs to the controller of its own render, so replacing or clearing the state
  // aborts the former one.
  useEffect(() => () => listening?.abort(), [listening])

  function start() {
    // Each start needs a new controller, because an aborted signal stays aborted.
    const started = new AbortController()
    const { signal } = started
    // An end may be reported late. If A was stopped and B has started, A's end finds B in the
    // state and leaves it on.
    const onEnd = () => setListening((current) => (current === started ? undefined : current))
    setListening(started)
    if (onRecording) void startVoiceRecording({ signal, onEnd, onHeard: onRecording })
    else startSpeechRecognition({ signal, onEnd, onHeard: onTranscript })
  }

  // Picks the entry in the tooltip and in the status texts, which share the keys `on` and `off`.
  const state = listening ? 'on' : 'off'
  return (
    <div className="flex items-center gap-4">
      <Button
        variant={listening ? 'destructive' : 'outline'}
        size="icon"
        className={cx('size-16 shrink-0 rounded-full', listening && 'motion-safe:animate-pulse')}
        title={texts.tooltip[state]}
        disabled={disabled}
        onClick={listening ? () => setListening(undefined) : start}
      >
        {listening ? <MicOff /> : <Mic />}
        <span className="sr-only">{listening ? texts.stop : texts.start}</span>
      </Button>
      <p role="status" className="text-small">
        {texts[onRecording ? 'recording' : 'speech'][state]}
      </p>
    </div>
  )
}
