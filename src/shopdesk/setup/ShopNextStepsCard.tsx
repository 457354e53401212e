import { useState } from 'react'
import { deviceStorage } from '#core/browser/storage.ts'
import { useRight } from '#core/session/use-right.ts'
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

function readDone(): unknown[] {
  const stored = deviceStorage.readJson(DONE_KEY)
  return Array.isArray(stored) ? stored : []
}

/** A tour of the shop desk: a step counts as done once it was opened in this browser. */
export function ShopNextStepsCard({ isLater }: { isLater: boolean }) {
  const { locale } = useLocale()
  const [done, setDone] = useState(readDone)
  const isMember = useRight('manage') === 'no'
  const steps = SHOP_NEXT_STEPS.filter(({ id }) => !isMember || !OWNERS_STEPS.includes(id))
  if (steps.every(({ id }) => done.includes(id))) return null

  function tick(id: string) {
    // Another tab may have ticked one too.
    const all = [...new Set([...readDone(), id])]
    deviceStorage.write(DONE_KEY, JSON.stringify(all))
    setDone(all)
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
