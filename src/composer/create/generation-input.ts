import type { PlaceChoice } from '#business/place/place-choice.ts'
import type { Desk } from '#core/config/desk.ts'
import type { PlatformId } from '#core/config/platforms.ts'
import type { Crop, InstagramFormatKey } from '#media/formats.ts'
import type { ImageScore } from '#media/score/image-score.ts'
import type { ByPlatform } from '#platforms/caption/sections.ts'

export const PRODUCT_NAME_MAX = 80
export const IMAGE_PROMPT_MAX = 2000

/** Other renderings of a post's picture, as media addresses. */
export interface PictureVariants {
  /** A 4:5 frame for the other platforms, when the picture itself is a Story. */
  feed?: string
  /** With its transparency. */
  png?: string
  /** Under the weight that X takes. */
  x?: string
}

/** What the composer sends to have a post made. A picture is a data URL or the address of own media. */
export interface PostGenerationInput {
  /** The same until the post is there or is to be of another photo: a repeated wish is answered with the same post. */
  wishId?: string
  platform: PlatformId
  platforms: PlatformId[]
  includeFacebook: boolean
  /** Facebook alone was chosen: Instagram stands in `platforms` only because that is never empty. */
  facebookOnly?: boolean
  shareDesk: Desk
  /** The brand that the picture names, and that signs the caption. Without one it is the active brand. */
  brandId?: string

  productName: string
  topicBrief: string
  /** The person's own words, one text or sections; null leaves the caption to the writer. */
  readyCaption: string | null
  noText?: boolean
  /** The writing template. */
  schemaId: string | null
  titles?: ByPlatform
  /** Tags chosen for a caption that the writer writes. */
  platformHashtags?: ByPlatform

  /** Absent for a photo. */
  mediaKind?: 'video'
  originalImage: string
  processedImage: string
  thumbnail: string
  variants?: PictureVariants | null
  sourceAssetId?: string | null
  /** The photo is the composer's sample. */
  isSample?: boolean
  /** What was written onto it. */
  pictureWords?: string
  igFormat: InstagramFormatKey | null
  alsoStory?: boolean
  crop?: Crop
  templateId: string | null
  templateLayoutId?: number
  visualScore: ImageScore | null
  /** The page's own guess at the product, made from colours alone. */
  visionNotes: string

  /** Whether the profile names a town or district. */
  includeLocation: boolean
  locationOff: boolean
  /** The place picked for this post, else the business's. */
  locationPick: PlaceChoice | null
  /** Only a wish: Turkey wall text for a photo, an ISO instant for a video. */
  scheduledAt: string | null
}
