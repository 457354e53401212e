/*
 * Shows a dialog in which one text is spoken or typed and then submitted. The text belongs to the
 * parent: transcripts and typing both go out through `onText` and return as `text`. A recording is
 * kept here instead, and is used only if the browser cannot transcribe and the parent accepts
 * recordings. Submitting sends one of the two, the recording first.
 */
import { Sparkles } from 'lucide-react'
import { type ReactNode, useState } from 'react'
import { defineTexts } from '#core/config/locale.ts'
import { Button } from '#core/ui/Button.tsx'
import { TextareaField } from '#core/ui/form/TextareaField.tsx'
import { Dialog } from '#core/ui/overlay/Dialog.tsx'
import { Notice } from '#core/ui/status/Notice.tsx'
import { WorkingButton } from '#core/ui/WorkingButton.tsx'
import { useTexts } from '#locale/use-locale.ts'
import { canRecogniseSpeech } from './microphone.ts'
import { MicrophoneButton } from './MicrophoneButton.tsx'
import { SPOKEN_TEXT_MAX, type VoiceRecording } from './voice-post.ts'

const TEXTS = defineTexts({
  tr: {
    title: 'Sesli Not ile İçerik (Voice-to-Post)',
    typeInstead:
      'Tarayıcınızda doğrudan ses tanıma desteği yok; lütfen ürün bilgilerinizi aşağıdaki alana yazın.',
    recordInstead:
      'Konuşma yazıya dökülemiyor. Mikrofona dokununca ses kaydı gider; istersen aşağıya da yazabilirsin.',
    label: 'Algılanan veya Yazılan Metin',
    placeholder:
      'Örn: Yeni tasarım el yapımı seramik kupa geldi, 250 TL, bulaşık makinesine uygun, mat siyah renkli...',
    cancel: 'Vazgeç',
    working: 'Dönüştürülüyor…',
  },
  en: {
    title: 'Voice-to-post',
    typeInstead: 'Your browser has no built-in speech recognition; please type your product details below.',
    recordInstead:
      "Speech can't be transcribed here. Tapping the mic sends a recording; you can also type below.",
    label: 'Detected or typed text',
    placeholder: 'e.g. New handmade ceramic mug, 250 TL, dishwasher safe, matte black...',
    cancel: 'Cancel',
    working: 'Converting…',
  },
})

interface SpeechDialogProps {
  /**
   * Falls back to the dialog's own title when left out.
   */
  title?: string
  description: string
  submitLabel: string
  text: string
  /**
   * Gets the whole new text and not an addition, from the field as well as from the microphone.
   */
  onText: (text: string) => void
  /**
   * While true, cancelling and the microphone are disabled, which also ends any listening under
   * way.
   */
  busy?: boolean
  /** Gets the text, trimmed. */
  onSubmit: (text: string) => unknown
  /** With it, a browser that cannot transcribe records instead, and the recording goes before the text. */
  onRecording?: (recording: VoiceRecording) => unknown
  /**
   * Only asks for closing: the dialog has no open state, so the parent must stop rendering it.
   */
  onClose: () => void
  children?: ReactNode
}

/** Speaking or typing one text. A recording is sent once, and does not outlive the opening. */
export function SpeechDialog({
  title,
  description,
  submitLabel,
  text,
  onText,
  busy = false,
  onSubmit,
  onRecording,
  onClose,
  children,
}: SpeechDialogProps) {
  const texts = useTexts(TEXTS)
  // Lives in the dialog's state, so unmounting drops a recording that was not sent. `null` means
  // that there is none.
  const [recording, setRecording] = useState<VoiceRecording | null>(null)
  // Decides both the warning and the microphone's mode, so the two agree.
  const isTranscribed = canRecogniseSpeech()

  function submit() {
    // Clearing first is harmless, as `recording` keeps this render's value until the next one.
    // After it, a second press sends the text, which a sent recording leaves in the field.
    setRecording(null)
    if (recording) onRecording?.(recording)
    else onSubmit(text.trim())
  }

  // Sending needs a recording or text that is more than blanks. Transcripts are cut to
  // `SPOKEN_TEXT_MAX` by hand, because a field's `maxLength` limits what is typed and not what is
  // set by code. The microphone gets `onRecording` only where speech cannot be transcribed;
  // otherwise it would record although a transcript is possible.
  return (
    <Dialog
      title={title ?? texts.title}
      description={description}
      className="md:max-w-xl"
      onClose={onClose}
      foot={
        <>
          <Button variant="outline" disabled={busy} onClick={onClose}>
            {texts.cancel}
          </Button>
          <WorkingButton
            working={busy}
            workingLabel={texts.working}
            disabled={!text.trim() && !recording}
            onClick={submit}
          >
            <Sparkles />
            {submitLabel}
          </WorkingButton>
        </>
      }
    >
      {!isTranscribed && (
        <Notice tone="warning">{onRecording ? texts.recordInstead : texts.typeInstead}</Notice>
      )}
      <MicrophoneButton
        disabled={busy}
        onTranscript={(heard) => onText(heard.slice(0, SPOKEN_TEXT_MAX))}
        onRecording={onRecording && !isTranscribed ? setRecording : undefined}
      />
      <TextareaField
        label={texts.label}
        placeholder={texts.placeholder}
        rows={3}
        maxLength={SPOKEN_TEXT_MAX}
        value={text}
        onValue={onText}
      />
      {children}
    </Dialog>
  )
}
