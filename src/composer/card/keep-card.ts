import type { QueryClient } from '@tanstack/react-query'
import { type Draft, typedFacts } from '#composer/draft/draft.ts'
import { defineTexts } from '#core/config/locale.ts'
import { resendIfLost } from '#core/data/lost-answer.ts'
import { refreshTopics } from '#core/data/topics.ts'
import { tellFailure } from '#core/errors/tell-failure.ts'
import { pageLocale } from '#locale/page-locale.ts'
import { forgetCardSaved, markCardSaved } from '#posts/card-saved.ts'
import type { Post } from '#posts/post.ts'
import { type CardForm, factsToSave } from '#shopdesk/products/card-form.ts'
import { isCardOf } from '#shopdesk/products/card-keys.ts'
import { saveProductCard } from '#shopdesk/products/operations.ts'

const NOT_SAVED = defineTexts({ tr: 'Ürün kartı kaydedilemedi.', en: "Couldn't save the product card." })

/**
 * What this very card brought may have changed since, as its stock does, and is not saved again. Its colour is: it tells
 * the card from others of its name.
 */
function changedFacts(draft: Draft): CardForm {
  const { productName, cardForm, fromCard } = draft
  const isSameCard = fromCard && isCardOf(productName, fromCard.name)
  return isSameCard ? { ...typedFacts(draft), color: cardForm.color } : cardForm
}

/** With the photo as the post keeps it, without a layout. The post is there whatever happens here. */
export async function keepCard(client: QueryClient, draft: Draft, post: Post): Promise<void> {
  // Nobody's product. The post's page offers the card, to whoever wants it all the same.
  if (post.isSample) return
  const name = draft.productName.trim() || 'Ürün'
  const card = { name, photo: post.originalImage, ...factsToSave(changedFacts(draft)) }
  // The post's page opens meanwhile, and would offer to make the same card.
  markCardSaved(post.id)
  try {
    await resendIfLost(() => saveProductCard({ data: { ...card, saveCard: true } }))
  } catch (error) {
    forgetCardSaved(post.id)
    tellFailure(error, { title: NOT_SAVED[pageLocale()] })
  }
  await refreshTopics(client, ['products'])
}
