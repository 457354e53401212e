/*
 * Turns the microphone into text or into a recording, for a caller that ends the session by
 * aborting an AbortSignal. Speech recognition reports a growing transcript while it runs.
 * Recording collects chunks and hands over one base64 result after the recorder has stopped. Both
 * paths call onEnd when the microphone goes off by itself or never starts, and tell failures as
 * toasts in the page's language.
 */
import { defineTexts } from '#core/config/locale.ts'
import { toast } from '#core/ui/overlay/toast.ts'
import { pageLocale } from '#locale/page-locale.ts'
import { readBlobAsDataUrl } from '#media/data-url.ts'
import { RECORDING_MAX_BYTES, type VoiceRecording } from './voice-post.ts'

const TEXTS = defineTexts({
  tr: {
    unsupported: 'Tarayıcınız ses tanımayı desteklemiyor. Aşağıdaki kutuya metin yazabilirsiniz.',
    denied: 'Mikrofon izni verilmedi. Lütfen tarayıcı izinlerinden mikrofonu açın.',
    noSpeech: 'Ses algılanamadı, lütfen tekrar deneyin.',
    audioError: (name: string) => `Ses hatası: ${name}`,
    notStarted: 'Mikrofon başlatılamadı.',
    tooLong: 'Ses kaydı çok uzun.',
  },
  en: {
    unsupported: "Your browser doesn't support speech recognition. You can type in the box below.",
    denied: 'Microphone permission was denied. Please allow the microphone in your browser settings.',
    noSpeech: 'No speech detected, please try again.',
    audioError: (name: string) => `Audio error: ${name}`,
    notStarted: "Couldn't start the microphone.",
    tooLong: 'The recording is too long.',
  },
})

interface Recogniser {
  lang: string
  continuous: boolean
  interimResults: boolean
  onresult: (event: { results: ArrayLike<ArrayLike<{ transcript: string }>> }) => void
  onerror: (event: { error: string }) => void
  onend: () => void
  start(): void
  stop(): void
}

/** The microphone is on until `signal` is aborted; `onEnd` says that it has gone off by itself. */
interface Listening<Heard> {
  signal: AbortSignal
  onHeard: (heard: Heard) => void
  onEnd: () => void
}

/**
 * Looked up at each call, with the prefixed name as the second choice. The result is undefined
 * where the browser has neither.
 */
function recogniserClass() {
  const browser = window as unknown as Record<string, (new () => Recogniser) | undefined>
  return browser.SpeechRecognition ?? browser.webkitSpeechRecognition
}

export const canRecogniseSpeech = () => recogniserClass() !== undefined

function tellRecognitionError(name: string): void {
  const texts = TEXTS[pageLocale()]
  console.warn('Speech recognition failed', name)
  if (name === 'no-speech') toast.info(texts.noSpeech)
  else toast.error(name === 'not-allowed' ? texts.denied : texts.audioError(name))
}

/** Hears Turkish, on the English page too, and hands over the whole transcript each time that it grows. */
export function startSpeechRecognition({ signal, onHeard, onEnd }: Listening<string>): void {
  const Recognition = recogniserClass()
  try {
    // Without a recogniser class this line throws, and the catch below then picks the
    // "unsupported" text instead of "notStarted".
    const recogniser = Object.assign(new Recognition!(), {
      lang: 'tr-TR',
      continuous: true,
      interimResults: true,
      onend: onEnd,
    })
    recogniser.onresult = ({ results }) => {
      // Each result contributes its first alternative, trimmed, so " merhaba " and "dünya" become
      // "merhaba dünya". The list holds the whole session, so the caller replaces its text and
      // does not append.
      const transcript = Array.from(results, (result) => result[0]?.transcript.trim())
        .join(' ')
        .trim()
      if (transcript) onHeard(transcript)
    }
    recogniser.onerror = ({ error }) => {
      // The browser also fires its end event after an error, so onEnd can run twice for one
      // session and has to bear that.
      onEnd()
      tellRecognitionError(error)
    }
    recogniser.start()
    // Stopping still lets the browser deliver a last result for sound already captured, so onHeard
    // may run after the abort.
    signal.addEventListener('abort', () => recogniser.stop())
  } catch {
    onEnd()
    toast.error(TEXTS[pageLocale()][Recognition ? 'notStarted' : 'unsupported'])
  }
}

async function readRecording(sound: Blob): Promise<VoiceRecording | null> {
  if (sound.size > RECORDING_MAX_BYTES) {
    toast.error(TEXTS[pageLocale()].tooLong)
    return null
  }
  // Takes what follows the marker: "data:audio/webm;base64,AAAA" gives "AAAA". An empty recording
  // leaves nothing there and becomes null.
  const data = (await readBlobAsDataUrl(sound)).split('base64,')[1]
  return data ? { mime: sound.type, data } : null
}

/** Hands over the recording once it has been stopped, or null for one that cannot be used. */
export async function startVoiceRecording({
  signal,
  onHeard,
  onEnd,
}: Listening<VoiceRecording | null>): Promise<void> {
  let stream: MediaStream | undefined
  // Stopping the tracks turns the microphone off. If permission was refused there is no stream,
  // and this does nothing.
  const release = () => stream?.getTracks().forEach((track) => track.stop())
  try {
    stream = await navigator.mediaDevices.getUserMedia({ audio: true })
    // The dialog may have been closed while the browser asked for permission.
    if (signal.aborted) return release()
    const recorder = new MediaRecorder(stream)
    const chunks: Blob[] = []
    recorder.ondataavailable = ({ data }) => chunks.push(data)
    // Runs after the last chunk has arrived. The microphone is released before the slower reading
    // starts, and a failed reading is handed over as null.
    recorder.onstop = async () => {
      release()
      onEnd()
      onHeard(
        await readRecording(new Blob(chunks, { type: recorder.mimeType || 'audio/webm' })).catch(() => null),
      )
    }
    recorder.start()
    signal.addEventListener('abort', () => recorder.stop())
  } catch {
    release()
    onEnd()
    toast.error(TEXTS[pageLocale()].notStarted)
  }
}
