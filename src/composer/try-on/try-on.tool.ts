/*
 * Describes the try-on as a composer tool; the dynamic import keeps the sheet's code out of
 * whatever loads this description.
 */
import { Shirt } from 'lucide-react'
import { forPhotos, type Tool } from '#composer/tools/tool.ts'
import { lazyDialog } from '#core/ui/lazy-part.tsx'

export const tool: Tool = {
  icon: Shirt,
  label: { tr: 'Giydirme', en: 'Try-on' },
  hint: { tr: 'Manken seç, ürünü giydir', en: 'Pick a model to wear it' },
  menu: { group: 'photo', rank: 40 },
  shows: forPhotos,
  Sheet: lazyDialog(async () => (await import('./TryOnSheet.tsx')).TryOnSheet),
}
