import type { PlatformId } from '#core/config/platforms.ts'
import { listHashtags, normalizeHashtagText } from '#platforms/caption/hashtags.ts'
import type { ByPlatform } from '#platforms/caption/sections.ts'
import { getPlatformRules } from '#platforms/rules/platform-rules.ts'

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

/** The person's tags go exactly where they were chosen. The writer's fill the room that all platforms have left. */
export function placeHashtags(
  platforms: readonly PlatformId[],
  chosen: ByPlatform,
  suggested: string[],
): PlacedHashtags {
  const choices = platforms.map((platform) => normalizeHashtagText(chosen[platform] ?? ''))
  const [first] = choices
  if (first && choices.every((choice) => choice === first)) return { line: first, own: {} }

  const taken = listHashtags(choices.join(' '))
  const fresh = listHashtags([...taken, ...suggested].join(' ')).slice(taken.length)
  const room = Math.max(0, Math.min(...platforms.map((platform) => roomOn(platform, chosen[platform]))))
  return { line: fresh.slice(0, room).join(' '), own: chosen }
}
