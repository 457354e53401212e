/*
 * Supplies the pin handler and its busy flag to the grid. A refusal that arrives as an answer is
 * told in a toast, with separate words for the pin limit; success stays silent, as the tile itself
 * changes.
 */
import { defineTexts } from '#core/config/locale.ts'
import { useChange } from '#core/data/use-change.ts'
import { SAVE_FAILED } from '#core/errors/save-failed.ts'
import { toast } from '#core/ui/overlay/toast.ts'
import { useTexts } from '#locale/use-locale.ts'
import { togglePinMutation } from './queries.ts'

const TEXTS = defineTexts({
  tr: { limit: 'En çok 3 gönderi sabitlenebilir.', refused: 'Kaydedilemedi.' },
  en: { limit: 'Up to 3 posts can be pinned.', refused: 'Could not be saved.' },
})

/** One change at a time for all tiles. */
export function usePins() {
  const texts = useTexts(TEXTS)
  const { send, isPending } = useChange(togglePinMutation(), {
    onDone: ({ ok, reason }) => ok || toast.error(reason === 'limit' ? texts.limit : texts.refused),
    title: useTexts(SAVE_FAILED),
  })
  return { onToggle: send, isBusy: isPending }
}
