import { defineTexts } from '#core/config/locale.ts'
import type { PlatformId } from '#core/config/platforms.ts'
import { State } from '#core/ui/status/State.tsx'
import { useTexts } from '#locale/use-locale.ts'
import { PlatformLogo } from '#platforms/logos/PlatformLogo.tsx'
import { usePostDetail } from '#posts/detail/post-detail.ts'
import { isVideoPlatform } from '#posts/publish/video-upload.ts'
import { ACCOUNTS_TITLE, TARGET_PLATFORMS, targetLabel, toggleTarget } from './targets.ts'

const TEXTS = defineTexts({
  tr: {
    live: 'Yayında',
    linked: 'Bağlı',
    expired: 'Yeniden bağla',
    unlinked: 'Bağlı değil',
    needsVideo: 'Video gerekli',
  },
  en: {
    live: 'Live',
    linked: 'Connected',
    expired: 'Reconnect',
    unlinked: 'Not connected',
    needsVideo: 'Video needed',
  },
})

export function TargetPlatformGrid() {
  const { post } = usePostDetail()
  // A stored target beyond the usual six must be there to be taken out.
  const platforms = new Set([...TARGET_PLATFORMS, ...post.targets])
  return (
    <div role="group" aria-label={useTexts(ACCOUNTS_TITLE)} className="post-targets">
      {[...platforms].map((platform) => (
        <Target key={platform} platform={platform} />
      ))}
    </div>
  )
}

function Target({ platform }: { platform: PlatformId }) {
  const { post, published, live, accounts, targets, setTargets } = usePostDetail()
  const texts = useTexts(TEXTS)
  const selected = targets.includes(platform)
  const isLive = live.includes(platform)
  const isUnlinked = accounts.known && !accounts.linked.includes(platform)
  const needsVideo = !published && isVideoPlatform(platform) && post.mediaKind !== 'video'

  function standing() {
    if (isLive) return <State tone="done">{texts.live}</State>
    if (!accounts.known) return null
    if (isUnlinked) return <State tone="idle">{texts.unlinked}</State>
    if (accounts.expired.includes(platform)) return <State tone="failed">{texts.expired}</State>
    // On a published post a green dot would be read as "has it".
    return <State tone={live.length > 0 ? 'idle' : 'done'}>{texts.linked}</State>
  }

  return (
    <button
      type="button"
      role="checkbox"
      aria-checked={selected}
      disabled={!selected && (published || needsVideo)}
      className="ui-choice post-target min-h-14"
      onClick={() => setTargets(toggleTarget(targets, platform))}
    >
      <PlatformLogo id={platform} grayscale={isUnlinked && !isLive} className="size-7 shrink-0" />
      <span className="grid min-w-0">
        {targetLabel(platform)} {standing()}{' '}
        {needsVideo && <span className="text-smallest text-bad">{texts.needsVideo}</span>}
      </span>
    </button>
  )
}
