/*
 * Asks before a store is removed and then sends the removal. The question names the store, and the
 * description always says that the product cards stay. It adds a warning when some products have
 * their stock counted by this store alone.
 */
import { defineTexts } from '#core/config/locale.ts'
import { useChange } from '#core/data/use-change.ts'
import { ConfirmDialog } from '#core/ui/overlay/ConfirmDialog.tsx'
import { toast } from '#core/ui/overlay/toast.ts'
import { useTexts } from '#locale/use-locale.ts'
import { removeStoreMutation } from './queries.ts'
import type { CommerceStore } from './store.ts'

const TEXTS = defineTexts({
  tr: {
    title: (name: string) => `${name} kaldırılsın mı?`,
    cardsStay: 'Ürün kartların kalır.',
    uncounted: (count: number) =>
      `Ama ${count} ürünün stokunu artık kimse saymaz: stok bilgileri kapanır, tükenenler tükenmiş kalır.`,
    remove: 'Kaldır',
    removed: 'Mağaza silindi.',
  },
  en: {
    title: (name) => `Remove ${name}?`,
    cardsStay: 'Your product cards stay.',
    uncounted: (count) =>
      `But nobody will count the stock of ${count === 1 ? 'one product' : `${count} products`} any more: it is switched off, and what has sold out stays sold out.`,
    remove: 'Remove',
    removed: 'Store removed.',
  },
})

export function RemoveStoreDialog({ store, onClose }: { store: CommerceStore; onClose: () => void }) {
  const texts = useTexts(TEXTS)
  // A missing count is taken as 0, which leaves the warning out. With 3, the description is the
  // sentence about the cards followed by the one about 3 products.
  const { countsAlone = 0 } = store
  // The message waits for the removal to succeed, so confirming alone does not announce it.
  const removing = useChange(removeStoreMutation(), { onDone: () => toast(texts.removed) })
  return (
    <ConfirmDialog
      destructive
      title={texts.title(store.label)}
      description={countsAlone > 0 ? `${texts.cardsStay} ${texts.uncounted(countsAlone)}` : texts.cardsStay}
      confirmLabel={texts.remove}
      onConfirm={() => removing.send(store.id)}
      onClose={onClose}
    />
  )
}
