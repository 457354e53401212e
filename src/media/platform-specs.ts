import type { PlatformId } from '#core/config/platforms.ts'
import { platformName } from '#platforms/names.ts'

/** The frame that a platform's picture is drawn in. */
export interface PlatformSpec {
  id: PlatformId
  label: string
  hint: string
  width: number
  height: number
  /** For reference only: captions are checked against the platform rules. */
  captionMax: number
}

/** The composer's channels, in the order of its picker. */
export const PLATFORM_SPECS: readonly [PlatformSpec, ...PlatformSpec[]] = [
  {
    id: 'instagram',
    label: platformName('instagram'),
    hint: '4:5 dikey kare',
    width: 1080,
    height: 1350,
    captionMax: 2200,
  },
  {
    id: 'tiktok',
    label: platformName('tiktok'),
    hint: '9:16 dikey',
    width: 720,
    height: 1280,
    captionMax: 2200,
  },
  { id: 'x', label: platformName('x'), hint: '16:9 yatay', width: 1200, height: 675, captionMax: 260 },
  {
    id: 'youtube',
    label: platformName('youtube'),
    hint: '16:9 kapak',
    width: 1280,
    height: 720,
    captionMax: 5000,
  },
  {
    id: 'linkedin',
    label: platformName('linkedin'),
    hint: '1:1 kare',
    width: 1080,
    height: 1080,
    captionMax: 3000,
  },
]

/** A platform without a frame of its own gets Instagram's. */
export function getPlatformSpec(id: string): PlatformSpec {
  return PLATFORM_SPECS.find((spec) => spec.id === id) ?? PLATFORM_SPECS[0]
}

/** Whether the page runs inside another one. Agreed with others; nothing here asks. */
export function isInFrame(): boolean {
  if (typeof window === 'undefined') return false
  try {
    return window.self !== window.top
  } catch {
    // A parent of another origin may refuse even the comparison.
    return true
  }
}
