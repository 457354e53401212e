/*
 * A form that sends a new stock, a new price or both for one product code to a connected store.
 * The fields form a single draft in the typed store, from which the chosen store, the button state
 * and the request are all derived. After a successful send a toast repeats what was sent and the
 * draft is dropped; a failure is shown under the button and the draft stays.
 */
import type { FormEvent } from 'react'
import { defineTexts } from '#core/config/locale.ts'
import { useChange } from '#core/data/use-change.ts'
import { FailureLine } from '#core/errors/FailureLine.tsx'
import { useTyped } from '#core/typed/typed-store.ts'
import { SelectField } from '#core/ui/form/SelectField.tsx'
import { TextField } from '#core/ui/form/TextField.tsx'
import { toast } from '#core/ui/overlay/toast.ts'
import { Disclosure } from '#core/ui/page/Disclosure.tsx'
import { WorkingButton } from '#core/ui/WorkingButton.tsx'
import { formatCount, formatMoney, readNumber } from '#locale/numbers.ts'
import { useLocale } from '#locale/use-locale.ts'
import { stockPriceMutation } from './queries.ts'
import { type CommerceStore, SKU_MAX, storeName } from './store.ts'

const TEXTS = defineTexts({
  tr: {
    send: 'Stok/fiyat gönder',
    hint: 'Trendyol, Hepsiburada veya WooCommerce’taki mevcut ürünü SKU ile günceller. Boş bıraktığın alan değişmez.',
    store: 'Mağaza',
    trendyol: 'Barkod',
    hepsiburada: 'Satıcı stok kodu (merchantSku)',
    stock: 'Stok',
    price: 'Fiyat',
    pricePlaceholder: 'Fiyat (TL)',
    sending: 'Gönderiliyor…',
    sent: 'Stok/fiyat gönderildi',
    count: (stock: string) => `stok ${stock}`,
    failed: 'Gönderilemedi.',
  },
  en: {
    send: 'Send stock/price',
    hint: 'Updates an existing product by SKU on Trendyol, Hepsiburada or WooCommerce. Leave a field empty to keep it.',
    store: 'Store',
    trendyol: 'Barcode',
    hepsiburada: 'Merchant SKU',
    stock: 'Stock',
    price: 'Price',
    pricePlaceholder: 'Price (TL)',
    sending: 'Sending…',
    sent: 'Stock/price sent',
    count: (stock) => `stock ${stock}`,
    failed: 'Could not send.',
  },
})

/**
 * The draft holds raw text and a missing field reads as blank. Its storeId is the id of a
 * connection, unlike the storeId of a CommerceStore, which names the platform.
 */
type Typed = Partial<Record<'storeId' | 'sku' | 'stock' | 'price', string>>

/** Begins empty: the code may be of any product, and the one on screen would lend it its price. */
export function StockPriceSender({ stores }: { stores: CommerceStore[] }) {
  const { locale } = useLocale()
  const texts = TEXTS[locale]
  const [typed, setTyped, forget] = useTyped<Typed>('stock-price', {})
  const { sku = '', stock = '', price = '' } = typed
  // Merges into the draft of the current render, so a handler should pass all its changes in one
  // call; a second call would start from the same old draft.
  const change = (changes: Typed) => setTyped({ ...typed, ...changes })
  const sending = useChange(stockPriceMutation(), {
    inForm: texts.failed,
    // Works from the request as sent, because the fields may hold something else by the time the
    // answer comes.
    onDone({ title }, sent) {
      // The price travels as text and is read as a number only for this message.
      const amount = readNumber(sent.price ?? '')
      const values = [
        sent.stock !== undefined && texts.count(formatCount(sent.stock, locale)),
        amount !== undefined && formatMoney(amount, locale),
      ]
      // Fields that were not sent are false here and are filtered out. A stock of 0 with no price
      // still gives the product and 'stock 0', since the test above is for undefined. The code
      // stands in when the answer has no title.
      toast.success(`${texts.sent}: ${[title ?? sent.sku, ...values].filter(Boolean).join(', ')}`)
    },
  })
  // A draft can name a store that is no longer in the list, and the first store is used then. The
  // list must therefore not be empty, or this destructuring throws. The id goes into the request,
  // while storeId only chooses the label of the code field.
  const { id, storeId } = stores.find((store) => store.id === typed.storeId) ?? stores[0]!

  // Blank fields are left out of the request and not sent as empty, which is how the hint's
  // promise to keep them is met. The stock is tested as text, so '0' passes and is sent as the
  // number 0. The field strips everything but digits as it is typed ('12 pcs' becomes '12'), so
  // Number gets digits only. The button asks for a code and at least one of the two values.
  async function send(event: FormEvent) {
    event.preventDefault()
    const isSent = await sending.send({
      connectionId: id,
      sku: sku.trim(),
      ...(stock && { stock: Number(stock) }),
      ...(price.trim() && { price: price.trim() }),
    })
    // The next product may be half typed by then.
    if (isSent) forget(typed)
  }

  return (
    <Disclosure title={texts.send}>
      <form className="grid grid-cols-2 gap-3" onSubmit={send}>
        <p className="col-span-2 text-smallest text-soft">{texts.hint}</p>
        <SelectField
          className="col-span-2"
          label={texts.store}
          value={id}
          onValue={(chosen) => change({ storeId: chosen })}
        >
          {stores.map((store) => (
            <option key={store.id} value={store.id}>
              {storeName(store)}
            </option>
          ))}
        </SelectField>
        <TextField
          className="col-span-2"
          label={storeId === 'trendyol' || storeId === 'hepsiburada' ? texts[storeId] : 'SKU'}
          autoComplete="off"
          maxLength={SKU_MAX}
          value={sku}
          onValue={(text) => change({ sku: text })}
        />
        <TextField
          label={texts.stock}
          inputMode="numeric"
          value={stock}
          onValue={(text) => change({ stock: text.replace(/\D/g, '') })}
        />
        <TextField
          label={texts.price}
          placeholder={texts.pricePlaceholder}
          inputMode="decimal"
          value={price}
          onValue={(text) => change({ price: text })}
        />
        <div className="col-span-2 grid grid-cols-1 justify-items-start gap-2">
          <WorkingButton
            type="submit"
            variant="outline"
            disabled={!sku.trim() || !(stock || price.trim())}
            working={sending.isPending}
            workingLabel={texts.sending}
          >
            {texts.send}
          </WorkingButton>
          <FailureLine error={sending.error} fallback={texts.failed} />
        </div>
      </form>
    </Disclosure>
  )
}
