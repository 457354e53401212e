import { INSTAGRAM_FORMATS, isInstagramFormat, type Size } from '#media/formats.ts'
import { getPlatformSpec } from '#media/platform-specs.ts'
import { isMadeFor, type Post } from '#posts/post.ts'

/** The frame that the post's picture was drawn in. */
export function pictureSizeOf(post: Pick<Post, 'igFormat' | 'platform' | 'platforms'>): Size {
  return isInstagramFormat(post.igFormat) && isMadeFor(post, 'instagram')
    ? INSTAGRAM_FORMATS[post.igFormat]
    : getPlatformSpec(post.platform)
}
