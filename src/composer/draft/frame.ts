import { draftTargets } from '#composer/channels/selection.ts'
import {
  INSTAGRAM_FORMATS,
  placeFocusCrop,
  type Crop,
  type InstagramFormatKey,
  type Size,
} from '#media/formats.ts'
import type { Rect } from '#media/geometry.ts'
import { getPlatformSpec, type PlatformSpec } from '#media/platform-specs.ts'
import { usesStoryTextOverlay } from '#media/story/bare-story.ts'
import type { StoryText } from '#media/story/story-text.ts'
import { isBareDesign, type Draft, type PhotoMeta, type WordlessDraft } from './draft.ts'

/** What a layout's strip leaves of a landscape post. */
const BESIDE_STRIP = { width: 1080, height: 460 }

/** The frame that the photo is shown and published in. */
export interface PhotoFrame {
  /** Of the first platform. */
  primarySpec: PlatformSpec
  instagramPhoto: boolean
  /** Chosen or suggested, also while Instagram is not selected. */
  igFormat: InstagramFormatKey
  /** Instagram's, or else the first platform's. */
  size: Size
  storyMode: boolean
}

export function placeProduct(photo: PhotoMeta, frame: Size, cover: boolean, free?: Rect): Crop {
  return placeFocusCrop(photo.width, photo.height, frame.width, frame.height, photo.focus, cover, free)
}

/** Before a shop has connected anything, its post is made for Instagram. */
export const isForInstagram = ({ platforms, includeFacebook }: WordlessDraft) =>
  platforms.includes('instagram') || (platforms.length === 0 && !includeFacebook)

const staysWholeIn = (frame: Size, photo: PhotoMeta) =>
  placeProduct(photo, frame, false).scale === placeProduct(photo, frame, true).scale

const getsLayout = (draft: WordlessDraft) =>
  !isBareDesign(draft) && !(draft.useBuiltInLayout === false && draft.templateId === '')

/** The format that suits the photo. In a landscape post, a layout's strip would hide most products: those are square. */
export function automaticFormat(draft: WordlessDraft): InstagramFormatKey {
  const { photoMeta, picked } = draft
  if (picked?.placedIn) return picked.placedIn
  if (photoMeta?.pick !== 'landscape') return photoMeta?.pick ?? 'portrait'
  return getsLayout(draft) && !staysWholeIn(BESIDE_STRIP, photoMeta) ? 'square' : 'landscape'
}

export function frameOf(draft: WordlessDraft): PhotoFrame {
  const { mediaKind, platforms, formatChoice } = draft
  const primarySpec = getPlatformSpec(platforms[0] ?? 'instagram')
  const instagramPhoto = mediaKind === 'image' && isForInstagram(draft)
  const igFormat = formatChoice === 'auto' ? automaticFormat(draft) : formatChoice
  const { width, height } = instagramPhoto ? INSTAGRAM_FORMATS[igFormat] : primarySpec
  const storyMode = instagramPhoto && igFormat === 'story'
  return { primarySpec, instagramPhoto, igFormat, size: { width, height }, storyMode }
}

export const aspectRatioOf = ({ width, height }: Size) => `${width} / ${height}`

/** What the post is on Instagram. A video is a Story or, without a format, a reel. */
export function instagramFormatOf(draft: WordlessDraft): InstagramFormatKey | null {
  if (!isForInstagram(draft)) return null
  if (draft.mediaKind === 'video') return draft.videoAsStory ? 'story' : null
  return frameOf(draft).igFormat
}

/** A Story for Instagram alone has no caption: a photo's words stand on the picture, a video has none. */
export function isStoryOnly(draft: Draft): boolean {
  const { targets } = draftTargets(draft)
  return usesStoryTextOverlay(instagramFormatOf(draft), targets, draft.includeFacebook)
}

/**
 * The line that goes onto the picture. One that the writer made from an earlier or half-typed name does not, and a
 * finished design, which has its own headline, takes only what the person wants there.
 */
export function storyLineOf(draft: Draft): StoryText | null {
  const { storyText, storyTextFor, productName } = draft
  const isCurrent = !isBareDesign(draft) && storyTextFor?.trim() === productName.trim()
  const isWanted = storyTextFor === null || isCurrent
  return frameOf(draft).storyMode && isWanted && storyText?.text.trim() ? storyText : null
}
