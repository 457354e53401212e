import type { Post } from '#posts/post.ts'
import type { PostDetails } from './posts.ts'

type Essentials = Pick<Post, 'id' | 'productName' | 'createdAt' | 'processedImage'>

/** A draft for Instagram, but for what is given. */
export function newPost(given: Essentials & Partial<Post>): Post {
  const targets = given.targets ?? ['instagram']
  return {
    status: 'review',
    caption: '',
    hashtags: '',
    platform: targets[0] ?? 'instagram',
    platforms: targets,
    targets,
    igFormat: null,
    mediaKind: 'image',
    originalImage: given.processedImage,
    thumbnail: given.processedImage,
    crop: null,
    scheduledAt: null,
    publishedAt: null,
    publishRefs: [],
    location: '',
    locationPageId: '',
    locationWarning: '',
    adsHandoffUrl: '',
    tokens: 0,
    aiProvider: '',
    legacyHandle: '',
    ...given,
  }
}

export function newDetails(given: Pick<PostDetails, 'createdBy'> & Partial<PostDetails>): PostDetails {
  return {
    shareDesk: 'pelora',
    visualScore: null,
    variants: {},
    sourceAssetId: null,
    videoAssetId: null,
    titles: {},
    alsoStory: false,
    locationOff: false,
    hiddenFromDiscover: false,
    topicBrief: '',
    schemaId: null,
    chosenTags: {},
    rewrites: 0,
    ...given,
  }
}
