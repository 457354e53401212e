import type { StoredCard } from './cards.ts'
import { isHttpsAddress } from './https-address.ts'

type Wait = Pick<StoredCard, 'waitsFor' | 'earlierPhotos'>

/** Customers see the card as it is. */
export const SHOWN = { waitsFor: null, earlierPhotos: undefined } satisfies Wait

const photosOf = ({ photo, waitsFor, earlierPhotos = [] }: StoredCard) => [
  ...earlierPhotos,
  { photo, waitsFor },
]

/** The one that customers see, which may be none. Undefined where they don't see the card. */
export const shownPhoto = (card: StoredCard): string | undefined =>
  photosOf(card).find(({ waitsFor }) => waitsFor === null)?.photo

const NO_PHOTO = { photo: '', waitsFor: null }

/** As it is from the approval of this post on. Of several photos customers see the latest that was approved. */
export function withApproved(card: StoredCard, postId: string): StoredCard {
  if (card.waitsFor === postId) return { ...card, ...SHOWN }
  const { earlierPhotos = [] } = card
  const at = earlierPhotos.findLastIndex(({ waitsFor }) => waitsFor === postId)
  if (at < 0) return card
  const { photo } = earlierPhotos[at]!
  return { ...card, earlierPhotos: [{ photo, waitsFor: null }, ...earlierPhotos.slice(at + 1)] }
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
    return shownPhoto(card) === undefined
      ? { ...card, earlierPhotos: [NO_PHOTO, ...(card.earlierPhotos ?? [])] }
      : card
  if (waitsFor === null) return { ...card, ...SHOWN }
  if (!known) return { ...card, waitsFor }
  return card.photo !== known.photo && !hasPublicPhoto
    ? { ...card, waitsFor, earlierPhotos: photosOf(known) }
    : card
}

/** Of two cards that are one product. */
export function waitOfBoth(card: StoredCard, other: StoredCard): Wait {
  const waitsFor = card.waitsFor ?? other.waitsFor
  if (waitsFor === null) return SHOWN
  const photo = shownPhoto(card) ?? shownPhoto(other)
  return { waitsFor, earlierPhotos: photo === undefined ? undefined : [{ photo, waitsFor: null }] }
}
