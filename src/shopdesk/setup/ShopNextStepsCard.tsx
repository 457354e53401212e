/*
 * Offers a short tour of the shop desk and disappears once every step that applies has been
 * opened. What is done lives in device storage only, as a JSON list of step ids. Each render joins
 * that list with the ids ticked since the card was mounted, and a click on a row adds to both.
 */
import { useQuery } from '@tanstack/react-query'
import { useState } from 'react'
import type { Entitlement } from '#core/session/account.ts'
import { entitlementQuery } from '#core/session/queries.ts'
import { verdictIn } from '#core/session/rights.ts'
import { shopStorage } from '#core/session/shop-storage.ts'
import { useLocale } from '#locale/use-locale.ts'
import { BoardPanel } from '#shopdesk/today/BoardPanel.tsx'
import { NEXT_STEPS_TITLE, StepRow } from './StepRow.tsx'

const DONE_KEY = 'tarvik-next-steps'

/** A member can neither connect the store nor join the circle. */
const OWNERS_STEPS = ['connect', 'circle']

const SHOP_NEXT_STEPS = [
  { id: 'connect', to: '/otomasyon', tr: 'Mağaza bağlantısını aç', en: 'Connect the store' },
  { id: 'collection', to: '/koleksiyonlar', tr: 'Bir koleksiyon kur', en: 'Make a collection' },
  { id: 'share', to: '/create', tr: 'Mağazadan bir paylaşım yap', en: 'Share a product' },
  { id: 'circle', to: '/topluluk', tr: 'Esnaf Topluluğuna katıl', en: 'Join the shop circle' },
]

/**
 * A stored value that is not an array counts as nothing done, so callers can always spread the
 * result.
 */
function readDone(account: Entitlement): unknown[] {
  const stored = shopStorage(account).readJson(DONE_KEY)
  return Array.isArray(stored) ? stored : []
}

/** A tour of the shop desk: a step counts as done once the shop has opened it in this browser. */
export function ShopNextStepsCard({ isLater }: { isLater: boolean }) {
  const { locale } = useLocale()
  const { data: account } = useQuery(entitlementQuery())
  const [ticked, setTicked] = useState<string[]>([])
  if (!account) return null

  const done = [...readDone(account), ...ticked]
  const isMember = verdictIn(account, 'manage') === 'no'
  // A member is left with collection and share, and those two alone then decide when the card goes
  // away.
  const steps = SHOP_NEXT_STEPS.filter(({ id }) => !isMember || !OWNERS_STEPS.includes(id))
  if (steps.every(({ id }) => done.includes(id))) return null

  // The Set keeps an id from being stored twice: with 'connect' stored, a click on 'share' writes
  // ["connect","share"]. The state change is what makes the row render as done. The assertion is
  // needed because the null check above does not carry into a hoisted function.
  function tick(id: string) {
    shopStorage(account!).write(DONE_KEY, JSON.stringify([...new Set([...done, id])]))
    setTicked([...ticked, id])
  }

  return (
    <BoardPanel isLater={isLater} title={NEXT_STEPS_TITLE[locale]}>
      <ol className="divide-y">
        {steps.map(({ id, to, [locale]: title }) => (
          <StepRow key={id} to={to} title={title} done={done.includes(id)} onClick={() => tick(id)} />
        ))}
      </ol>
    </BoardPanel>
  )
}
