import { useRef, type ChangeEvent } from 'react'
import { Button, type ButtonProps } from '#core/ui/Button.tsx'

interface FileButtonProps extends Omit<ButtonProps, 'asChild' | 'onClick'> {
  accept: string
  multiple?: boolean
  /** Asks a phone for its rear camera. */
  capture?: 'environment'
  /** Gets any file: checking it is the caller's. A picker that is cancelled calls nothing. */
  onFile: (file: File, ...more: File[]) => unknown
}

/** A button that opens the device's file picker. */
export function FileButton({ accept, multiple, capture, onFile, ...button }: FileButtonProps) {
  const field = useRef<HTMLInputElement>(null)

  function takePicked({ currentTarget: input }: ChangeEvent<HTMLInputElement>) {
    const [file, ...more] = input.files ?? []
    // Or picking the same file again would be no change.
    input.value = ''
    if (file) onFile(file, ...more)
  }

  return (
    <>
      <input
        ref={field}
        hidden
        type="file"
        accept={accept}
        multiple={multiple}
        capture={capture}
        onChange={takePicked}
      />
      <Button {...button} onClick={() => field.current?.click()} />
    </>
  )
}
