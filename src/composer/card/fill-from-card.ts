/*
 * Copies a product card's name, topic words, facts and photo into the draft, and brings them up to
 * date later. `fillFromLink` finds the card by its id and hands it to `fillFromCard`, which writes
 * the words at once and then lets an intake fetch and take the photo. `renewFromCard` takes the
 * words of the draft's card again, puts back what was typed, and then renews the photo. The draft
 * keeps what the card brought as `fromCard`, so that the person's own changes can be told from it.
 * The draft may change during a fetch, so what arrives is checked against it first.
 */
import type { QueryClient } from '@tanstack/react-query'
import { isCreating } from '#composer/create/creation.ts'
import { PRODUCT_NAME_MAX } from '#composer/create/generation-input.ts'
import { unquote } from '#composer/draft/address.ts'
import { changeDraft, currentDraft } from '#composer/draft/draft-store.ts'
import { ownName, TOPIC_BRIEF_MAX, typedFacts, withoutCard } from '#composer/draft/draft.ts'
import { keptPosts } from '#composer/draft/kept-posts.ts'
import { runIntake } from '#composer/intake/intake.ts'
import { handlePhotoFile, takeFile } from '#composer/intake/take-photo.ts'
import { isWorkedOn, wordsOf } from '#composer/unfinished/unfinished.ts'
import { defineTexts } from '#core/config/locale.ts'
import { toast } from '#core/ui/overlay/toast.ts'
import { pageLocale } from '#locale/page-locale.ts'
import { cardFormOf } from '#shopdesk/products/card-form.ts'
import { fetchCardPhoto } from '#shopdesk/products/fetch-card-photo.ts'
import type { Fact, ProductCard } from '#shopdesk/products/product-card.ts'
import { latestCards } from '#shopdesk/products/queries.ts'
import { topicOf } from './card-words.ts'

const TEXTS = defineTexts({
  tr: {
    filled: (name: string) => `"${name}" kartından getirildi`,
  },
  en: {
    filled: (name: string) => `Filled from the "${name}" card`,
  },
})

/** Undefined when there is none, or it cannot be had. */
async function fetchPhoto(address: string): Promise<File | undefined> {
  if (!address) return undefined
  return fetchCardPhoto(address).then(
    (photo) => new File([photo], 'photo', { type: photo.type }),
    () => undefined,
  )
}

/**
 * What `withoutCard` leaves counts as typed. A typed topic wins over the card's, but a fact from
 * the card replaces a typed one under the same key.
 */
function takeWords(card: ProductCard): void {
  const fromCard = {
    id: card.id,
    name: card.name.slice(0, PRODUCT_NAME_MAX),
    topicBrief: topicOf(card).slice(0, TOPIC_BRIEF_MAX),
    cardForm: cardFormOf(card, pageLocale()),
  }
  const typed = withoutCard(currentDraft())
  changeDraft({
    ...ownName(fromCard.name),
    topicBrief: typed.topicBrief || fromCard.topicBrief,
    cardForm: { ...typed.cardForm, ...fromCard.cardForm },
    fromCard,
  })
}

export async function fillFromCard(card: ProductCard): Promise<void> {
  const texts = TEXTS[pageLocale()]
  // Asked before the card's words go in, which would otherwise count as work on the draft.
  const wasWorkedOn = isWorkedOn(keptPosts.get())
  takeWords(card)
  changeDraft({ lacksCardPhoto: false })
  const history = {
    broughtWith: wasWorkedOn ? undefined : wordsOf(currentDraft()),
    cardPhoto: card.photo,
  }

  await runIntake(async (intake) => {
    const file = await fetchPhoto(card.photo)
    // Once this intake no longer counts, neither the photo nor the empty place may be written to
    // the draft.
    if (!intake.counts()) return
    // A card without a photo also ends in the `else`, but with `lacksCardPhoto` false: only a
    // photo that could not be fetched or taken sets it.
    if (file && (await takeFile(intake, file, history))) toast.success(texts.filled(card.name))
    // An earlier photo would show another product. The empty place says why it is empty.
    else intake.deliver({ mediaKind: 'image', lacksCardPhoto: card.photo !== '' })
  })
}

const findCard = async (id: string, client: QueryClient) =>
  (await latestCards(client)).find((card) => card.id === id)

export async function fillFromLink(id: string, client: QueryClient): Promise<void> {
  const { productName } = currentDraft()
  const card = await findCard(unquote(id), client)
  // The person may have turned to another product while the cards came.
  if (card && currentDraft().productName === productName) await fillFromCard(card)
}

/** Once the card has another photo. One that the person has picked, changed or framed stays. */
async function renewPhoto({ photo }: ProductCard): Promise<void> {
  const { picked } = currentDraft()
  if (!photo || !picked?.cardPhoto || picked.cardPhoto === photo || keptPosts.get().crop) return
  const file = await fetchPhoto(photo)
  // Compared by identity: any new `picked` object set during the fetch keeps the old photo's
  // renewal out.
  if (file && currentDraft().picked === picked && !isCreating())
    await handlePhotoFile(file, { broughtWith: picked.broughtWith, cardPhoto: photo })
}

/** The post gets the name, price and photo that its product has by now. What the person has changed stays. */
export async function renewFromCard(client: QueryClient): Promise<void> {
  const { fromCard } = currentDraft()
  if (!fromCard) return
  const card = await findCard(fromCard.id, client).catch(() => undefined)
  if (!card || currentDraft().fromCard !== fromCard || isCreating()) return

  const before = currentDraft()
  takeWords(card)
  const { topicBrief, cardForm } = currentDraft()
  const facts = Object.entries({ ...cardForm, ...typedFacts(before) })
  // Text comes from the card, the switch from the draft. Stock shown as "12" and switched off
  // becomes "8", still off, when the card now says 8.
  const switched = facts.map(([fact, entry]) => [
    fact,
    { ...entry, on: before.cardForm[fact as Fact]?.on ?? entry.on },
  ])
  changeDraft({
    ...(before.productName !== fromCard.name && ownName(before.productName)),
    topicBrief: before.topicBrief === fromCard.topicBrief ? topicBrief : before.topicBrief,
    cardForm: Object.fromEntries(switched),
  })
  // Equal words mean nothing was edited since the photo came. The mark moves on to the renewed
  // words, or the renewal itself would pass for an edit. This has to precede `renewPhoto`, which
  // reads `picked` anew and hands the mark on.
  if (before.picked?.broughtWith === wordsOf(before))
    changeDraft({ picked: { ...before.picked, broughtWith: wordsOf(currentDraft()) } })
  await renewPhoto(card)
}
