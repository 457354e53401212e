/*
 * Shares an already published post on further platforms. Pressed chips become `chosen`, `share`
 * prepares the post and sends it, and `onDone` reports one line for each platform and clears the
 * choice. The notes under the chips and the video box follow the same choice, and nothing is
 * rendered when no platform is left to offer.
 */
import { defineTexts } from '#core/config/locale.ts'
import type { PlatformId } from '#core/config/platforms.ts'
import { useTyped } from '#core/typed/typed-store.ts'
import { Chip } from '#core/ui/form/Chip.tsx'
import { toast } from '#core/ui/overlay/toast.ts'
import { WorkingButton } from '#core/ui/WorkingButton.tsx'
import { translateServerMessage } from '#locale/server-messages.ts'
import { useLocale, useTexts } from '#locale/use-locale.ts'
import { PlatformLogo } from '#platforms/logos/PlatformLogo.tsx'
import { platformDisplayName } from '#platforms/names.ts'
import { VideoBox } from '#posts/detail/media/VideoBox.tsx'
import { usePostDetail } from '#posts/detail/post-detail.ts'
import { HeldPost } from '#posts/detail/schedule/HeldPost.tsx'
import { OtherPictures } from '#posts/OtherPictures.tsx'
import { isFailedResult } from '#posts/post.ts'
import { hiddenNote } from '#posts/publish/hidden-video.ts'
import { findResults } from '#posts/publish/lost-results.ts'
import { repostMutation } from '#posts/publish/queries.ts'
import { approvalRow } from '#posts/publish/run-rows.ts'
import { cameToWait } from '#posts/review/approval.ts'
import { usePostChange } from '#posts/use-post-change.ts'
import { MAYBE_PUBLISHED } from '#posts/watch-post.ts'
import { ShortenedTexts } from './ShortenedTexts.tsx'
import { repostCandidates } from './targets.ts'

const TEXTS = defineTexts({
  tr: {
    title: 'Diğer platformlarda da paylaş',
    share: 'Şimdi paylaş',
    shared: 'paylaşıldı',
    failed: 'Paylaşılamadı.',
  },
  en: {
    title: 'Share on other platforms too',
    share: 'Share now',
    shared: 'shared',
    failed: 'Could not share.',
  },
})

/** Offers a published post to the platforms that have no copy of it and whose connection works. */
export function RepostPanel() {
  const { post, accounts, prepare, isTextOpen, busy } = usePostDetail()
  const texts = useTexts(TEXTS)
  const { locale } = useLocale()
  // The key contains the post's id, so what is pressed for one post does not show up on another.
  const [pressed, setPressed] = useTyped<PlatformId[]>(`repost-${post.id}`, [])
  const candidates = repostCandidates(post, accounts.linked).filter((id) => !accounts.isBroken(id))
  // A pressed platform can stop being a candidate, for example when its connection breaks.
  // Filtering here keeps it out of the request, the notes and the button's state, so everything
  // below has to use `chosen` and not `pressed`.
  const chosen = pressed.filter((id) => candidates.includes(id))

  const { send, isPending } = usePostChange(post.id, repostMutation(post.id), {
    onDone({ results }) {
      const lines = results.map(({ platform, ok, message }) => {
        // A success gets this panel's own short word; only for a failure is the server's message
        // translated and shown.
        const outcome = ok ? texts.shared : translateServerMessage(message, locale === 'en')
        return `${platformDisplayName(platform)}: ${outcome}`
      })
      // One failed result turns the whole message into an error, even if others succeeded: their
      // lines are still in it. An empty list of results shows no message.
      const tell = results.some(isFailedResult) ? toast.error : toast.success
      if (lines.length > 0) tell(lines.join('\n'))
      setPressed([])
    },
    fallback: texts.failed,
    maybe: useTexts(MAYBE_PUBLISHED),
    // Derives the outcome from the state of the post instead of from a reply. If the post has come
    // to wait for approval, each requested platform gets an approval row. Otherwise `findResults`
    // compares the post with how it was `before`; when that yields nothing, the falsy value is
    // passed on unwrapped, so that it is not taken for a set of results.
    answerIn(now, { platforms }, before, isLast) {
      if (cameToWait(now, before)) return { results: platforms.map((id) => approvalRow(id, locale)) }
      const results = now && findResults(now, platforms, { before, isLast, locale, detailed: false })
      return results && { results }
    },
  })

  async function share() {
    // Has to finish before the request goes out. A falsy result stops the sharing here, and
    // otherwise its `shown` is sent along.
    const ready = await prepare({ sends: chosen })
    if (ready) await send({ postId: post.id, platforms: chosen, shown: ready.shown })
  }

  function toggle(id: PlatformId) {
    // Starts from `chosen`, so outdated entries fall away with the next press. With A and B
    // pressed and only B still a candidate, pressing C stores B and C.
    setPressed(chosen.includes(id) ? chosen.filter((other) => other !== id) : [...chosen, id])
  }

  if (candidates.length === 0) return null
  return (
    <section className="grid gap-3">
      <h2 className="text-name">{texts.title}</h2>
      <div className="tools">
        {candidates.map((id) => (
          <Chip key={id} size="default" chosen={chosen.includes(id)} onClick={() => toggle(id)}>
            <PlatformLogo id={id} className="size-5" />
            {platformDisplayName(id)}
          </Chip>
        ))}
        <WorkingButton
          variant="outline"
          working={isPending}
          disabled={busy || chosen.length === 0}
          onClick={share}
        >
          {texts.share}
        </WorkingButton>
      </div>
      {chosen.length > 0 && <HeldPost />}
      <ShortenedTexts platforms={chosen} />
      <p className="text-small text-soft empty:hidden">{hiddenNote(post, chosen, locale)}</p>
      <OtherPictures post={post} platforms={chosen} />
      {post.mediaKind === 'video' && !isTextOpen && chosen.length > 0 && <VideoBox />}
    </section>
  )
}
