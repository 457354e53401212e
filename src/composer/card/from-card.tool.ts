import { Package } from 'lucide-react'
import { type Tool, whileMediaBusy } from '#composer/tools/tool.ts'
import { lazyDialog } from '#core/ui/lazy-part.tsx'

export const tool: Tool = {
  icon: Package,
  label: { tr: 'Karttan getir', en: 'Karttan getir' },
  menu: { group: 'photo', rank: 60 },
  beside: { emptyPlace: 30 },
  shows: ({ hasCards }) => hasCards,
  disabled: whileMediaBusy,
  Sheet: lazyDialog(async () => (await import('./CardPicker.tsx')).CardPicker),
}
