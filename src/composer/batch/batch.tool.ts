/*
 * Registers the batch plan in the composer's tool menu, with its dialog imported lazily, apart
 * from this entry.
 */
import { CalendarRange } from 'lucide-react'
import type { Tool } from '#composer/tools/tool.ts'
import { lazyDialog } from '#core/ui/lazy-part.tsx'

export const tool: Tool = {
  icon: CalendarRange,
  label: { tr: '7 Günlük Toplu Plan', en: '7-day batch plan' },
  menu: { group: 'otherPosts', rank: 10 },
  feature: 'feature_batch_sprint',
  Sheet: lazyDialog(async () => (await import('./BatchPlanDialog.tsx')).BatchPlanDialog),
}
