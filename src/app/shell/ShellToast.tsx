/*
 * Draws the toast held in the shared store, above open dialogs, with a button when it carries an
 * undo. An empty text falls back to a general failure message.
 */
import { usePageStore } from '#core/browser/page-store.ts'
import { AboveDialogs } from '#core/ui/overlay/AboveDialogs.tsx'
import { hideShellToast, shellToastStore } from '#core/ui/overlay/shell-toast.ts'
import { useTexts } from '#locale/use-locale.ts'

const NO_TEXT = { tr: 'Yapılamadı.', en: "Couldn't do that." }

export function ShellToast() {
  const toast = usePageStore(shellToastStore)
  const noText = useTexts(NO_TEXT)

  function undo() {
    // Hiding comes first, so a toast shown by the undo itself is not hidden again. `toast` is this
    // render's value and outlives the change in the store.
    hideShellToast()
    toast?.undo?.()
  }

  return (
    <AboveDialogs>
      {/* Always there: a region that arrives together with its text is not read aloud. */}
      <div aria-live="polite" className="shell-toast">
        {toast && (
          <div key={toast.id} role="status" className="ui-toast">
            {toast.text || noText}
            {toast.undo && (
              <button type="button" lang="tr" onClick={undo}>
                Geri al
              </button>
            )}
          </div>
        )}
      </div>
    </AboveDialogs>
  )
}
