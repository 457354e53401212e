/*
 * Offers `trySample` as a photo tool that runs at the press, without a sheet.
 */
import { FlaskConical } from 'lucide-react'
import { trySample } from '#composer/intake/take-photo.ts'
import { forPhotos, whileMediaBusy, type Tool } from '#composer/tools/tool.ts'

/**
 * With no `photo` rank, it moves to the menu once a photo is there.
 */
export const tool: Tool = {
  icon: FlaskConical,
  label: { tr: 'Örnekle dene', en: 'Try a sample' },
  menu: { group: 'photo', rank: 70 },
  beside: { emptyPlace: 30 },
  shows: forPhotos,
  disabled: whileMediaBusy,
  run: trySample,
}
