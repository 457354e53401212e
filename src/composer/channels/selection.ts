import type { Draft } from '#composer/draft/draft.ts'
import type { PlatformStatuses } from '#connections/platform-statuses.ts'
import type { MediaKind, PlatformId } from '#core/config/platforms.ts'
import type { PlatformConnection } from '#core/session/account.ts'
import { PLATFORM_SPECS } from '#media/platform-specs.ts'
import { VIDEO_ONLY_PLATFORMS } from '#platforms/rules/video-only.ts'

type Selection = Pick<Draft, 'platforms' | 'includeFacebook' | 'defaultPlatformPicked'>

export function connectedPlatformsOf(connections: readonly PlatformConnection[]): PlatformId[] {
  return connections.filter(({ oauth }) => oauth).map(({ platform }) => platform)
}

const takes = (mediaKind: MediaKind) => (id: PlatformId) =>
  mediaKind === 'video' || !VIDEO_ONLY_PLATFORMS.has(id)

/** The channels that a post of this kind can go to, in the picker's order, without Facebook. */
export function offeredPlatforms(mediaKind: MediaKind, statuses?: Partial<PlatformStatuses>): PlatformId[] {
  return PLATFORM_SPECS.map(({ id }) => id).filter((id) => statuses?.[id] !== 'gizli' && takes(mediaKind)(id))
}

interface Circumstances {
  mediaKind: MediaKind
  connected: readonly PlatformId[]
  statuses: Partial<PlatformStatuses>
  /** The platform that the person has just been away to connect. */
  returned?: PlatformId | null
}

/** Drops what can no longer be posted to, adds what was just connected, and once picks a first channel. */
export function keepUpSelection(
  selection: Selection,
  { mediaKind, connected, statuses, returned }: Circumstances,
): Selection {
  const selectable = offeredPlatforms(mediaKind, statuses).filter((id) => connected.includes(id))
  // What is only "coming soon" may be chosen by hand, but is never chosen for the person.
  const open = selectable.filter((id) => (statuses[id] ?? 'aktif') === 'aktif')

  const kept = selection.platforms.filter((id) => selectable.includes(id))
  const platforms =
    returned && open.includes(returned) && !kept.includes(returned) ? [...kept, returned] : kept
  // A list that the person has emptied stays empty.
  const lostAll = platforms.length === 0 && selection.platforms.length > 0
  const picksDefault = lostAll && !selection.defaultPlatformPicked
  const facebookSelectable = connected.includes('facebook') && statuses.facebook !== 'gizli'
  return {
    platforms: picksDefault ? open.slice(0, 1) : platforms,
    includeFacebook: facebookSelectable && (selection.includeFacebook || returned === 'facebook'),
    defaultPlatformPicked: selection.defaultPlatformPicked || picksDefault,
  }
}

interface Targets {
  /** Never empty: a draft without a channel is written for Instagram. */
  targets: [PlatformId, ...PlatformId[]]
  /** What is really selected, Facebook included. Their rules are checked, and each gets its text. */
  ruleTargets: PlatformId[]
}

export function draftTargets({ platforms, includeFacebook, mediaKind }: Draft): Targets {
  const selected = platforms.filter(takes(mediaKind))
  const [first = 'instagram', ...others] = selected
  return { targets: [first, ...others], ruleTargets: includeFacebook ? [...selected, 'facebook'] : selected }
}
