import { X } from 'lucide-react'
import { createPageStore } from '#core/browser/page-store.ts'
import { defineTexts } from '#core/config/locale.ts'
import { pageLocale } from '#locale/page-locale.ts'
import { openModals } from './open-modals.ts'

// Whoever shows the stack has all of it, so that a message can still be told when the line has gone.
export { toast, Toaster } from 'sonner'

const TEXTS = defineTexts({
  tr: { undo: 'Geri al', close: 'Kapat' },
  en: { undo: 'Undo', close: 'Close' },
})

/** The dialogs over which the message lies, where it does not lie over all. */
export const coveredDialogs = createPageStore<HTMLDialogElement[] | undefined>(undefined)

/** One that stays covers those that are open as it comes. It would hide the title of a later one, and its ×. */
export function coverDialogs(stays: boolean): void {
  coveredDialogs.set(stays ? openModals.get() : undefined)
}

/** The library's own × would come before the offer, and Enter would close what somebody wants back. */
export function undoOrClose(undo: (() => unknown) | undefined, close: () => void) {
  const texts = TEXTS[pageLocale()]
  return (
    <>
      {undo && (
        <button
          type="button"
          onClick={() => {
            close()
            undo()
          }}
        >
          {texts.undo}
        </button>
      )}
      <button type="button" aria-label={texts.close} onClick={close}>
        <X className="size-5" />
      </button>
    </>
  )
}
