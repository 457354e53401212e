import type { PlatformId } from '#core/config/platforms.ts'
import { captionForPlatform, escapeLabels, joinSections, withOwnText, type ByPlatform } from './sections.ts'

/** What a person typed for one platform. A field stays blank while the panel only shows its default. */
export interface PlatformCustomText {
  caption: string
  title: string
  hashtags: string
}

export type CustomTexts = ByPlatform<PlatformCustomText>

type CaptionAndTags = Pick<PlatformCustomText, 'caption' | 'hashtags'>

export function platformPostText({ caption, hashtags }: CaptionAndTags): string {
  return [caption.trim(), hashtags.trim()].filter(Boolean).join('\n\n')
}

/** The whole text that one platform publishes of a post: its part of the caption, then the hashtag line. */
export function textToPublish({ caption, hashtags }: CaptionAndTags, platform: string): string {
  return platformPostText({ caption: captionForPlatform(caption, platform), hashtags })
}

/**
 * The person's own words as one caption. A platform carries its own caption, else the ready one, else the
 * first customised text; its own tags follow. Nothing, when there are no own words and the writer is to write.
 */
export function buildMultiPlatformCaption(
  platforms: readonly PlatformId[],
  customTexts: CustomTexts,
  readyCaption = '',
): string | undefined {
  const speaking = withOwnText(platforms)
  // What was typed for a platform before others joined it is not lost, but goes after their own words.
  const first = [...speaking, ...platforms].map((id) => customTexts[id]).find((own) => own?.caption.trim())
  const shared = readyCaption.trim() || (first && platformPostText(first))
  if (!shared) return undefined

  const texts = speaking.map((platform) => {
    const { caption = '', hashtags = '' } = customTexts[platform] ?? {}
    return [platform, platformPostText({ caption: caption.trim() || shared, hashtags })] as const
  })
  return joinSections(texts) || escapeLabels(shared)
}

/** What each platform will get, read back from the caption that is sent. */
export function textsToSend(
  platforms: readonly PlatformId[],
  customTexts: CustomTexts,
  readyCaption: string,
): ByPlatform | undefined {
  const caption = buildMultiPlatformCaption(platforms, customTexts, readyCaption)
  if (caption === undefined) return undefined
  return Object.fromEntries(platforms.map((platform) => [platform, captionForPlatform(caption, platform)]))
}

/** One field of every platform that has it filled in: the `titles` and `platformHashtags` of a new post. */
export function typedByPlatform(
  platforms: readonly PlatformId[],
  customTexts: CustomTexts,
  field: 'title' | 'hashtags',
): ByPlatform | undefined {
  const typed = platforms
    .map((platform) => [platform, customTexts[platform]?.[field].trim()] as const)
    .filter(([, text]) => text)
  return typed.length > 0 ? Object.fromEntries(typed) : undefined
}
