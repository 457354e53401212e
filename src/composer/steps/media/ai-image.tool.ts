/*
 * Offers AI image generation as a photo tool whose dialog code is imported on demand.
 */
import { Sparkles } from 'lucide-react'
import { forPhotos, type Tool } from '#composer/tools/tool.ts'
import { lazyDialog } from '#core/ui/lazy-part.tsx'

export const tool: Tool = {
  icon: Sparkles,
  label: { tr: 'Yapay Zeka ile Görsel Üret (Gemini)', en: 'Generate an image with AI (Gemini)' },
  menu: { group: 'photo', rank: 50 },
  shows: forPhotos,
  // Besides busy media, a shop that is not loaded yet keeps it disabled.
  disabled: ({ mediaBusy, shopLoaded }) => mediaBusy || !shopLoaded,
  Sheet: lazyDialog(async () => (await import('./ImageDialog.tsx')).ImageDialog),
}
