import { SlidersHorizontal } from 'lucide-react'
import { whileMediaBusy, withPhoto, type Tool } from '#composer/tools/tool.ts'
import { lazyDialog } from '#core/ui/lazy-part.tsx'

export const tool: Tool = {
  icon: SlidersHorizontal,
  label: { tr: 'Düzenle', en: 'Edit' },
  beside: { photo: 10 },
  shows: withPhoto,
  disabled: whileMediaBusy,
  Sheet: lazyDialog(async () => (await import('./PhotoEditorDialog.tsx')).PhotoEditorSheet),
}
