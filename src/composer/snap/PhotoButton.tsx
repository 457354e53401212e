/*
 * Opens the device's file picker from a styled button: the button clicks a hidden file input, and
 * the first file chosen there goes to `onPick`.
 */
import { type ReactNode, useRef } from 'react'
import { defineTexts } from '#core/config/locale.ts'
import { Button } from '#core/ui/Button.tsx'
import { IMAGE_ACCEPT_TYPES } from '#media/formats.ts'

export const NOT_OPENED = defineTexts({
  tr: 'Bu fotoğraf açılamadı. JPEG veya PNG seç.',
  en: "Couldn't open this photo. Choose a JPEG or PNG.",
})

interface PhotoButtonProps {
  /** Asks a phone for its rear camera. */
  camera?: boolean
  disabled?: boolean
  /**
   * Its result is ignored, so a handler that can fail has to deal with that itself.
   */
  onPick: (file: File) => unknown
  children: ReactNode
}

export function PhotoButton({ camera, disabled, onPick, children }: PhotoButtonProps) {
  const field = useRef<HTMLInputElement>(null)

  function pick(input: HTMLInputElement) {
    // Has to be read before the input is cleared, which empties its file list.
    const file = input.files?.[0]
    // Otherwise the same file could not be picked again.
    input.value = ''
    // A picker closed without a choice leaves no file.
    if (file) onPick(file)
  }

  return (
    <>
      <Button variant="outline" disabled={disabled} onClick={() => field.current?.click()}>
        {children}
      </Button>
      <input
        ref={field}
        hidden
        type="file"
        accept={IMAGE_ACCEPT_TYPES}
        capture={camera ? 'environment' : undefined}
        onChange={(event) => pick(event.currentTarget)}
      />
    </>
  )
}
