import type { Draft } from '#composer/draft/draft.ts'
import type { PlatformStatuses } from '#connections/platform-statuses.ts'
import type { MediaKind, PlatformId } from '#core/config/platforms.ts'
import type { PlatformConnection } from '#core/session/account.ts'
import { PLATFORM_SPECS } from '#media/platform-specs.ts'
import { takesMedia } from '#platforms/rules/takes-media.ts'

type Selection = Pick<Draft, 'platforms' | 'includeFacebook' | 'defaultPlatformPicked'>

export function connectedPlatformsOf(connections: readonly PlatformConnection[]): PlatformId[] {
  return connections.filter(({ oauth }) => oauth).map(({ platform }) => platform)
}

const MAIN_CHANNELS: readonly PlatformId[] = [...PLATFORM_SPECS.map(({ id }) => id), 'facebook']

interface Offer {
  mediaKind: MediaKind
  connected: readonly PlatformId[]
  statuses?: Partial<PlatformStatuses>
}

/** The picker's channels for a post of this kind: the main ones, and after them whatever else is connected. */
export function offeredChannels({ mediaKind, connected, statuses }: Offer): PlatformId[] {
  return [...new Set([...MAIN_CHANNELS, ...connected])].filter(
    (id) => statuses?.[id] !== 'gizli' && takesMedia(id, mediaKind),
  )
}

interface Circumstances extends Required<Offer> {
  expired: readonly PlatformId[]
  /** The platform that the person has just been away to connect. */
  returned?: PlatformId | null
}

/** Drops what can no longer be posted to, adds what was just connected, and once picks a first channel. */
export function keepUpSelection(
  selection: Selection,
  { expired, returned, ...offer }: Circumstances,
): Selection {
  const { connected, statuses } = offer
  const channels = offeredChannels(offer).filter((id) => connected.includes(id))
  const selectable: PlatformId[] = channels.filter((id) => id !== 'facebook')
  // What is "coming soon" or has expired may be chosen by hand, but is never chosen for the person.
  const open = channels.filter((id) => (statuses[id] ?? 'aktif') === 'aktif' && !expired.includes(id))

  const isSelectable = (id: PlatformId) => selectable.includes(id)
  // The same list, where nothing is dropped: a new one would have the picture drawn anew.
  const kept = selection.platforms.every(isSelectable)
    ? selection.platforms
    : selection.platforms.filter(isSelectable)
  // Connected by hand just now. The staff's word that its platform is open may come later.
  const platforms =
    returned && selectable.includes(returned) && !kept.includes(returned) ? [...kept, returned] : kept
  const includeFacebook =
    channels.includes('facebook') && (selection.includeFacebook || returned === 'facebook')
  // The staff may open the only connected one a moment later. A list that the person has emptied stays empty.
  const isEmpty = platforms.length === 0 && !includeFacebook
  const picked = isEmpty && !selection.defaultPlatformPicked ? open[0] : undefined
  return {
    platforms: picked && picked !== 'facebook' ? [picked] : platforms,
    includeFacebook: includeFacebook || picked === 'facebook',
    defaultPlatformPicked: selection.defaultPlatformPicked || picked !== undefined,
  }
}

interface Targets {
  /** Never empty: a draft without a channel is written for Instagram. */
  targets: [PlatformId, ...PlatformId[]]
  /** What is really selected, Facebook included. Their rules are checked, and each gets its text. */
  ruleTargets: PlatformId[]
}

export function draftTargets({
  platforms,
  includeFacebook,
  mediaKind,
}: Pick<Draft, 'platforms' | 'includeFacebook' | 'mediaKind'>): Targets {
  const selected = platforms.filter((id) => takesMedia(id, mediaKind))
  const [first = 'instagram', ...others] = selected
  return { targets: [first, ...others], ruleTargets: includeFacebook ? [...selected, 'facebook'] : selected }
}
