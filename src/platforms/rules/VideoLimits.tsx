import type { PlatformId } from '#core/config/platforms.ts'
import { State } from '#core/ui/status/State.tsx'
import { useLocale } from '#locale/use-locale.ts'
import { type VideoFacts, videoLimitNote } from './video-limits.ts'

/** Said from the pick on, long before an account refuses the video. */
export function VideoLimits({ platforms, ...video }: VideoFacts & { platforms: readonly PlatformId[] }) {
  const { locale } = useLocale()
  const note = videoLimitNote(platforms, video, locale)
  if (!note) return null
  return (
    <State tone="warning" className="text-small">
      {note}
    </State>
  )
}
