/*
 * Shows the try-on panel in a dialog, with a link to the same tool as a full page.
 */
import { Link } from '@tanstack/react-router'
import type { ToolSheetProps } from '#composer/tools/tool.ts'
import { defineTexts } from '#core/config/locale.ts'
import { Button } from '#core/ui/Button.tsx'
import { Dialog } from '#core/ui/overlay/Dialog.tsx'
import { useTexts } from '#locale/use-locale.ts'
import { TryOnPanel } from './TryOnPanel.tsx'
import { useTryOn } from './use-try-on.ts'

const TEXTS = defineTexts({
  tr: { title: 'Giydirme', fullPage: 'Tam sayfa' },
  en: { title: 'Try-on', fullPage: 'Full page' },
})

export function TryOnSheet({ open, onClose }: ToolSheetProps) {
  const texts = useTexts(TEXTS)
  // Must stay above the `open` check: hooks have to run on every render, and what this one holds
  // is kept through a closed sheet as long as the component stays mounted.
  const tryOn = useTryOn()
  if (!open) return null

  return (
    <Dialog title={texts.title} className="md:max-w-2xl" onClose={onClose}>
      <TryOnPanel tryOn={tryOn} />
      <div>
        <Button asChild variant="ghost" size="sm">
          <Link to="/giydirme">{texts.fullPage}</Link>
        </Button>
      </div>
    </Dialog>
  )
}
