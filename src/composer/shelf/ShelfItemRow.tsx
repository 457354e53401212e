/*
 * Shows one shelf item as a row with editable name and price, a cut-out button, a merge mark and a
 * delete button. The row keeps no copy of the item: an edit goes up through `onChange`, and the
 * new value comes back as a property.
 */
import { SNAP_PRICE_MAX } from '#composer/snap/snap-draft.ts'
import { defineTexts } from '#core/config/locale.ts'
import { Button } from '#core/ui/Button.tsx'
import { Checkbox } from '#core/ui/form/Checkbox.tsx'
import { TextField } from '#core/ui/form/TextField.tsx'
import { useTexts } from '#locale/use-locale.ts'
import { CARD_NAME_MAX } from '#shopdesk/products/product-card.ts'
import { CutOutItem } from './CutOutItem.tsx'
import type { ShelfItem } from './shelf-item.ts'

const TEXTS = defineTexts({
  tr: { noPrice: 'Veri yok', remove: 'Sil', merge: 'Birleştir' },
  en: { noPrice: 'No data', remove: 'Delete', merge: 'Merge' },
})

interface ShelfItemRowProps {
  /**
   * Its price is text, not a number, and may hold a decimal comma such as `12,5`; an empty one
   * shows the placeholder.
   */
  item: ShelfItem
  /**
   * Receives just the fields that changed, so the owner must merge them into the item and not
   * replace it.
   */
  onChange: (changes: Partial<ShelfItem>) => void
  onRemove: () => void
}

export function ShelfItemRow({ item, onChange, onRemove }: ShelfItemRowProps) {
  const texts = useTexts(TEXTS)
  const { category, color, size, confidence } = item
  // Empty parts are dropped, and a confidence of 0.87 reads `güven %87`. The comparison with
  // undefined lets a confidence of 0 still appear as `güven %0`. An item added by hand has none of
  // the four, so its line is left out.
  const seen = [category, color, size, confidence !== undefined && `güven %${Math.round(confidence * 100)}`]
    .filter(Boolean)
    .join(' · ')

  return (
    <li className="grid grid-cols-1 gap-2 border-t py-3">
      <div lang="tr" className="flex gap-3">
        <img
          src={item.photo}
          alt=""
          width={80}
          height={80}
          className="size-20 shrink-0 rounded object-cover"
        />
        <div className="grid min-w-0 flex-1 grid-cols-1 gap-2 md:grid-cols-2">
          <TextField
            label="Ad"
            maxLength={CARD_NAME_MAX}
            value={item.name}
            onValue={(name) => onChange({ name })}
          />
          <TextField
            label="Fiyat"
            inputMode="decimal"
            placeholder={texts.noPrice}
            maxLength={SNAP_PRICE_MAX}
            value={item.price}
            onValue={(price) => onChange({ price })}
          />
        </div>
      </div>
      {seen && <p className="text-smallest text-soft">{seen}</p>}
      <div className="flex flex-wrap items-center justify-between gap-x-3">
        <CutOutItem item={item} onPhoto={(photo) => onChange({ photo })} />
        <Checkbox checked={item.pick} onChange={(pick) => onChange({ pick })}>
          {texts.merge}
        </Checkbox>
        <Button variant="ghost" onClick={onRemove}>
          {texts.remove}
        </Button>
      </div>
    </li>
  )
}
