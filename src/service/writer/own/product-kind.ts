import type { Bilingual } from '#core/config/locale.ts'

/**
 * What can be said of any product of a kind without knowing it: when to enjoy it, what goes with it, whom to
 * give it to. No line may claim a quality, an origin, a price or a day, and none refers to the photo.
 */
export interface KindWords {
  /** Nouns that make a product one of this kind, separated by commas. */
  nouns: string
  /** Sentences without their full stop: in a Story's line a colon and the product's name follow. */
  leads: string[]
  playfulLeads: string[]
  ideas: string[]
  questions: string[]
  tags: string[]
}

export interface ProductKind extends Bilingual<KindWords> {
  /** Empty where none is sure to fit. */
  emoji: string
  /** What readers are invited to do, where it is not to order. */
  invitation?: 'book' | 'none'
}
