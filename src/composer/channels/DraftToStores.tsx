/*
 * Offers the draft as a product to be written to the shop's stores. `StoreWriteBlock` gets the
 * product as shown, and `latest`, which renews the draft from its card and hands the product out
 * only if nothing shown has changed by that.
 */
import { useQueryClient } from '@tanstack/react-query'
import { renewFromCard } from '#composer/card/from-card.tool.ts'
import { currentDraft, useDraft } from '#composer/draft/draft-store.ts'
import type { Draft } from '#composer/draft/draft.ts'
import type { Bilingual } from '#core/config/locale.ts'
import { readNumber } from '#locale/numbers.ts'
import { pageLocale } from '#locale/page-locale.ts'
import { StoreWriteBlock } from '#shopdesk/stores/StoreWriteBlock.tsx'

const CHANGED: Bilingual = {
  tr: 'Ürün kartı bu arada değişti. Son hâline bakıp yeniden gönder.',
  en: 'Someone has changed the product card meanwhile. Look at it again, then send it once more.',
}

/** Price and stock are those of the card's fields, also while their switches are off. */
const wordsOf = ({ productName, readyCaption, topicBrief, cardForm }: Draft) => ({
  title: productName,
  description: readyCaption || topicBrief,
  areNotes: !readyCaption,
  price: cardForm.priceTl?.text || undefined,
  stock: readNumber(cardForm.stockCount?.text ?? ''),
})

export function DraftToStores() {
  const client = useQueryClient()
  const draft = useDraft()
  const product = { ...wordsOf(draft), imageUrl: draft.previewImage ?? draft.photo ?? undefined }

  /** A store would go on selling what has sold out meanwhile. */
  async function latest() {
    await renewFromCard(client)
    // Read from the store again, since `draft` is still the one from the render in which this
    // function was made.
    const now = currentDraft()
    // Compared as text, because `wordsOf` makes a new object on each call. If 12 in stock was
    // shown and the renewed card says 8, this throws, and the person sends again from the new
    // state.
    const isAsShown =
      now.photo === draft.photo && JSON.stringify(wordsOf(now)) === JSON.stringify(wordsOf(draft))
    if (!isAsShown) throw new Error(CHANGED[pageLocale()])
    return product
  }

  return <StoreWriteBlock product={product} latest={latest} />
}
