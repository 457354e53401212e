/*
 * Puts background removal among the photo tools and loads the cutting code only when the tool is
 * run.
 */
import { Scissors } from 'lucide-react'
import { whileMediaBusy, withPhoto, type Tool } from '#composer/tools/tool.ts'

export const tool: Tool = {
  icon: Scissors,
  label: { tr: 'Arka Planı Kaldır', en: 'Remove Background' },
  beside: { photo: 20 },
  shows: withPhoto,
  disabled: whileMediaBusy,
  run: async () => (await import('./cut-out-photo.ts')).cutOutPhoto(),
}
