/*
 * Registers the photo tool with its label, menu place and photo-only display; the sheet's code
 * sits behind a dynamic import, outside this entry.
 */
import { Camera } from 'lucide-react'
import { forPhotos, type Tool } from '#composer/tools/tool.ts'
import { lazyDialog } from '#core/ui/lazy-part.tsx'

export const tool: Tool = {
  icon: Camera,
  label: { tr: 'Snap', en: 'Snap' },
  hint: { tr: 'Fotoğraf çek veya seç', en: 'Take or choose a photo' },
  menu: { group: 'photo', rank: 10 },
  beside: { emptyPlace: 20 },
  shows: forPhotos,
  Sheet: lazyDialog(async () => (await import('./SnapSheet.tsx')).SnapSheet),
}
