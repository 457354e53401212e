import { X } from 'lucide-react'
import { defineTexts } from '#core/config/locale.ts'
import { pageLocale } from '#locale/page-locale.ts'

// Whoever shows the stack has all of it, so that a message can still be told when the line has gone.
export { toast, Toaster } from 'sonner'

const TEXTS = defineTexts({
  tr: { undo: 'Geri al', close: 'Kapat' },
  en: { undo: 'Undo', close: 'Close' },
})

/** The library's own × would come before the offer, and Enter would close what somebody wants back. */
export function undoOrClose(undo: () => unknown, close: () => void) {
  const texts = TEXTS[pageLocale()]
  return (
    <>
      <button
        type="button"
        onClick={() => {
          close()
          undo()
        }}
      >
        {texts.undo}
      </button>
      <button type="button" aria-label={texts.close} onClick={close}>
        <X className="size-5" />
      </button>
    </>
  )
}
