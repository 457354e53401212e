/*
 * Lets the user tick stores and writes one product to them. The ticks are kept in the typed store
 * in the order they were made; those that still match a connected store become the ids handed to
 * the mutation. Its answer lists the stores written and the failures side by side: the written
 * ones lose their tick, the others keep it, and one toast sums up both. The line above the button
 * shows the product from the props, while the write asks `latest` for it.
 */
import { defineTexts } from '#core/config/locale.ts'
import { mayHaveHappened } from '#core/data/lost-answer.ts'
import { useChange } from '#core/data/use-change.ts'
import { failureText } from '#core/errors/failure-text.ts'
import { useTyped } from '#core/typed/typed-store.ts'
import { Checkbox } from '#core/ui/form/Checkbox.tsx'
import { toast } from '#core/ui/overlay/toast.ts'
import { WorkingButton } from '#core/ui/WorkingButton.tsx'
import { formatCount, formatMoney, readNumber } from '#locale/numbers.ts'
import { useLocale } from '#locale/use-locale.ts'
import { type LatestProduct, writeProductMutation } from './queries.ts'
import { type CommerceStore, type ProductToWrite, storeName } from './store.ts'

const TEXTS = defineTexts({
  tr: {
    stockOnly: ' (yalnız stok/fiyat)',
    xmlOnly: ' (yalnız XML)',
    stock: (count: string) => `stok ${count}`,
    send: 'Seçili mağazalara gönder',
    sending: 'Mağazaya yazılıyor…',
    written: (count: number) => `${count} mağazaya ürün yazıldı.`,
    failed: 'Gönderilemedi.',
    unanswered: 'Yanıt gelmedi; ürün yazılmış olabilir. Yeniden göndermeden önce mağazana bak.',
  },
  en: {
    stockOnly: ' (stock/price only)',
    xmlOnly: ' (XML only)',
    stock: (count) => `stock ${count}`,
    send: 'Send to selected stores',
    sending: 'Writing to store…',
    written: (count: number) => `Product written to ${count} ${count === 1 ? 'store' : 'stores'}.`,
    failed: 'Could not send.',
    unanswered:
      'No answer came; the product may have been written. Look in your store before you send it again.',
  },
})

export interface WriteProps {
  /**
   * Shown above the button, and also what is written when `latest` is left out. A `latest` that is
   * given but resolves to undefined writes nothing.
   */
  product: ProductToWrite
  /** The product as it is stored by now, where others may have changed it. Without one, nothing is written. */
  latest?: LatestProduct
  /** Whose product it is, where its title may change under the ticks. */
  postId?: string
}

export function WriteToStores({ stores, product, latest, postId }: WriteProps & { stores: CommerceStore[] }) {
  const { locale } = useLocale()
  const texts = TEXTS[locale]
  // Both may come from fields that are not on screen.
  const amount = readNumber(product.price ?? '')
  // Compared with undefined, so a stock of 0 is still shown; a missing stock becomes false and is
  // filtered out of the line.
  const stock = product.stock !== undefined && texts.stock(formatCount(product.stock, locale))
  // In the order of ticking, which is the order of writing.
  const [ticks, setTicks] = useTyped<string[]>(`stores-${postId ?? product.title}`, [])
  // A remembered tick may belong to a store that has been removed since. With ticks b, x, a and
  // stores a, b this gives b, a: x drops out and the order of ticking stays.
  const connectionIds = ticks.filter((id) => stores.some((store) => store.id === id))
  // Works from the newest ticks and not from those of this render, so one that is set while a
  // write is running survives the answer.
  const untick = (ids: string[]) => setTicks((before) => before.filter((id) => !ids.includes(id)))

  const writing = useChange(writeProductMutation(), {
    fallback: texts.failed,
    // One store's failure does not reject the run, so partial success arrives here too.
    onDone({ written, failures }) {
      // Must cover the written stores and no others: a second press then goes to what is still
      // ticked and does not put the product on sale twice.
      untick(written)
      const success = written.length > 0 ? texts.written(written.length) : undefined
      const [failure] = failures
      // When both lists are empty, as when `latest` finds no product, no toast appears at all.
      if (failures.length === 0) return success && toast.success(success)
      // A lost answer is not proof of failure, so the user is told to look in the store first.
      const reason = mayHaveHappened(failure)
        ? texts.unanswered
        : failureText(failure, { fallback: texts.failed })
      // The first failure alone gives the reason. With three stores, of which the first succeeds
      // and two fail, the toast carries the second store's reason and 'Product written to 1
      // store.' below it.
      return toast.error(reason, { description: success })
    },
  })

  return (
    <div>
      {stores.map((store) => (
        <Checkbox
          key={store.id}
          className="wrap-anywhere"
          disabled={!store.create}
          checked={ticks.includes(store.id)}
          onChange={(on) => (on ? setTicks([...ticks, store.id]) : untick([store.id]))}
        >
          {storeName(store)}
          {!store.create && (store.write ? texts.stockOnly : texts.xmlOnly)}
        </Checkbox>
      ))}
      {product.title.trim() && (
        <p className="text-small wrap-anywhere">
          {[product.title, amount !== undefined && formatMoney(amount, locale), stock]
            .filter(Boolean)
            .join(' · ')}
        </p>
      )}
      <WorkingButton
        variant="outline"
        className="mt-1"
        disabled={connectionIds.length === 0 || !product.title.trim()}
        working={writing.isPending}
        workingLabel={texts.sending}
        onClick={() => writing.send({ connectionIds, latest: latest ?? (async () => product) })}
      >
        {texts.send}
      </WorkingButton>
    </div>
  )
}
