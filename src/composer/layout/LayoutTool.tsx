/*
 * Draws the button for the layouts and holds no state: the parent owns `open`, which sets both the
 * tint and what `aria-expanded` tells assistive technology.
 */
import { LayoutTemplate } from 'lucide-react'
import { defineTexts } from '#core/config/locale.ts'
import { useTexts } from '#locale/use-locale.ts'

const TITLE = defineTexts({ tr: 'Görsel düzeni', en: 'Image layout' })

/** Opens and closes the layouts, which hang under the counter. */
export function LayoutTool({ open, onToggle }: { open: boolean; onToggle: () => void }) {
  return (
    <button type="button" aria-expanded={open} className="ui-tool aria-expanded:bg-tint" onClick={onToggle}>
      <LayoutTemplate />
      {useTexts(TITLE)}
    </button>
  )
}
