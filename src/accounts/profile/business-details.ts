import type { BusinessProfile } from '#business/business-profile.ts'

export function detailsOf({ businessName, bio, location, phone, address, hashtagTopics }: BusinessProfile) {
  return { businessName, bio, location, phone: phone ?? '', address: address ?? '', hashtagTopics }
}

/** What the profile's form holds. */
export type BusinessDetails = ReturnType<typeof detailsOf>
