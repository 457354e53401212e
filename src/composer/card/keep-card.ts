import type { QueryClient } from '@tanstack/react-query'
import type { Draft } from '#composer/draft/draft.ts'
import { defineTexts } from '#core/config/locale.ts'
import { resendIfLost } from '#core/data/lost-answer.ts'
import { refreshTopics } from '#core/data/topics.ts'
import { tellFailure } from '#core/errors/tell-failure.ts'
import { pageLocale } from '#locale/page-locale.ts'
import { forgetCardSaved, markCardSaved } from '#posts/card-saved.ts'
import type { Post } from '#posts/post.ts'
import { factsToSave } from '#shopdesk/products/card-form.ts'
import { saveProductCard } from '#shopdesk/products/operations.ts'

const NOT_SAVED = defineTexts({ tr: 'Ürün kartı kaydedilemedi.', en: "Couldn't save the product card." })

/** With the photo as the post keeps it, without a layout. The post is there whatever happens here. */
export async function keepCard(
  client: QueryClient,
  { productName, cardForm }: Draft,
  post: Post,
): Promise<void> {
  const card = { name: productName.trim() || 'Ürün', photo: post.originalImage, ...factsToSave(cardForm) }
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
