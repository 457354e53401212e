/*
 * Shows the connected stores and, beneath them, the way to add another. One query feeds both
 * halves: its stores go to the list, and its pending state holds back the part below. One right
 * decides both whether the list is told that stores can be removed and whether the key form or a
 * sentence about the owner stands under it.
 */
import { useQuery } from '@tanstack/react-query'
import { Plus } from 'lucide-react'
import { defineTexts } from '#core/config/locale.ts'
import { Loaded } from '#core/data/Loaded.tsx'
import { useRight } from '#core/session/use-right.ts'
import { Disclosure } from '#core/ui/page/Disclosure.tsx'
import { Skeleton } from '#core/ui/status/Skeleton.tsx'
import { useTexts } from '#locale/use-locale.ts'
import { ConnectedStores } from './ConnectedStores.tsx'
import { storesQuery } from './queries.ts'
import { StoreKeysForm } from './StoreKeysForm.tsx'

const TEXTS = defineTexts({
  tr: {
    title: 'E-ticaret mağazaları',
    intro:
      'Ürünler Shopify, WooCommerce, ikas ve Ticimax’e yazılır. Trendyol, Hepsiburada ve WooCommerce ürünleri içe aktarılır; stok ve fiyat SKU ile gönderilir. IdeaSoft ve T-Soft yalnızca XML.',
    failed: 'Mağazalar yüklenemedi.',
    connect: 'Mağaza ekle',
    ownerOnly: 'Mağazaları yalnızca işletme sahibi bağlar ve kaldırır.',
  },
  en: {
    title: 'E-commerce stores',
    intro:
      'Products are written to Shopify, WooCommerce, ikas and Ticimax. Trendyol, Hepsiburada and WooCommerce products are imported; stock and price are sent by SKU. IdeaSoft and T-Soft are XML only.',
    failed: 'Stores could not be loaded.',
    connect: 'Add a store',
    ownerOnly: 'Only the owner of the business connects and removes stores.',
  },
})

export function StoreConnectForm() {
  const texts = useTexts(TEXTS)
  const list = useQuery(storesQuery())
  // Tested against 'no', so whatever else the hook returns counts as permission.
  const isOwner = useRight('manage') !== 'no'

  // Nothing stands under the list until the first load has ended. A failed load is no longer
  // pending, so the form or the sentence then appears below the failure text.
  return (
    <section>
      <h2 className="mb-2 text-section">{texts.title}</h2>
      <Loaded query={list} failed={texts.failed} waiting={<Skeleton className="h-12" />}>
        {({ stores }) => <ConnectedStores stores={stores} canRemove={isOwner} />}
      </Loaded>
      {list.isPending ? null : isOwner ? (
        <Disclosure icon={<Plus />} title={texts.connect} className="border-y">
          <p className="text-small text-soft">{texts.intro}</p>
          <StoreKeysForm />
        </Disclosure>
      ) : (
        <p className="text-small text-soft">{texts.ownerOnly}</p>
      )}
    </section>
  )
}
