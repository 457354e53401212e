/*
 * Asks for a new text with no tone or length given, and shows the shared rewriting state while
 * that runs.
 */
import { RefreshCw } from 'lucide-react'
import { defineTexts } from '#core/config/locale.ts'
import { WorkingButton } from '#core/ui/WorkingButton.tsx'
import { useTexts } from '#locale/use-locale.ts'
import { usePostDetail } from '#posts/detail/post-detail.ts'

const LABEL = defineTexts({ tr: 'Yeniden üret', en: 'Regenerate' })

export function RegenerateButton() {
  const { textActions, busy } = usePostDetail()
  const label = useTexts(LABEL)
  // The arrow function keeps the click event from being passed to rewrite as its tone.
  return (
    <WorkingButton
      variant="ghost"
      size="sm"
      className="ml-auto"
      working={textActions.rewriting}
      workingLabel={label}
      disabled={busy}
      onClick={() => textActions.rewrite()}
    >
      <RefreshCw />
      {label}
    </WorkingButton>
  )
}
