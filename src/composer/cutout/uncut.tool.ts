/*
 * Offers the background back while the picked photo still holds its uncut file, and loads the code
 * on demand.
 */
import { Undo2 } from 'lucide-react'
import { whileMediaBusy, type Tool } from '#composer/tools/tool.ts'

export const tool: Tool = {
  icon: Undo2,
  label: { tr: 'Arka Planı Geri Al', en: 'Restore Background' },
  beside: { photo: 25 },
  shows: ({ draft }) => Boolean(draft.picked?.uncut?.file),
  disabled: whileMediaBusy,
  run: async () => (await import('./cut-out-photo.ts')).bringBackgroundBack(),
}
