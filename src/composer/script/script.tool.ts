/*
 * Describes the reel script as a composer tool; the dynamic import keeps the sheet's code out of
 * the first load.
 */
import { Clapperboard } from 'lucide-react'
import type { Tool } from '#composer/tools/tool.ts'
import { lazyDialog } from '#core/ui/lazy-part.tsx'

export const tool: Tool = {
  icon: Clapperboard,
  label: { tr: 'Reels / Hikâye Senaryosu', en: 'Reels / Story script' },
  menu: { group: 'caption', rank: 20 },
  feature: 'feature_reel_script',
  Sheet: lazyDialog(async () => (await import('./ScriptSheet.tsx')).ScriptSheet),
}
