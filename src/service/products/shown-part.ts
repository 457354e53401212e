import type { StoredCard } from './cards.ts'
import { isHttpsAddress } from './https-address.ts'

type Wait = Pick<StoredCard, 'waitsFor' | 'photoMeanwhile'>

/** Customers see the card as it is. */
export const SHOWN = { waitsFor: null, photoMeanwhile: undefined } satisfies Wait

/** The one that customers see, which may be none. Undefined where they don't see the card. */
export const shownPhoto = ({ photo, waitsFor, photoMeanwhile }: StoredCard) =>
  waitsFor === null ? photo : photoMeanwhile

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
    return { ...card, photoMeanwhile: shownPhoto(card) ?? '' }
  if (waitsFor === null) return { ...card, ...SHOWN }
  if (!known) return { ...card, waitsFor }
  return card.photo !== known.photo && !hasPublicPhoto
    ? { ...card, waitsFor, photoMeanwhile: shownPhoto(known) }
    : card
}

/** Of two cards that are one product. */
export function waitOfBoth(card: StoredCard, other: StoredCard): Wait {
  const waitsFor = card.waitsFor ?? other.waitsFor
  return waitsFor === null ? SHOWN : { waitsFor, photoMeanwhile: shownPhoto(card) ?? shownPhoto(other) }
}
