import { ImagePlus, X } from 'lucide-react'
import { type ReactNode, useEffect } from 'react'
import { dropLeftFiles } from '#core/typed/typed-store.ts'
import { Button } from '#core/ui/Button.tsx'
import { Labelled } from '#core/ui/form/Labelled.tsx'
import { SCREENSHOT_TYPES } from './support-request.ts'

interface ScreenshotFieldProps {
  file: File | undefined
  error: ReactNode
  onFile: (file: File | undefined) => void
}

/** Draws the file it is given: the browser's own field forgets it when the dialog closes. */
export function ScreenshotField({ file, error, onFile }: ScreenshotFieldProps) {
  // On a poor line what keeps the picture would come too late for whoever has to sign in anew.
  useEffect(() => void dropLeftFiles(), [])

  return (
    <Labelled label="Ekran görüntüsü (isteğe bağlı)" error={error}>
      {(control) => (
        <div className="flex gap-1">
          <div className="ui-input relative flex items-center gap-2 -outline-offset-2">
            <ImagePlus />
            <span className="truncate">{file?.name ?? 'Görsel seç'}</span>
            <input
              {...control}
              type="file"
              name="screenshot"
              accept={SCREENSHOT_TYPES.join(',')}
              className="absolute inset-0 w-full cursor-pointer opacity-0"
              onChange={({ currentTarget: input }) => {
                onFile(input.files?.[0])
                input.value = ''
              }}
            />
          </div>
          {file && (
            <Button
              variant="ghost"
              size="icon"
              aria-label="Görseli kaldır"
              onClick={() => {
                document.getElementById(control.id)?.focus()
                onFile(undefined)
              }}
            >
              <X />
            </Button>
          )}
        </div>
      )}
    </Labelled>
  )
}
