import type { PlatformId } from '#core/config/platforms.ts'
import { platformDisplayName } from '#platforms/names.ts'
import { PlatformLogo } from './PlatformLogo.tsx'

/** Where a post goes: a row of small logos, each with its name. */
export function PlatformMarks({ platforms }: { platforms: PlatformId[] }) {
  return (
    <span className="flex flex-wrap gap-0.75 sm:gap-1">
      {platforms.map((platform) => (
        <span key={platform} title={platformDisplayName(platform)}>
          <PlatformLogo id={platform} className="size-4 sm:size-4.5" />
          <span className="sr-only">{platformDisplayName(platform)}</span>
        </span>
      ))}
    </span>
  )
}
