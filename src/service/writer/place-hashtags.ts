import type { PlatformId } from '#core/config/platforms.ts'
import { platformPostText } from '#platforms/caption/combined-caption.ts'
import { countHashtags, listHashtags, normalizeHashtagText } from '#platforms/caption/hashtags.ts'
import type { ByPlatform } from '#platforms/caption/sections.ts'
import { getPlatformRules } from '#platforms/rules/platform-rules.ts'
import { fitsPlatform } from './fits-platform.ts'
import { withoutSecrets } from './truth/told.ts'

const MOST_TAGS = 5

interface PlacedHashtags {
  /** Goes to all platforms. */
  line: string
  /** Chosen for one platform, so they stand in its section. */
  own: ByPlatform
}

function roomOn(platform: PlatformId, own = ''): number {
  // A platform that has no use for tags does not refuse them, and takes none from the others.
  const allowed = getPlatformRules(platform).maxHashtags || MOST_TAGS
  return Math.min(allowed, MOST_TAGS) - listHashtags(own).length
}

export const withSign = (tag: string) => `#${tag.replace(/[#\s]/g, '')}`

/** The shop's pinned tags that every platform has room for beside its text, and that none has already. */
export function pinnedTagsFor(
  pinned: string[],
  platforms: readonly PlatformId[],
  textOf: (platform: PlatformId) => string,
): string[] {
  const tags = tagsBeside(platforms.map(textOf).join(' '), pinned.map(withSign))
  const haveRoom = (count: number) =>
    platforms.every((platform) => {
      const text = platformPostText({ caption: textOf(platform), hashtags: tags.slice(0, count).join(' ') })
      return (
        countHashtags(text) <= (getPlatformRules(platform).maxHashtags || Infinity) &&
        fitsPlatform(text, platform)
      )
    })
  return tags.filter((_, place) => haveRoom(place + 1))
}

function tagsBeside(text: string, tags: string[]): string[] {
  const taken = listHashtags(text)
  return listHashtags([...taken, ...tags].join(' ')).slice(taken.length)
}

/** Pinned tags come first, and the person's go exactly where they were chosen. The writer's fill the rest. */
export function placeHashtags(
  platforms: readonly PlatformId[],
  chosen: ByPlatform,
  pinned: string[],
  suggested: string[],
): PlacedHashtags {
  const choices = platforms.map((platform) => normalizeHashtagText(chosen[platform] ?? ''))
  const [first] = choices
  if (first && choices.every((choice) => choice === first))
    return { line: [...pinned, first].join(' '), own: {} }

  const fresh = tagsBeside(choices.join(' '), [...pinned, ...suggested])
  const room = Math.min(...platforms.map((platform) => roomOn(platform, chosen[platform])))
  return { line: fresh.slice(0, Math.max(pinned.length, room)).join(' '), own: chosen }
}

/** A row of tags at the end of a line. */
const TAG_ROW = /(?<!#[\p{L}\p{N}_]+[\s,]*)(?:#[\p{L}\p{N}_]+[\s,]*){2,}$/gmu

/** A row is for customers as it stands, but in a sentence a tag may name whom it hides: "#elifhanım için, adını yazma". */
export function tagsNotedIn(notes: string): string[] {
  const rows = notes.match(TAG_ROW) ?? []
  return listHashtags([withoutSecrets(notes.replace(TAG_ROW, '')), ...rows].join('\n'))
}
