import { useRef, type ChangeEvent } from 'react'
import { Button, type ButtonProps } from '#core/ui/Button.tsx'

interface FileButtonProps extends Omit<ButtonProps, 'asChild' | 'onClick'> {
  accept: string
  /** Asks a phone for its rear camera. */
  capture?: 'environment'
  /** Gets any file: checking it is the caller's. A picker that is cancelled calls nothing. */
  onFile: (file: File) => unknown
}

/** A button that opens the device's file picker. */
export function FileButton({ accept, capture, onFile, ...button }: FileButtonProps) {
  const field = useRef<HTMLInputElement>(null)

  function takePicked({ currentTarget: input }: ChangeEvent<HTMLInputElement>) {
    const file = input.files?.[0]
    // Or picking the same file again would be no change.
    input.value = ''
    if (file) onFile(file)
  }

  return (
    <>
      <input ref={field} hidden type="file" accept={accept} capture={capture} onChange={takePicked} />
      <Button {...button} onClick={() => field.current?.click()} />
    </>
  )
}
