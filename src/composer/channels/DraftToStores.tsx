import { useDraft } from '#composer/draft/draft-store.ts'
import { readNumber } from '#locale/numbers.ts'
import { StoreWriteBlock } from '#shopdesk/stores/StoreWriteBlock.tsx'

/** Price and stock are those of the card's fields, also while their switches are off. */
export function DraftToStores() {
  const { productName, readyCaption, topicBrief, cardForm, previewImage, photo } = useDraft()
  return (
    <StoreWriteBlock
      product={{
        title: productName,
        description: readyCaption || topicBrief,
        price: cardForm.priceTl?.text || undefined,
        stock: readNumber(cardForm.stockCount?.text ?? ''),
        imageUrl: previewImage ?? photo ?? undefined,
      }}
    />
  )
}
