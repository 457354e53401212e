import { useQuery } from '@tanstack/react-query'
import { Store } from 'lucide-react'
import { useState } from 'react'
import { defineTexts } from '#core/config/locale.ts'
import { Loaded } from '#core/data/Loaded.tsx'
import { PageHeader } from '#core/ui/page/PageHeader.tsx'
import { EmptyState } from '#core/ui/status/EmptyState.tsx'
import { RowsSkeleton } from '#core/ui/status/RowsSkeleton.tsx'
import { useLocale } from '#locale/use-locale.ts'
import { NewOrderForm } from './NewOrderForm.tsx'
import { ORDER_LIST_ID } from './order.ts'
import { OrderTable } from './OrderTable.tsx'
import { shopOrdersQuery } from './queries.ts'

const TEXTS = defineTexts({
  tr: {
    title: 'Siparişler',
    sub: 'Katalog ve elle girilen son siparişler.',
    failed: 'Liste yüklenemedi.',
    empty: 'Henüz sipariş yok',
    emptyBody: 'Katalog bağla veya elle bir sipariş ekle.',
  },
  en: {
    title: 'Orders',
    sub: 'Latest catalog and handwritten orders.',
    failed: 'Could not load the list.',
    empty: 'No orders yet',
    emptyBody: 'Connect a catalog or add an order by hand.',
  },
})

export function OrdersPage() {
  const { locale } = useLocale()
  const texts = TEXTS[locale]
  const orders = useQuery(shopOrdersQuery(locale))
  const [hasAdded, setHasAdded] = useState(false)

  return (
    <div className="page pt-3 pb-12">
      <PageHeader title={texts.title} sub={texts.sub} />
      <div className="grid grid-cols-1 items-start gap-10 xl:grid-cols-[minmax(0,1fr)_20rem]">
        <NewOrderForm className="max-w-xl xl:order-last" onAdded={() => setHasAdded(true)} />
        <div id={ORDER_LIST_ID}>
          <Loaded query={orders} failed={texts.failed} waiting={<RowsSkeleton />}>
            {(items) =>
              items.length > 0 ? (
                <OrderTable orders={items} label={texts.title} showsNewest={hasAdded} />
              ) : (
                <EmptyState icon={<Store />} title={texts.empty} body={texts.emptyBody} />
              )
            }
          </Loaded>
        </div>
      </div>
    </div>
  )
}
