import { defineTexts } from '#core/config/locale.ts'
import { toast } from '#core/ui/overlay/toast.ts'
import { useTexts } from '#locale/use-locale.ts'

const TEXTS = defineTexts({
  tr: 'Yazdığın metnin yerine geçti.',
  en: 'It took the place of what you wrote.',
})

/** Whoever has begun to change the new text no longer wants the old one. */
export const UNDO_OFFERED_MS = 10_000

/** For a press that fills one field or several with ready texts. What stood there, often typed by hand, can be brought back. */
export function useWriteOver() {
  const replaced = useTexts(TEXTS)
  return <Text extends string | object>(typed: Text, ready: Text, write: (text: Text) => void): void => {
    write(ready)
    // The same text once more has replaced nothing.
    const isNew = JSON.stringify(typed) !== JSON.stringify(ready)
    if (isNew && Object.values(typed).join('').trim())
      toast(replaced, { undo: () => write(typed), duration: UNDO_OFFERED_MS })
  }
}
