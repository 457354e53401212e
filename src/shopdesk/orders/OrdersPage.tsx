/*
 * Puts the order list and the new-order form on one page. The form writes to the typed store,
 * which this page reads to decide whether to start unfolded. After an order is added the form
 * calls back, and the page folds it, clears the search and moves the focus, so that the refreshed
 * list can show the new order.
 */
import { useQuery, useQueryClient } from '@tanstack/react-query'
import { Store } from 'lucide-react'
import { useEffect, useId, useRef, useState } from 'react'
import { isWriting, takeFocus } from '#core/browser/take-focus.ts'
import { useLeftState } from '#core/browser/use-left-state.ts'
import { defineTexts } from '#core/config/locale.ts'
import { Loaded } from '#core/data/Loaded.tsx'
import { useTyped } from '#core/typed/typed-store.ts'
import { Button } from '#core/ui/Button.tsx'
import { cx } from '#core/ui/cx.ts'
import { PageHeader } from '#core/ui/page/PageHeader.tsx'
import { EmptyState } from '#core/ui/status/EmptyState.tsx'
import { RowsSkeleton } from '#core/ui/status/RowsSkeleton.tsx'
import { useLocale } from '#locale/use-locale.ts'
import { NewOrderForm } from './NewOrderForm.tsx'
import { EMPTY_ORDER_FORM } from './order-form.ts'
import { ORDER_LIST_ID } from './order.ts'
import { OrderList } from './OrderList.tsx'
import { shopOrdersQuery } from './queries.ts'

const TEXTS = defineTexts({
  tr: {
    title: 'Siparişler',
    sub: 'Katalog ve elle girilen son siparişler.',
    add: 'Yeni sipariş',
    failed: 'Liste yüklenemedi.',
    empty: 'Henüz sipariş yok',
    emptyBody: 'Katalog bağla veya elle bir sipariş ekle.',
  },
  en: {
    title: 'Orders',
    sub: 'Latest catalog and handwritten orders.',
    add: 'New order',
    failed: 'Could not load the list.',
    empty: 'No orders yet',
    emptyBody: 'Connect a catalog or add an order by hand.',
  },
})

/** Beside the list there is room for the form. On narrower screens it is folded, unless it was begun. */
export function OrdersPage() {
  const { locale } = useLocale()
  const texts = TEXTS[locale]
  const client = useQueryClient()
  // The locale is part of the query key, so a change of language reads a list of its own with the
  // states in that language.
  const orders = useQuery(shopOrdersQuery(locale))
  // Only the key matters here: it is undefined until a field is first changed, and again once a
  // sent form is emptied.
  const [typed] = useTyped('order', EMPTY_ORDER_FORM)
  // Undefined means that nobody has folded or unfolded the form yet, and the typed values decide.
  const [isUnfolded, setUnfolded] = useState<boolean>()
  // With ?? a stored false counts as a choice: a begun form that was folded by hand stays folded,
  // where || would open it again.
  const isFormOpen = isUnfolded ?? typed.key !== undefined
  const [search, setSearch] = useLeftState('search', '')
  const formId = useId()
  const toggle = useRef<HTMLButtonElement>(null)

  // Runs after the page is mounted. The module is loaded only then, and a failure to load or run
  // it is swallowed, since the orders do not depend on it.
  useEffect(() => {
    import('#connections/notify/read-on-opening.ts')
      .then(({ readOnOpening }) => readOnOpening(client, '/siparisler'))
      .catch(() => {})
  }, [client])

  /** The list then stands right under the focus, with the new order on top. */
  function showNewOrder() {
    // Folds even when the next check returns early. On wide screens this hides nothing, as the
    // hiding class works below xl only.
    setUnfolded(false)
    // Whoever is writing keeps both the focus and the search text.
    if (isWriting()) return
    setSearch('')
    // The search is cleared before this, because a new title that does not match it would be
    // filtered out of the list.
    takeFocus(toggle.current)
  }

  // Folding hides the form by class and does not unmount it, so a request under way and its
  // callback survive. The search text is held here, above Loaded, and not in the list.
  return (
    <div className="page pt-3 pb-12">
      <PageHeader
        title={texts.title}
        sub={texts.sub}
        action={
          <Button
            ref={toggle}
            variant={isFormOpen ? 'outline' : 'default'}
            aria-expanded={isFormOpen}
            aria-controls={formId}
            className="xl:hidden"
            onClick={() => setUnfolded(!isFormOpen)}
          >
            {texts.add}
          </Button>
        }
      />
      <div className="grid grid-cols-1 items-start gap-10 xl:grid-cols-[minmax(0,1fr)_20rem]">
        <div id={formId} className={cx('max-w-xl xl:order-last', !isFormOpen && 'max-xl:hidden')}>
          <NewOrderForm onAdded={showNewOrder} />
        </div>
        <div id={ORDER_LIST_ID}>
          <Loaded query={orders} failed={texts.failed} waiting={<RowsSkeleton />}>
            {(items) =>
              items.length > 0 ? (
                <OrderList orders={items} label={texts.title} search={search} onSearch={setSearch} />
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
