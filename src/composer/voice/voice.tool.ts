/*
 * Registers the voice note in the caption group of the tools menu; its dialog's code is loaded
 * through a dynamic import.
 */
import { AudioLines } from 'lucide-react'
import type { Tool } from '#composer/tools/tool.ts'
import { lazyDialog } from '#core/ui/lazy-part.tsx'

export const tool: Tool = {
  icon: AudioLines,
  label: { tr: 'Sesli Not ile Yaz', en: 'Write with a voice note' },
  menu: { group: 'caption', rank: 10 },
  feature: 'feature_voice_to_post',
  Sheet: lazyDialog(async () => (await import('./VoicePostDialog.tsx')).VoicePostDialog),
}
