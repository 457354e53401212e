/*
 * Completes posts and their details from defaults, so that callers give only what differs. Later
 * spreads win: first the defaults, then what `newPost` derives, then the given values. The copies
 * are shallow, so results share default arrays and objects such as `publishRefs` and `titles`;
 * replace these, don't change them in place.
 */
import type { Post } from '#posts/post.ts'
import type { PostDetails } from './posts.ts'

type Essentials = Pick<Post, 'id' | 'productName' | 'createdAt' | 'processedImage'>

/** A draft for Instagram. A post that an earlier release has stored gets from here what it lacks. */
export const NEW_POST: Omit<Post, keyof Essentials> = {
  status: 'review',
  caption: '',
  hashtags: '',
  platform: 'instagram',
  platforms: ['instagram'],
  targets: ['instagram'],
  igFormat: null,
  mediaKind: 'image',
  originalImage: '',
  thumbnail: '',
  crop: null,
  isSample: false,
  scheduledAt: null,
  publishedAt: null,
  missedAt: null,
  publishRefs: [],
  location: '',
  locationPageId: '',
  locationWarning: '',
  adsHandoffUrl: '',
  tokens: 0,
  aiProvider: '',
  legacyHandle: '',
}

/** Likewise. */
export const NEW_DETAILS: Omit<PostDetails, 'createdBy'> = {
  shareDesk: 'pelora',
  visualScore: null,
  pictureWords: '',
  variants: {},
  sourceAssetId: null,
  videoAssetId: null,
  titles: {},
  alsoStory: false,
  locationOff: false,
  hiddenFromDiscover: false,
  topicBrief: '',
  schemaId: null,
  brandId: null,
  chosenTags: {},
  rewrites: 0,
  letGoAt: '',
  evenIf: [],
  proposedCaption: '',
}

/**
 * Targets `['x', 'facebook']` give platform 'x' and both as `platforms`; an empty list falls back
 * to 'instagram' for `platform` alone. The one picture also serves as original and thumbnail
 * unless those are given.
 */
export function newPost(given: Essentials & Partial<Post>): Post {
  const { targets = NEW_POST.targets, processedImage } = given
  return {
    ...NEW_POST,
    platform: targets[0] ?? NEW_POST.platform,
    platforms: targets,
    originalImage: processedImage,
    thumbnail: processedImage,
    ...given,
  }
}

export function newDetails(given: Pick<PostDetails, 'createdBy'> & Partial<PostDetails>): PostDetails {
  return { ...NEW_DETAILS, ...given }
}
