import type { PlatformId } from '#core/config/platforms.ts'
import type { Refused } from '#core/operations/answers.ts'
import type { PlaceChoice } from './place-choice.ts'

/** The place that a shop's posts are tagged with, unless a post has its own. */
export interface BusinessPlace {
  /** Empty or missing while none is set. */
  id?: string
  name: string
  facebookPage?: PlaceChoice | null
}

export type PlaceSaved = { ok: true; place: BusinessPlace } | Refused

export interface PlaceCheck {
  /** One for each condition; one that is not met begins with ✗. */
  lines: string[]
  ready: boolean
}

export interface PlaceSearchHit extends PlaceChoice {
  detail: string
}

export const PLACE_PLATFORMS: readonly PlatformId[] = ['instagram', 'facebook']

export const MIN_PLACE_QUERY = 2
export const MAX_PLACE_QUERY = 120
export const MAX_PLACE_LINK = 500
