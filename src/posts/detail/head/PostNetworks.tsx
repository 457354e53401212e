/*
 * Lists each platform the post is on or meant for, with its logo and either a link or its
 * standing. The live platforms come first, then the intended ones, and a Set keeps a platform in
 * both groups from appearing twice. Each row reads the shared detail state itself and receives
 * only its platform.
 */
import { defineTexts } from '#core/config/locale.ts'
import type { PlatformId } from '#core/config/platforms.ts'
import { safeHref } from '#core/config/safe-href.ts'
import { State } from '#core/ui/status/State.tsx'
import { useTexts } from '#locale/use-locale.ts'
import { PlatformLogo } from '#platforms/logos/PlatformLogo.tsx'
import { platformDisplayName } from '#platforms/names.ts'
import { usePostDetail } from '#posts/detail/post-detail.ts'
import { isHiddenOn } from '#posts/post.ts'

const TEXTS = defineTexts({
  tr: {
    openOn: (name: string) => `${name} gönderisini aç`,
    live: 'Yayında',
    hidden: 'Gizli yüklendi',
    notLive: 'Yayında değil',
    linked: 'Bağlı',
    automatic: ' - Otomatik Yayın',
    waiting: 'Bağlantı Bekliyor',
    story: 'Hikâye',
    video: 'Video',
  },
  en: {
    openOn: (name) => `Open on ${name}`,
    live: 'Live',
    hidden: 'Uploaded as private',
    notLive: 'Not live',
    linked: 'Connected',
    automatic: ' - auto publish',
    waiting: 'Waiting for connection',
    story: 'Story',
    video: 'Video',
  },
})

/** Where the post is, as links, and where it is to go. */
export function PostNetworks() {
  const { post, stage, live, targets } = usePostDetail()
  // A plan goes to the targets it has stored, and leaving a platform out does not undo that it missed the post.
  const meant = stage === 'planned' || live.length > 0 ? post.targets : targets

  return (
    <ul className="mt-auto grid w-full grid-cols-1 gap-1.5 text-small leading-tight font-semibold">
      {[...new Set([...live, ...meant])].map((platform) => (
        <li key={platform} className="flex items-center gap-2">
          <PlatformLogo id={platform} className="size-[20px] shrink-0" />
          <Network platform={platform} />
        </li>
      ))}
    </ul>
  )
}

/**
 * A row with a usable address becomes a link and shows no standing. Without one it shows the name,
 * the account details and the standing.
 */
function Network({ platform }: { platform: PlatformId }) {
  const { post, stage, goesOut, live, accounts, isStory } = usePostDetail()
  const texts = useTexts(TEXTS)
  const name = platformDisplayName(platform)
  // A platform with no publish reference, or with an address that safeHref turns down, falls back
  // to the plain row.
  const href = safeHref(post.publishRefs.find((ref) => ref.platform === platform)?.url)

  const handle = accounts.handleOf(platform)
  // Story wins over video, so a video story on Instagram is called a story. A picture post
  // elsewhere gives false, which the next line filters out.
  const kind = platform === 'instagram' && isStory ? texts.story : post.mediaKind === 'video' && texts.video
  const what = [handle && `@${handle}`, kind].filter(Boolean).join(' · ')

  // The order of the checks matters: hidden comes before live, so a platform that is both is not
  // shown as simply live.
  function standing() {
    if (isHiddenOn(post, platform)) return <State tone="warning">{texts.hidden}</State>
    if (live.includes(platform)) return <State tone="done">{texts.live}</State>
    // Outside a plan, "not live" is said only in contrast to a platform that is live. With none
    // live, the row has no standing.
    if (stage !== 'planned') return live.length > 0 && <State tone="idle">{texts.notLive}</State>
    if (!accounts.known) return null
    // Asks about the account with the planned time, not just for now, so the answer concerns the
    // moment the post is due. Until the accounts are known, the line above keeps the row silent.
    if (accounts.lacks([platform], post.scheduledAt)) return <State tone="warning">{texts.waiting}</State>
    return (
      <State tone="done">
        {texts.linked}
        {goesOut && <span className="sr-only">{texts.automatic}</span>}
      </State>
    )
  }

  return href ? (
    <a href={href} target="_blank" rel="noreferrer" className="ui-link min-w-0 py-1">
      {texts.openOn(name)}
    </a>
  ) : (
    <span className="flex min-w-0 flex-1 flex-wrap items-center justify-between gap-x-2">
      <span className="min-w-0">
        {name}
        <span translate="no" className="block font-normal wrap-anywhere text-soft empty:hidden">
          {what}
        </span>
      </span>{' '}
      {standing()}
    </span>
  )
}
