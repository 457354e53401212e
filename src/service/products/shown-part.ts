import type { StoredCard } from './cards.ts'
import { isHttpsAddress } from './https-address.ts'

type Wait = Pick<StoredCard, 'waitsFor' | 'photoMeanwhile' | 'meanwhileFrom'>

/** Customers see the card as it is. */
export const SHOWN = { waitsFor: null, photoMeanwhile: undefined, meanwhileFrom: undefined } satisfies Wait

/** The one that customers see, which may be none. Undefined where they don't see the card. */
export function shownPhoto({ photo, waitsFor, photoMeanwhile, meanwhileFrom }: StoredCard) {
  if (waitsFor === null) return photo
  return meanwhileFrom === undefined ? photoMeanwhile : undefined
}

/** What they see while another photo waits. Of a card that waits itself, that begins with the approval of its own post. */
function meanwhileOf({ photo, waitsFor, photoMeanwhile, meanwhileFrom }: StoredCard): Partial<Wait> {
  if (waitsFor === null) return { photoMeanwhile: photo }
  return waitsFor && photoMeanwhile === undefined
    ? { photoMeanwhile: photo, meanwhileFrom: waitsFor }
    : { photoMeanwhile, meanwhileFrom }
}

/**
 * Of what somebody brings whose posts wait, a new card waits, and of a known one its new photo. What customers see today
 * they go on seeing. A photo that has an address of its own is public already.
 */
export function withWait(
  card: StoredCard,
  known: StoredCard | undefined,
  waitsFor: string | null | undefined,
  isList: boolean,
): StoredCard {
  if (waitsFor === undefined) return card
  const hasPublicPhoto = !card.photo || isHttpsAddress(card.photo)
  // The owner's list wants the product, and knows nothing of the photo that somebody took of it.
  if (waitsFor === null && isList && !hasPublicPhoto && card.waitsFor !== null)
    return { ...card, photoMeanwhile: shownPhoto(card) ?? '', meanwhileFrom: undefined }
  if (waitsFor === null) return { ...card, ...SHOWN }
  if (!known) return { ...card, waitsFor }
  return card.photo !== known.photo && !hasPublicPhoto ? { ...card, waitsFor, ...meanwhileOf(known) } : card
}

/** Of two cards that are one product. */
export function waitOfBoth(card: StoredCard, other: StoredCard): Wait {
  const waitsFor = card.waitsFor ?? other.waitsFor
  const photoMeanwhile = shownPhoto(card) ?? shownPhoto(other)
  return waitsFor === null ? SHOWN : { waitsFor, photoMeanwhile, meanwhileFrom: undefined }
}
