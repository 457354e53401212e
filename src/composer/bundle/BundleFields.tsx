/*
 * Draws the inputs for a bundle request: main product, a list of add-ons and the discount. It
 * holds no state of its own; each edit goes up through onChange as the one changed field, and the
 * new values come back down in form. The buttons keep the add-on list between one row and
 * ADD_ONS_MAX rows, provided it starts within that range.
 */
import { Plus, Trash2 } from 'lucide-react'
import { PRODUCT_NAME_MAX } from '#composer/create/generation-input.ts'
import { defineTexts } from '#core/config/locale.ts'
import { Button } from '#core/ui/Button.tsx'
import { Input } from '#core/ui/form/Input.tsx'
import { SegmentedTabs } from '#core/ui/form/SegmentedTabs.tsx'
import { TextField } from '#core/ui/form/TextField.tsx'
import { formatPercent } from '#locale/numbers.ts'
import { useLocale } from '#locale/use-locale.ts'
import { ADD_ONS_MAX, BUNDLE_DISCOUNTS, type BundleRequest } from './bundle-offer.ts'

const TEXTS = defineTexts({
  tr: {
    main: 'Ana Ürün',
    mainPlaceholder: 'Örn: Keten Gömlek',
    addOns: 'Tamamlayıcı / Birlikte Alınacak Ürünler',
    // Counts from 1, while the rows are indexed from 0, so the caller adds one.
    addOn: (n: number) => `Tamamlayıcı ${n} (Örn: Hasır Şapka, Chino Pantolon)`,
    add: 'Ekle',
    remove: 'Ürünü çıkar',
    discount: 'Paket İndirimi Oranı',
  },
  en: {
    main: 'Main product',
    mainPlaceholder: 'e.g. Linen shirt',
    addOns: 'Add-ons / products bought together',
    addOn: (n: number) => `Add-on ${n} (e.g. straw hat, chinos)`,
    add: 'Add',
    remove: 'Remove product',
    discount: 'Bundle discount',
  },
})

export function BundleFields({
  form,
  onChange,
}: {
  form: BundleRequest
  /**
   * Gets only the changed field, so the receiver has to merge it with the rest. For the add-ons
   * that field is the whole new list.
   */
  onChange: (changes: Partial<BundleRequest>) => void
}) {
  // The locale itself is needed as well as the texts, because the percentages are formatted with
  // it.
  const { locale } = useLocale()
  const texts = TEXTS[locale]
  // This array belongs to the parent and is not changed in place: with, toSpliced and the spread
  // each make a new one. Removing place 1 from ['Hat', 'Belt', 'Bag'] sends up ['Hat', 'Bag'].
  const addOns = form.suggestedItems
  // Rows are keyed by place because names may be blank or repeated, and a key made from the text
  // would change with each letter and cost the input its focus. The remove button is left out for
  // a single row, so one input remains to type in. Adding appends an empty string, which shows as
  // a blank row.
  return (
    <>
      <TextField
        label={texts.main}
        placeholder={texts.mainPlaceholder}
        maxLength={PRODUCT_NAME_MAX}
        value={form.mainProduct}
        onValue={(mainProduct) => onChange({ mainProduct })}
      />
      <fieldset className="grid min-w-0 grid-cols-1 gap-2">
        <legend className="mb-1.5 text-small font-semibold">{texts.addOns}</legend>
        {addOns.map((addOn, place) => (
          <div key={place} className="flex gap-2">
            <Input
              aria-label={texts.addOn(place + 1)}
              placeholder={texts.addOn(place + 1)}
              maxLength={PRODUCT_NAME_MAX}
              value={addOn}
              onValue={(text) => onChange({ suggestedItems: addOns.with(place, text) })}
            />
            {addOns.length > 1 && (
              <Button
                // Once a product is gone, what stands in its place removes another.
                key={addOns.length}
                variant="ghost"
                size="icon"
                onClick={() => onChange({ suggestedItems: addOns.toSpliced(place, 1) })}
              >
                <Trash2 />
                <span className="sr-only">{texts.remove}</span>
              </Button>
            )}
          </div>
        ))}
        <div>
          <Button
            variant="ghost"
            size="sm"
            disabled={addOns.length >= ADD_ONS_MAX}
            onClick={() => onChange({ suggestedItems: [...addOns, ''] })}
          >
            <Plus />
            {texts.add}
          </Button>
        </div>
      </fieldset>
      <div className="grid grid-cols-1 gap-1.5">
        <p className="flex justify-between text-small font-semibold">
          {texts.discount} <span>{formatPercent(form.discountPercent, locale)}</span>
        </p>
        <SegmentedTabs
          label={texts.discount}
          options={BUNDLE_DISCOUNTS.map((value) => ({ value, label: formatPercent(value, locale) }))}
          value={form.discountPercent}
          onChange={(discountPercent) => onChange({ discountPercent })}
        />
      </div>
    </>
  )
}
