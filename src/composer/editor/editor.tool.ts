/*
 * Registers the photo editor as a composer tool that needs a photo. The dialog's code is imported
 * lazily, which keeps it out of the initial load.
 */
import { SlidersHorizontal } from 'lucide-react'
import { withPhoto, type Tool } from '#composer/tools/tool.ts'
import { lazyDialog } from '#core/ui/lazy-part.tsx'

export const tool: Tool = {
  icon: SlidersHorizontal,
  label: { tr: 'Düzenle', en: 'Edit' },
  beside: { photo: 10 },
  shows: withPhoto,
  // It begins with the shop's logo.
  disabled: ({ mediaBusy, shopLoaded }) => mediaBusy || !shopLoaded,
  Sheet: lazyDialog(async () => (await import('./PhotoEditorDialog.tsx')).PhotoEditorSheet),
}
