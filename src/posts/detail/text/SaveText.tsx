/*
 * Renders the button that saves the post's texts. A press runs `save` from the text actions shared
 * across the page, and `busy` disables it while something else is changing the post.
 */
import { defineTexts } from '#core/config/locale.ts'
import type { ButtonProps } from '#core/ui/Button.tsx'
import { WorkingButton } from '#core/ui/WorkingButton.tsx'
import { useTexts } from '#locale/use-locale.ts'
import { usePostDetail } from '#posts/detail/post-detail.ts'

const SAVE = defineTexts({ tr: 'Metni kaydet', en: 'Save text' })

export function SaveText(look: Pick<ButtonProps, 'variant' | 'size'>) {
  const { textActions, busy } = usePostDetail()
  const save = useTexts(SAVE)
  return (
    <WorkingButton {...look} working={textActions.saving} disabled={busy} onClick={textActions.save}>
      {save}
    </WorkingButton>
  )
}
