import { PRODUCT_NAME_MAX } from '#composer/create/generation-input.ts'
import { changeDraft, currentDraft } from '#composer/draft/draft-store.ts'
import { type Draft, ownName, TOPIC_BRIEF_MAX } from '#composer/draft/draft.ts'
import { runIntake } from '#composer/intake/intake.ts'
import { handlePhotoFile } from '#composer/intake/take-photo.ts'
import { defineTexts } from '#core/config/locale.ts'
import { toast } from '#core/ui/overlay/toast.ts'
import { pageLocale } from '#locale/page-locale.ts'
import { formOf } from '#shopdesk/products/card-form.ts'
import type { ProductCard } from '#shopdesk/products/product-card.ts'
import { topicOf } from './card-words.ts'

const TEXTS = defineTexts({
  tr: {
    filled: (name: string) => `"${name}" kartından getirildi`,
    noPhoto: 'Kartın fotoğrafı alınamadı. Bir fotoğraf seç.',
  },
  en: {
    filled: (name: string) => `Filled from the "${name}" card`,
    noPhoto: "The card's photo could not be loaded. Pick a photo.",
  },
})

const PHOTO_TIMEOUT_MS = 15_000

/** The card that the form was last filled from. */
let lastCard: ProductCard | undefined

/** What the person typed stays. What an earlier card brought goes, or its price would be told of this product. */
function wordsFrom(card: ProductCard, { topicBrief, cardForm }: Draft): Partial<Draft> {
  const briefOf = (source: ProductCard) => topicOf(source).slice(0, TOPIC_BRIEF_MAX)
  const brought = new Map(Object.entries(lastCard ? formOf(lastCard) : {}))
  const typed = Object.entries(cardForm).filter(([fact, { text }]) => brought.get(fact)?.text !== text)
  const isTopicTyped = topicBrief !== '' && topicBrief !== (lastCard && briefOf(lastCard))
  return {
    ...ownName(card.name.slice(0, PRODUCT_NAME_MAX)),
    topicBrief: isTopicTyped ? topicBrief : briefOf(card),
    cardForm: { ...Object.fromEntries(typed), ...formOf(card) },
  }
}

/** Undefined when there is none, or its site does not let this page read it. */
async function fetchPhoto(address: string): Promise<File | undefined> {
  if (!address) return undefined
  try {
    const signal = AbortSignal.timeout(PHOTO_TIMEOUT_MS)
    const answer = await fetch(address, { referrerPolicy: 'no-referrer', signal })
    const bytes = await answer.blob()
    return answer.ok ? new File([bytes], 'photo', { type: bytes.type }) : undefined
  } catch {
    return undefined
  }
}

export async function fillFromCard(card: ProductCard): Promise<void> {
  const texts = TEXTS[pageLocale()]
  changeDraft(wordsFrom(card, currentDraft()))
  lastCard = card

  await runIntake(async (intake) => {
    const file = await fetchPhoto(card.photo)
    if (!intake.counts()) return
    if (file && (await handlePhotoFile(file))) toast.success(texts.filled(card.name))
    // An earlier photo would show another product.
    else if (intake.deliver({ mediaKind: 'image' })) toast.error(texts.noPhoto)
  })
}
