/*
 * Describes with Zod what callers may send about posts: small schemas for ids, texts and platforms
 * are combined into objects for wishes, edits, places and videos. They check shape and size only;
 * whether a post exists or may still change is decided by the services. Where an object ends in
 * `satisfies Record<keyof …>`, a field added to the type does not compile until it has a rule
 * here.
 */
import { z } from 'zod'
import {
  IMAGE_PROMPT_MAX,
  PRODUCT_NAME_MAX,
  type PostGenerationInput,
} from '#composer/create/generation-input.ts'
import { X_MAX_IMAGES } from '#composer/x/x-post.ts'
import { PLATFORM_IDS } from '#core/config/platforms.ts'
import { INSTAGRAM_FORMAT_KEYS } from '#media/formats.ts'
import type { Shown } from '#posts/goes-out.ts'
import type { VideoAttachment } from '#posts/picked-video.ts'
import { HELD_BY } from '#posts/post.ts'
import { LENGTH_OPTIONS, TONE_OPTIONS } from '#posts/rewrite-options.ts'

/**
 * An empty string passes; where content is required, `min(1)` is added, as for `id`.
 */
export const text = (max: number) => z.string().max(max)

export const id = text(64).min(1)
export const platform = z.enum(PLATFORM_IDS)
export const platforms = z.array(platform).max(PLATFORM_IDS.length)
/** Room for a section for each platform. */
export const caption = text(60_000)
export const hashtags = text(3000)
/** The post's `edits` as the page had seen them. */
export const edits = z.int().optional()
export const inlinePhoto = z.string().startsWith('data:image/')

/**
 * A partial record, so platforms without a title of their own can be left out.
 */
const titles = z.partialRecord(platform, text(300))

const address = text(1000)

/**
 * `partial()` comes last: the schema has to list every field of `Shown`, but a page may send just
 * some. `null` is a value of its own and differs from a missing field.
 */
const shownParts: z.ZodType<Shown, Shown> = z
  .object({
    caption,
    hashtags,
    productName: text(1000).nullable(),
    titles,
    picture: address,
    pictures: z.partialRecord(platform, z.array(address).max(X_MAX_IMAGES)),
    mediaKind: z.enum(['image', 'video']).nullable(),
    igFormat: z.enum(INSTAGRAM_FORMAT_KEYS).nullable(),
    videoSize: z.int(),
    videoUrl: address,
    place: z.object({ id: text(64), name: text(300) }).nullable(),
    locationOff: z.boolean(),
    alsoStory: z.boolean(),
    targets: platforms,
    plannedFor: text(40).nullable(),
    toOwner: z.boolean(),
    heldBy: z.enum(HELD_BY).nullable(),
    heldWords: text(1000),
  } satisfies Record<keyof Shown, z.ZodType>)
  .partial()
/** The post as its page showed it when the button was pressed. */
export const shown = shownParts.optional()

/**
 * Trimmed before it is measured, so `min(1)` in `postWish` and `storyLine` also refuses a name
 * made of spaces. `postText` lets an empty one through.
 */
const productName = z.string().trim().max(PRODUCT_NAME_MAX)
/** The field takes 280 letters, but a link, a card or a free tool may fill it with more. */
export const NOTES_MAX = 2000
const brief = text(NOTES_MAX)
const picture = z.string().min(1)
const percent = z.number().min(0).max(100)

const imageScore = z.object({
  overall: percent,
  social: percent,
  product: percent,
  bands: z
    .array(
      z.object({
        id: z.enum(['light', 'contrast', 'color', 'sharp', 'frame']),
        label: text(40),
        value: percent,
        hint: text(400),
      }),
    )
    .max(5),
  verdict: text(800),
})

/**
 * A `nullable` field has to be sent, if only as null; an `optional` one may be missing, and
 * `nullish` allows both. A picture post leaves `mediaKind` out, since 'video' is its one accepted
 * value.
 */
export const postWish: z.ZodType<PostGenerationInput, PostGenerationInput> = z.object({
  wishId: id.optional(),
  platform,
  platforms,
  includeFacebook: z.boolean(),
  facebookOnly: z.boolean().optional(),
  shareDesk: z.enum(['pelora', 'tarvik']),
  brandId: id.optional(),
  productName: productName.min(1),
  topicBrief: brief,
  readyCaption: caption.nullable(),
  noText: z.boolean().optional(),
  schemaId: id.nullable(),
  titles: titles.optional(),
  platformHashtags: z.partialRecord(platform, hashtags).optional(),
  mediaKind: z.literal('video').optional(),
  originalImage: picture,
  processedImage: picture,
  thumbnail: picture,
  variants: z.object({ feed: picture, png: picture, x: picture }).partial().nullish(),
  sourceAssetId: id.nullish(),
  isSample: z.boolean().optional(),
  pictureWords: text(2000).optional(),
  igFormat: z.enum(INSTAGRAM_FORMAT_KEYS).nullable(),
  alsoStory: z.boolean().optional(),
  crop: z.object({ x: z.number(), y: z.number(), scale: z.number().positive() }).optional(),
  templateId: text(64).nullable(),
  templateLayoutId: z.int().optional(),
  visualScore: imageScore.nullable(),
  visionNotes: text(2000),
  includeLocation: z.boolean(),
  locationOff: z.boolean(),
  locationPick: z.object({ id: text(64), name: text(300) }).nullable(),
  scheduledAt: text(40).nullable(),
} satisfies Record<keyof PostGenerationInput, z.ZodType>)

/**
 * For `attachVideo` a missing `live` and an empty one differ: without it, nothing is compared,
 * while `[]` refuses the swap once any platform has the post.
 */
export const videoAttachment = z.object({
  postId: id,
  assetId: id,
  coverId: id.optional(),
  live: platforms.optional(),
} satisfies Record<keyof VideoAttachment, z.ZodType>)

export const postText = z.object({ id, caption, hashtags, productName, edits })

/**
 * A bare id asks for a rewrite with no wishes, the same as an object whose `tone` and `length` are
 * empty.
 */
export const rewrite = z.union([
  id,
  z.object({
    id,
    tone: z.enum(['', ...TONE_OPTIONS.map(({ key }) => key)]),
    length: z.enum(['', ...LENGTH_OPTIONS.map(({ key }) => key)]),
  }),
])

/**
 * Both fields must be sent, because two empty strings are how `setPostLocation` is told to remove
 * the place.
 */
export const postPlace = z.object({ id, location: text(300), locationPageId: text(64) })

/**
 * Here `wishId` has to be a UUID, while `postWish` takes any id of up to 64 characters.
 */
export const imageWish = z.object({
  prompt: z.string().trim().min(1).max(IMAGE_PROMPT_MAX),
  wishId: z.uuid().optional(),
})

export const storyLine = z.object({ product: productName.min(1), brief, en: z.boolean() })
