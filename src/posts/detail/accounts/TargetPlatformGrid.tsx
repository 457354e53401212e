/*
 * Draws the list in which a person ticks the accounts a post goes to, with a standing beside each.
 * The rows join what can be offered, what the post has stored and what is ticked now, and a tick
 * goes through toggleTarget into the targets that usePostDetail shares. Below come the main
 * platforms that don't take such a post, the shortened texts and, for a video, the limits where it
 * is not live yet.
 */
import { ChannelList } from '#connections/picker/ChannelList.tsx'
import { defineTexts } from '#core/config/locale.ts'
import type { PlatformId } from '#core/config/platforms.ts'
import { State } from '#core/ui/status/State.tsx'
import { useTexts } from '#locale/use-locale.ts'
import { PlatformLogo } from '#platforms/logos/PlatformLogo.tsx'
import { platformDisplayName } from '#platforms/names.ts'
import { VideoLimits } from '#platforms/rules/VideoLimits.tsx'
import { usePostDetail } from '#posts/detail/post-detail.ts'
import { isHiddenOn } from '#posts/post.ts'
import { isVideoPlatform } from '#posts/publish/video-platform.ts'
import { ShortenedTexts } from './ShortenedTexts.tsx'
import { ACCOUNTS_TITLE, MAIN_TARGETS, offeredTargets, toggleTarget } from './targets.ts'

const TEXTS = defineTexts({
  tr: {
    live: 'Yayında',
    hidden: 'Gizli yüklendi',
    linked: 'Bağlı',
    unlinked: 'Bağlı değil',
    needsVideo: 'Video gerekli',
  },
  en: {
    live: 'Live',
    hidden: 'Uploaded as private',
    linked: 'Connected',
    unlinked: 'Not connected',
    needsVideo: 'Video needed',
  },
})

export function TargetPlatformGrid() {
  const { post, published, live, accounts, targets, setTargets, video, isStory } = usePostDetail()
  const texts = useTexts(TEXTS)
  const needsVideo = (id: PlatformId) => isVideoPlatform(id) && post.mediaKind !== 'video'
  // A stored target must be there to be taken out, whatever it is. A published post gets no further ones here.
  const offered = published ? [] : offeredTargets(post, accounts.linked)
  // The set drops duplicates but keeps first places, so ticking an offered row does not move it.
  const shown = [...new Set([...offered, ...post.targets, ...targets])]
  const closed = published ? [] : MAIN_TARGETS.filter((id) => !shown.includes(id))

  // The first match wins. `isBroken` is false while the accounts are unknown, so without the
  // `known` check before it they would be called connected. An expired one gets no words here, as
  // its row carries the `expired` flag.
  function standingOf(id: PlatformId) {
    const soft = (text: string) => <span className="font-normal text-soft">{text}</span>
    if (isHiddenOn(post, id)) return <State tone="warning">{texts.hidden}</State>
    if (live.includes(id)) return <State tone="done">{texts.live}</State>
    if (needsVideo(id)) return soft(texts.needsVideo)
    if (!accounts.known) return null
    if (!accounts.isBroken(id)) return <span className="sr-only">{texts.linked}</span>
    return accounts.expired.includes(id) ? null : soft(texts.unlinked)
  }

  // A platform that needs a video can't be ticked for a picture, but one already ticked stays
  // enabled so that it can be taken out.
  const channels = shown.map((id) => ({
    id,
    label: platformDisplayName(id),
    selected: targets.includes(id),
    connected: live.includes(id) || !accounts.isBroken(id),
    expired: accounts.expired.includes(id),
    disabled: needsVideo(id) && !targets.includes(id),
    standing: standingOf(id),
    onToggle: () => setTargets(toggleTarget(targets, id)),
  }))

  // A hook is called inside this JSX, so no early return may be put above it.
  return (
    <div role="group" aria-label={useTexts(ACCOUNTS_TITLE)} className="grid grid-cols-1 gap-1">
      <ChannelList checkboxes channels={channels} Logo={PlatformLogo} />
      {closed.length > 0 && (
        <p className="text-smallest text-soft">
          {texts.needsVideo}: {closed.map(platformDisplayName).join(', ')}
        </p>
      )}
      <ShortenedTexts platforms={targets} />
      {post.mediaKind === 'video' && (
        <div role="status" className="empty:hidden">
          <VideoLimits
            platforms={targets.filter((id) => !live.includes(id))}
            bytes={video.file?.size ?? post.videoSize ?? 0}
            seconds={video.durationSec}
            isStory={isStory}
          />
        </div>
      )}
    </div>
  )
}
