// The two ways on for a rejected post, which can be neither planned nor shared.
import { Link } from '@tanstack/react-router'
import { defineTexts } from '#core/config/locale.ts'
import { Button } from '#core/ui/Button.tsx'
import { WorkingButton } from '#core/ui/WorkingButton.tsx'
import { useTexts } from '#locale/use-locale.ts'
import { usePostDetail } from './post-detail.ts'

const AGAIN = defineTexts({ tr: 'Tekrar oluştur', en: 'Generate again' })
const START_OVER = defineTexts({ tr: 'Yeni fotoğrafla başla', en: 'Start with a new photo' })

/** With a new text, the post is a draft again. */
export function GenerateAgain({ onDone }: { onDone?: () => void }) {
  const { textActions } = usePostDetail()
  const label = useTexts(AGAIN)

  async function generate() {
    if (await textActions.rewrite()) onDone?.()
  }

  return (
    <WorkingButton working={textActions.saving || textActions.rewriting} onClick={generate}>
      {label}
    </WorkingButton>
  )
}

export function StartOver() {
  const label = useTexts(START_OVER)
  return (
    <Button asChild variant="outline">
      <Link to="/create">{label}</Link>
    </Button>
  )
}
