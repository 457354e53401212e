/*
 * Offers the inbox filters in two layouts that CSS switches between: chips on wide screens, a
 * button with a sheet on narrow ones. Both report through the same `onPick`, and the caller's
 * `filter` decides what is marked; the only state here is whether the sheet is open.
 */
import { SlidersHorizontal } from 'lucide-react'
import { useEffect, useState } from 'react'
import { pageUsable } from '#core/browser/page-usable.ts'
import { Button } from '#core/ui/Button.tsx'
import { Chip } from '#core/ui/form/Chip.tsx'
import { lazyDialog } from '#core/ui/lazy-part.tsx'
import { useTexts } from '#locale/use-locale.ts'
import { FILTER_TEXTS, type FilterChoice, FILTERS } from './filters.ts'

const FilterSheet = lazyDialog(async () => (await import('./FilterSheet.tsx')).FilterSheet)

/** A row of choices, and on a phone one button that opens them in a sheet. */
export function FilterPicker({ filter, onPick }: FilterChoice) {
  const texts = useTexts(FILTER_TEXTS)
  const [isOpen, setOpen] = useState(false)
  // Fetched ahead once the page is usable, so that the first press need not wait. `void` drops the
  // promise, as React takes what an effect returns for its cleanup.
  useEffect(() => void pageUsable.then(FilterSheet.preload), [])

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
      {isOpen && <FilterSheet {...{ filter, onPick }} onClose={() => setOpen(false)} />}
    </>
  )
}
