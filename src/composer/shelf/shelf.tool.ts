/*
 * Describes the shelf scan as an entry of the photo menu and leaves its sheet to a dynamic import,
 * apart from this code.
 */
import { ScanLine } from 'lucide-react'
import { forPhotos, type Tool } from '#composer/tools/tool.ts'
import { lazyDialog } from '#core/ui/lazy-part.tsx'

export const tool: Tool = {
  icon: ScanLine,
  label: { tr: 'Raf tarama', en: 'Shelf scan' },
  hint: { tr: 'Raf veya vitrin fotoğrafı', en: 'A shelf or window photo' },
  menu: { group: 'photo', rank: 20 },
  shows: forPhotos,
  Sheet: lazyDialog(async () => (await import('./ShelfSheet.tsx')).ShelfSheet),
}
