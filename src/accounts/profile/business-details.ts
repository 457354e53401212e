/*
 * Picks from the stored profile the fields that the form edits; its return type defines
 * BusinessDetails, so the two cannot drift apart.
 */
import type { BusinessProfile } from '#business/business-profile.ts'

export function businessDetailsOf({
  businessName,
  bio,
  location,
  phone,
  address,
  hashtagTopics,
}: BusinessProfile) {
  // Missing phone and address become '', since text inputs need a string.
  return { businessName, bio, location, phone: phone ?? '', address: address ?? '', hashtagTopics }
}

/** What the profile's form holds. */
export type BusinessDetails = ReturnType<typeof businessDetailsOf>
