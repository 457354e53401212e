/*
 * Lists the filters in a dialog, with the current one shown as pressed and ticked. A press reports
 * the value and closes the sheet, also on the filter that is already chosen.
 */
import { Check } from 'lucide-react'
import { Dialog } from '#core/ui/overlay/Dialog.tsx'
import { useTexts } from '#locale/use-locale.ts'
import { FILTER_TEXTS, type FilterChoice, FILTERS } from './filters.ts'

export function FilterSheet({ filter, onPick, onClose }: FilterChoice & { onClose: () => void }) {
  const texts = useTexts(FILTER_TEXTS)
  return (
    <Dialog title={texts.name} onClose={onClose}>
      <div className="divide-y">
        {FILTERS.map((value) => (
          <button
            key={value}
            type="button"
            aria-pressed={value === filter}
            data-autofocus={value === filter || undefined}
            className="ui-row justify-between aria-pressed:font-bold"
            onClick={() => {
              onPick(value)
              // In `FilterPicker` this unmounts the sheet, after the choice has been reported.
              onClose()
            }}
          >
            {texts[value]} {value === filter && <Check />}
          </button>
        ))}
      </div>
    </Dialog>
  )
}
