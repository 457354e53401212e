import { setImmediate as nextTurn } from 'node:timers/promises'
import { z } from 'zod'
import type { PlatformId } from '#core/config/platforms.ts'
import { platformPostText } from '#platforms/caption/combined-caption.ts'
import { joinSections, type ByPlatform } from '#platforms/caption/sections.ts'
import { shortenToFit } from '#platforms/rules/shorten.ts'
import { ask, type AskOptions, hasProvider } from './ask.ts'
import type { Assignment } from './assignment.ts'
import { fitsPlatform } from './fits-platform.ts'
import { gatherTyped } from './own/material.ts'
import { writeCaption } from './own/write-caption.ts'
import { writeHashtags } from './own/write-hashtags.ts'
import { pinnedTagsFor, placeHashtags, tagsNotedIn } from './place-hashtags.ts'
import { captionsPrompt } from './prompts.ts'
import { toldIn } from './truth/told.ts'
import { partsOf, textsFrom } from './truth/written.ts'

/** The `aiProvider` of a caption that the service wrote itself. */
const OWN_WRITER = 'built-in'
/** Half of what the composer waits for its post, and enough for a second provider after one that hangs. */
const PATIENCE_MS = 60_000

export interface CaptionOrder extends Pick<AskOptions, 'shop'> {
  platforms: readonly PlatformId[]
  /** Tags that the person chose for a platform. */
  chosenTags?: ByPlatform
  /** As a data URL, for a provider that can see. */
  photo?: string
}

export interface WrittenCaption {
  caption: string
  hashtags: string
  aiProvider: string
  tokens: number
}

/** One that was refused gives its place to another platform's. */
export function captionIn(
  written: Partial<Record<string, string>>,
  platform: PlatformId,
  fits: (caption: string) => boolean,
): string | undefined {
  const all = Object.values(written).filter((caption) => caption !== undefined)
  const caption = written[platform] ?? all.find(fits) ?? all[0]
  return caption && shortenToFit(caption, fits)
}

interface Draft extends Pick<WrittenCaption, 'aiProvider' | 'tokens'> {
  tags: string[]
  captionFor: (platform: PlatformId, fits: (caption: string) => boolean) => string
}

async function providerDraft(
  assignment: Assignment,
  platforms: readonly PlatformId[],
  options: AskOptions,
): Promise<Draft | undefined> {
  if (!hasProvider(options.shop)) return undefined
  const { caption, tags } = textsFrom(toldIn(assignment))
  const shape = z.object({
    captions: partsOf(Object.fromEntries(platforms.map((platform) => [platform, caption]))),
    hashtags: tags,
  })
  const answer = await ask(captionsPrompt(assignment, platforms, options.photo !== undefined), shape, options)
  if (!answer) return undefined
  const { captions, hashtags } = answer.value
  return {
    aiProvider: answer.provider,
    tokens: answer.tokens.total,
    tags: hashtags,
    captionFor: (platform, fits) => captionIn(captions, platform, fits)!,
  }
}

/** What comes before it and what comes after takes a while each, so others are answered in between. */
async function ownDraft(assignment: Assignment): Promise<Draft> {
  await nextTurn()
  const material = gatherTyped(assignment)
  return {
    aiProvider: OWN_WRITER,
    tokens: 0,
    tags: writeHashtags(material),
    captionFor: (platform, fits) => writeCaption(material, platform, fits),
  }
}

/**
 * A caption for each platform and one hashtag line, together within every platform's rules. Providers with
 * keys write them; without keys, or without a usable answer, the service's own writer does.
 */
export async function writeCaptions(
  assignment: Assignment,
  { platforms, chosenTags = {}, photo, shop }: CaptionOrder,
): Promise<WrittenCaption> {
  const deadline = AbortSignal.timeout(PATIENCE_MS)
  const draft =
    (photo && (await providerDraft(assignment, platforms, { photo, deadline, shop }))) ||
    (await providerDraft(assignment, platforms, { deadline, shop })) ||
    (await ownDraft(assignment))

  const pinned = pinnedTagsFor(assignment.shop.pinnedHashtags, platforms, (id) => chosenTags[id] ?? '')
  const suggested = [...tagsNotedIn(assignment.notes), ...draft.tags]
  const { line, own } = placeHashtags(platforms, chosenTags, pinned, suggested)
  const sections: [PlatformId, string][] = []
  for (const platform of platforms) {
    // So does fitting a long text into a post for X.
    await nextTurn()
    const section = (caption: string) => platformPostText({ caption, hashtags: own[platform] ?? '' })
    const fits = (caption: string) =>
      fitsPlatform(platformPostText({ caption: section(caption), hashtags: line }), platform)
    sections.push([platform, section(draft.captionFor(platform, fits))])
  }
  return {
    caption: joinSections(sections),
    hashtags: line,
    aiProvider: draft.aiProvider,
    tokens: draft.tokens,
  }
}
