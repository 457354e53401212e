import { Check, SlidersHorizontal } from 'lucide-react'
import { useState } from 'react'
import { defineTexts } from '#core/config/locale.ts'
import { Button } from '#core/ui/Button.tsx'
import { Chip } from '#core/ui/form/Chip.tsx'
import { Dialog } from '#core/ui/overlay/Dialog.tsx'
import { useTexts } from '#locale/use-locale.ts'
import type { InboxFilter } from '#shopdesk/inbox/entries.ts'

const TEXTS = defineTexts({
  tr: { name: 'Mesaj filtresi', filter: 'Filtre', all: 'Tümü', unreplied: 'Yanıtsız', negative: 'Olumsuz' },
  en: { name: 'Message filter', filter: 'Filter', all: 'All', unreplied: 'Unreplied', negative: 'Negative' },
})

const FILTERS: InboxFilter[] = ['all', 'unreplied', 'negative']

/** A row of choices, and on a phone one button that opens them in a sheet. */
export function FilterPicker({
  filter,
  onPick,
}: {
  filter: InboxFilter
  onPick: (filter: InboxFilter) => void
}) {
  const texts = useTexts(TEXTS)
  const [isOpen, setOpen] = useState(false)

  function pickAndClose(value: InboxFilter) {
    onPick(value)
    setOpen(false)
  }

  return (
    <>
      <div role="group" aria-label={texts.name} className="tools gap-2 max-md:hidden">
        {FILTERS.map((value) => (
          <Chip key={value} chosen={value === filter} onClick={() => onPick(value)}>
            {texts[value]}
          </Chip>
        ))}
      </div>
      <Button
        variant="ghost"
        size="sm"
        aria-haspopup="dialog"
        className="md:hidden"
        onClick={() => setOpen(true)}
      >
        <SlidersHorizontal /> {texts.filter}: {texts[filter]}
      </Button>
      {isOpen && (
        <Dialog title={texts.name} onClose={() => setOpen(false)}>
          <div className="divide-y">
            {FILTERS.map((value) => (
              <button
                key={value}
                type="button"
                aria-pressed={value === filter}
                data-autofocus={value === filter || undefined}
                className="ui-row justify-between aria-pressed:font-bold"
                onClick={() => pickAndClose(value)}
              >
                {texts[value]} {value === filter && <Check />}
              </button>
            ))}
          </div>
        </Dialog>
      )}
    </>
  )
}
