/*
 * Registers the bundle dialog as a composer tool in the caption menu, tied to a feature flag, with
 * its code loaded lazily.
 */
import { Gift } from 'lucide-react'
import type { Tool } from '#composer/tools/tool.ts'
import { lazyDialog } from '#core/ui/lazy-part.tsx'

export const tool: Tool = {
  icon: Gift,
  label: { tr: 'Kombin / Paket Fırsatı', en: 'Bundle deal' },
  menu: { group: 'caption', rank: 30 },
  feature: 'feature_cross_sell',
  Sheet: lazyDialog(async () => (await import('./BundleDealDialog.tsx')).BundleDealDialog),
}
