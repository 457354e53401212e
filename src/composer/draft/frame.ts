import { DEFAULT_CROP } from '#media/crop.ts'
import {
  INSTAGRAM_FORMATS,
  placeFocusCrop,
  type Crop,
  type InstagramFormat,
  type InstagramFormatKey,
  type Size,
} from '#media/formats.ts'
import { getPlatformSpec, type PlatformSpec } from '#media/platform-specs.ts'
import { usesStoryTextOverlay } from '#media/story/bare-story.ts'
import type { StoryText } from '#media/story/story-text.ts'
import type { Draft, PhotoMeta, WordlessDraft } from './draft.ts'

/** The frame that the photo is shown and published in. */
export interface PhotoFrame {
  /** Of the first platform. */
  primarySpec: PlatformSpec
  instagramPhoto: boolean
  /** Chosen or suggested, also while Instagram is not selected. */
  igFormat: InstagramFormatKey
  /** Only for a photo that goes to Instagram; every other takes the first platform's size. */
  frameFormat: InstagramFormat | null
  size: Size
  storyMode: boolean
}

export function frameOf({ mediaKind, platforms, formatChoice, photoMeta }: WordlessDraft): PhotoFrame {
  const primarySpec = getPlatformSpec(platforms[0] ?? 'instagram')
  const instagramPhoto = mediaKind === 'image' && platforms.includes('instagram')
  const igFormat = formatChoice === 'auto' ? (photoMeta?.pick ?? 'portrait') : formatChoice
  const frameFormat = instagramPhoto ? INSTAGRAM_FORMATS[igFormat] : null
  const { width, height } = frameFormat ?? primarySpec
  const storyMode = instagramPhoto && igFormat === 'story'
  return { primarySpec, instagramPhoto, igFormat, frameFormat, size: { width, height }, storyMode }
}

export const aspectRatioOf = ({ width, height }: Size) => `${width} / ${height}`

/** The crop that shows the product best. With `cover` the photo fills the frame, whatever that cuts. */
export function automaticCrop(photo: PhotoMeta | null, frame: Size, cover = false): Crop {
  if (!photo) return DEFAULT_CROP
  return placeFocusCrop(photo.width, photo.height, frame.width, frame.height, photo.focus, cover)
}

/** A Story for Instagram alone has no caption: its words stand on the picture. */
export function isStoryOnly(draft: Draft): boolean {
  return usesStoryTextOverlay(frameOf(draft).storyMode ? 'story' : '', draft.platforms, draft.includeFacebook)
}

/** The line that goes onto the picture. One that the writer made from an earlier or half-typed name does not. */
export function storyLineOf(draft: Draft): StoryText | null {
  const { storyText, storyTextFor, productName } = draft
  const isCurrent = storyTextFor === null || storyTextFor.trim() === productName.trim()
  return frameOf(draft).storyMode && isCurrent && storyText?.text.trim() ? storyText : null
}
