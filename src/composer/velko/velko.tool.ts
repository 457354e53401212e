/*
 * Describes the Velko tool; its dialog's code is imported only when the loader runs.
 */
import { Mic } from 'lucide-react'
import type { Tool } from '#composer/tools/tool.ts'
import { lazyDialog } from '#core/ui/lazy-part.tsx'

export const tool: Tool = {
  icon: Mic,
  label: { tr: "Velko'ya söyle", en: 'Tell Velko' },

  Sheet: lazyDialog(async () => (await import('./VelkoDialog.tsx')).VelkoDialog),
}
