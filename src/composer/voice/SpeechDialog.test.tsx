/*
 * Tests the speech dialog together with its real microphone button, in a browser that can only
 * record. `openDialog` replaces the browser's recorder and permission request, renders the dialog
 * and presses the microphone, so each test starts with the permission still open. It then allows
 * or refuses it, and looks at the callbacks, the buttons and the toast.
 */
import { act, useState } from 'react'
import { afterEach, expect, test, vi } from 'vitest'
import { button, press, render, until } from '#core/testing/render.tsx'
import { SpeechDialog } from './SpeechDialog.tsx'
import { RECORDING_MAX_BYTES } from './voice-post.ts'

/**
 * Hoisted because `vi.mock` is moved above the imports, where an ordinary constant would not exist
 * yet.
 */
const tellError = vi.hoisted(() => vi.fn())
vi.mock('#core/ui/overlay/toast.ts', () => ({ toast: { error: tellError } }))

afterEach(() => {
  vi.unstubAllGlobals()
  tellError.mockClear()
})

/** A browser that cannot transcribe, and whose microphone waits for permission. */
async function openDialog(bytes: number) {
  // Kept open so that a test can close the dialog before the answer arrives.
  const permission = Promise.withResolvers<object>()
  const [release, onSubmit, onRecording] = [vi.fn(), vi.fn(), vi.fn()]
  vi.stubGlobal('navigator', { mediaDevices: { getUserMedia: () => permission.promise } })
  vi.stubGlobal(
    'MediaRecorder',
    class {
      ondataavailable?: (event: { data: Blob }) => void
      onstop?: () => void
      start() {}
      /**
       * As in a browser, the data comes before the stop event, so the recording is complete when
       * `onstop` runs.
       */
      stop() {
        this.ondataavailable?.({ data: new Blob([new Uint8Array(bytes)]) })
        this.onstop?.()
      }
    },
  )

  // Really removes the dialog on closing, so that its cleanup runs, and holds the text as a parent
  // would.
  function Host() {
    const [open, setOpen] = useState(true)
    const [text, setText] = useState('')
    return (
      open && (
        <SpeechDialog
          {...{ text, onSubmit, onRecording }}
          description=""
          submitLabel="Gönder"
          onText={setText}
          onClose={() => setOpen(false)}
        >
          <button type="button" onClick={() => setText('simidi paylaş')}>
            Yaz
          </button>
        </SpeechDialog>
      )
    )
  }
  await render(<Host />)
  await press('Konuşmaya başla')
  // `release` stands for stopping the track, which is how a test sees that the microphone was let
  // go.
  const allow = () => act(async () => permission.resolve({ getTracks: () => [{ stop: release }] }))
  return {
    allow,
    refuse: () => act(async () => permission.reject(new Error())),
    release,
    onSubmit,
    onRecording,
  }
}

test('a recording goes before the text, and only once', async () => {
  const { allow, release, onSubmit, onRecording } = await openDialog(3)
  await allow()
  await press('Kaydı durdur')
  expect(release).toHaveBeenCalled()
  // Turning the recording into base64 takes a while, and only then is there something to send.
  await until(() => expect(button('Gönder').disabled).toBe(false))
  await press('Yaz')
  await press('Gönder')
  await press('Gönder')
  // Three zero bytes are 24 zero bits, or four groups of six, and base64 writes each as `A`.
  expect(onRecording.mock.calls).toEqual([[{ mime: 'audio/webm', data: 'AAAA' }]])
  expect(onSubmit.mock.calls).toEqual([['simidi paylaş']])
})

// One byte over the limit is enough. No recording and no text are left, so sending stays disabled.
test('a recording that is too long is dropped', async () => {
  await (await openDialog(RECORDING_MAX_BYTES + 1)).allow()
  await press('Kaydı durdur')
  expect(tellError).toHaveBeenCalledWith('Ses kaydı çok uzun.')
  expect(button('Gönder').disabled).toBe(true)
})

// Closing cannot cancel the permission request, so the stream that arrives afterwards has to be
// stopped.
test('a microphone that is allowed after the dialog was closed is released', async () => {
  const { allow, release } = await openDialog(3)
  await press('Vazgeç')
  await allow()
  expect(release).toHaveBeenCalled()
})

test('a microphone that is refused is told, and can be tried again', async () => {
  await (await openDialog(3)).refuse()
  expect(tellError).toHaveBeenCalledWith('Mikrofon başlatılamadı.')
  expect(button('Konuşmaya başla').disabled).toBe(false)
})
