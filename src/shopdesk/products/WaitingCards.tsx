/*
 * Tells how many of the given cards still wait for approval, and draws nothing when none does. The
 * owner gets a button that sends all of these cards through showCardsMutation; others read the
 * same count without a button. That mutation is marked as changing products, the topic that the
 * card list's query shows.
 */
import { defineTexts } from '#core/config/locale.ts'
import { useChange } from '#core/data/use-change.ts'
import { useRight } from '#core/session/use-right.ts'
import { Notice } from '#core/ui/status/Notice.tsx'
import { WorkingButton } from '#core/ui/WorkingButton.tsx'
import { useTexts } from '#locale/use-locale.ts'
import type { ProductCard } from './product-card.ts'
import { showCardsMutation } from './queries.ts'

const TEXTS = defineTexts({
  tr: {
    forYou: (count: number) => `${count} ürün onayını bekliyor`,
    forOwner: (count: number) => `${count} ürün işletme sahibinin onayını bekliyor`,
    unseen: 'Müşteriler bu ürünleri ya da yeni fotoğraflarını henüz görmüyor.',
    show: 'Müşterilere göster',
  },
  en: {
    // English needs its own form for one product, while a Turkish noun stays singular after a
    // number.
    forYou: (count) =>
      count === 1
        ? '1 product is waiting for your approval'
        : `${count} products are waiting for your approval`,
    forOwner: (count) =>
      count === 1 ? '1 product is waiting for the owner' : `${count} products are waiting for the owner`,
    unseen: 'Customers don’t see these products, or their new photos, yet.',
    show: 'Show to customers',
  },
})

/** What the team has brought while its posts wait for the owner. */
export function WaitingCards({ cards }: { cards: ProductCard[] }) {
  const texts = useTexts(TEXTS)
  // Any answer but 'yes' gives the plain notice without the button.
  const isOwner = useRight('manage') === 'yes'
  const showing = useChange(showCardsMutation())
  // One array gives both the count in the title and the cards that are sent, so a press shows
  // exactly those counted. A card that lacks isWaiting is left out.
  const waiting = cards.filter(({ isWaiting }) => isWaiting)
  if (waiting.length === 0) return null

  return (
    <Notice
      tone={isOwner ? 'turn' : 'plain'}
      className="my-3"
      title={isOwner ? texts.forYou(waiting.length) : texts.forOwner(waiting.length)}
      action={
        isOwner && (
          <WorkingButton size="sm" working={showing.isPending} onClick={() => void showing.send(waiting)}>
            {texts.show}
          </WorkingButton>
        )
      }
    >
      {texts.unseen}
    </Notice>
  )
}
