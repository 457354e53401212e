/*
 * Shows items as checkboxes, with a search field when the list is long. The parent holds the
 * ticks, and this part keeps only the search words. It sets no limit on the ticks; both forms that
 * use it cut their slides to the maximum themselves.
 */
import { useState } from 'react'
import { Checkbox } from '#core/ui/form/Checkbox.tsx'
import { CardSearch } from '#shopdesk/products/CardSearch.tsx'
import { isLongList, searchCards } from '#shopdesk/products/long-list.ts'

interface TickListProps {
  label: string
  items: { id: string; name: string }[]
  ticked: string[]
  /**
   * Gets the whole new list. Ids that belong to other items are passed on untouched, so two lists
   * can share one set of ticks.
   */
  onChange: (ticked: string[]) => void
  /** What stands in the place of an empty list. */
  empty?: string
}

export function TickList({ label, items, ticked, onChange, empty }: TickListProps) {
  const [search, setSearch] = useState('')
  const found = searchCards(items, search, ticked)
  // Without an `empty` text, nothing is rendered, not even the label.
  if (items.length === 0) return empty && <p className="text-soft">{empty}</p>
  return (
    <fieldset className="min-w-0">
      <legend className="mb-1 text-small font-semibold">{label}</legend>
      {isLongList(items) && (
        <div className="my-1">
          <CardSearch search={search} onSearch={setSearch} found={found.length} />
        </div>
      )}
      <div tabIndex={-1} className="max-h-48 overflow-y-auto border-y px-1 empty:hidden">
        {found.map(({ id, name }) => (
          <Checkbox
            key={id}
            checked={ticked.includes(id)}
            onChange={(on) => onChange(on ? [...ticked, id] : ticked.filter((other) => other !== id))}
          >
            <span translate="no" className="wrap-anywhere">
              {name}
            </span>
          </Checkbox>
        ))}
      </div>
    </fieldset>
  )
}
