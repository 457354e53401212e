/*
 * Empties the composer at one press and offers an undo in the toast.
 */
import { Eraser } from 'lucide-react'
import { forgetFailure } from '#composer/create/creation.ts'
import { clearDraft } from '#composer/draft/draft-store.ts'
import { keptPosts } from '#composer/draft/kept-posts.ts'
import { goOnWith } from '#composer/unfinished/unfinished.ts'
import { defineTexts } from '#core/config/locale.ts'
import { toast } from '#core/ui/overlay/toast.ts'
import { useTexts } from '#locale/use-locale.ts'
import { forgetSheets } from './tool-store.ts'

const TEXTS = defineTexts({
  tr: { clear: 'Formu temizle', cleared: 'Form temizlendi. Boş başlandı.' },
  en: { clear: 'Clear form', cleared: 'Form cleared. Starting fresh.' },
})

export function ClearForm({ onCleared }: { onCleared: () => void }) {
  const texts = useTexts(TEXTS)

  function clearForm() {
    // Taken before `clearDraft`, since the undo needs the post as it was. `unfinished` is split
    // off, so `goOnWith` gets the post without that list.
    const { unfinished: _others, ...post } = keptPosts.get()
    clearDraft()
    forgetFailure()
    // Unmounts the tool sheets, and what they hold in their own state goes with them.
    forgetSheets()
    onCleared()
    toast(texts.cleared, { undo: () => goOnWith(post) })
  }

  return (
    <button type="button" className="ui-tool" onClick={clearForm}>
      <Eraser />
      {texts.clear}
    </button>
  )
}
