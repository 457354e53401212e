/*
 * Turns what the composer holds at the moment of consent into the generation input of a photo or a
 * video post. The words are settled first, then channels, place and brand are added, and the photo
 * or video function puts pictures, template and time on top. Both kinds of post share the first
 * two steps, so a change there reaches both.
 */
import type { BusinessProfile } from '#business/business-profile.ts'
import type { PlaceChoice } from '#business/place/place-choice.ts'
import { briefOf } from '#composer/card/card-words.ts'
import { draftTargets } from '#composer/channels/selection.ts'
import { marksOf, wishedTime, type Draft } from '#composer/draft/draft.ts'
import { frameOf, instagramFormatOf, isStoryOnly, storyLineOf } from '#composer/draft/frame.ts'
import type { BrandLayout } from '#composer/layout/brand-layout.ts'
import type { Desk } from '#core/config/desk.ts'
import { wallToInstant } from '#locale/dates.ts'
import type { Crop } from '#media/formats.ts'
import { buildMultiPlatformCaption, typedByPlatform } from '#platforms/caption/combined-caption.ts'
import type { PostGenerationInput } from './generation-input.ts'

/** Everything that a post is made from, as it stood when the person said yes. */
export interface Wish {
  draft: Draft
  crop: Crop
  noText: boolean
  layout: BrandLayout
  /** For the feed's picture beside a Story. */
  feedLayout: BrandLayout
  /**
   * The location only decides whether includeLocation is set; fixedSchemaId is used when the draft
   * has no schema of its own.
   */
  profile: Pick<BusinessProfile, 'location' | 'fixedSchemaId'>
  /** Whose name the picture bears. */
  brandId: string
  businessPlace: PlaceChoice | null
  shareDesk: Desk
}

/**
 * photoInput spreads these after the common fields, so a key that is added here and also set in
 * commonInput would win.
 */
export type PostPictures = Pick<
  PostGenerationInput,
  | 'originalImage'
  | 'processedImage'
  | 'thumbnail'
  | 'variants'
  | 'sourceAssetId'
  | 'visualScore'
  | 'visionNotes'
>

/**
 * There are three outcomes: the person's own caption, a caption left to the writer, or none at all
 * for a Story or a post without text.
 */
function wordsOf({ draft, noText, profile }: Wish) {
  const { customTexts, readyCaption } = draft
  const { ruleTargets } = draftTargets(draft)
  const hasCaption = !noText && !isStoryOnly(draft)
  const ownCaption = hasCaption
    ? buildMultiPlatformCaption(ruleTargets, customTexts, readyCaption)
    : undefined
  // Tags travel apart only when the writer writes. An own caption already contains them, and
  // without a caption they have no place to go.
  const writerWrites = hasCaption && ownCaption === undefined
  return {
    productName: draft.productName.trim(),
    topicBrief: briefOf(draft),
    readyCaption: ownCaption ?? null,
    schemaId: draft.schemaId ?? profile.fixedSchemaId ?? null,
    titles: typedByPlatform(ruleTargets, customTexts, 'title'),
    platformHashtags: writerWrites ? typedByPlatform(ruleTargets, customTexts, 'hashtags') : undefined,
  }
}

/**
 * The first target becomes the main platform, so the order of the targets matters. For the place,
 * locationOff beats a pick, and a pick beats the business place.
 */
function commonInput(wish: Wish) {
  const { draft, profile, brandId, businessPlace, shareDesk } = wish
  const { targets, ruleTargets } = draftTargets(draft)
  return {
    ...wordsOf(wish),
    wishId: draft.wishId ?? undefined,
    platform: targets[0],
    platforms: targets,
    includeFacebook: draft.includeFacebook,
    facebookOnly: ruleTargets[0] === 'facebook' || undefined,
    igFormat: instagramFormatOf(draft),
    shareDesk,
    brandId,
    includeLocation: Boolean(profile.location?.trim()),
    locationOff: draft.locationOff,
    locationPick: draft.locationOff ? null : (draft.locationPick ?? businessPlace),
  }
}

/**
 * The time leaves as wall text without a zone. alsoStory is dropped when the photo is itself a
 * Story, and a layout that is not built in is sent as number 1.
 */
export function photoInput(wish: Wish, pictures: PostPictures): PostGenerationInput {
  const { draft, crop, noText, layout } = wish
  const { instagramPhoto, storyMode } = frameOf(draft)
  return {
    ...commonInput(wish),
    ...pictures,
    noText,
    isSample: draft.picked?.isSample,
    pictureWords: [storyLineOf(draft)?.text, marksOf(draft)?.text].filter(Boolean).join('\n'),
    crop,
    alsoStory: instagramPhoto && !storyMode && draft.alsoStory,
    templateId: layout.activeTemplate?.id ?? null,
    templateLayoutId: layout.useBuiltInLayout ? layout.layoutId : 1,
    scheduledAt: wishedTime(draft),
  }
}

/**
 * The cover fills all three picture fields and no template is named. Unlike for a photo, the time
 * is converted to an instant.
 */
export function videoInput(wish: Wish, cover: string): PostGenerationInput {
  const { draft } = wish
  return {
    ...commonInput(wish),
    mediaKind: 'video',
    originalImage: cover,
    processedImage: cover,
    thumbnail: cover,
    visualScore: draft.visualScore,
    visionNotes: '',
    templateId: null,
    scheduledAt: wallToInstant(wishedTime(draft) ?? ''),
  }
}
