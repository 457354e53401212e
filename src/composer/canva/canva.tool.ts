/*
 * Registers the Canva dialog as a tool of the photo menu, shown when forPhotos allows it and
 * loaded lazily.
 */
import { LayoutTemplate } from 'lucide-react'
import { forPhotos, type Tool } from '#composer/tools/tool.ts'
import { lazyDialog } from '#core/ui/lazy-part.tsx'

export const tool: Tool = {
  icon: LayoutTemplate,
  label: { tr: 'Canva', en: 'Canva' },
  hint: { tr: "Canva'dan tasarım getir", en: 'Bring a design from Canva' },
  menu: { group: 'photo', rank: 30 },
  shows: forPhotos,
  Sheet: lazyDialog(async () => (await import('./CanvaDialog.tsx')).CanvaDialog),
}
