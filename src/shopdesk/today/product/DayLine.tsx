/*
 * Lays out the day's posts in two runs with a marker for the present between them, or offers the
 * composer when the day is empty. DayLine sorts each post into past or coming by its state and by
 * the time the caller passes in; DayRow then draws a post the same way in either run. Both rely on
 * stateOf, so a row's label and its place on the line follow one reading of the approval.
 */
import { Link } from '@tanstack/react-router'
import { defineTexts } from '#core/config/locale.ts'
import { isPlatformId } from '#core/config/platforms.ts'
import { BreakableName } from '#core/ui/BreakableName.tsx'
import { Photo } from '#core/ui/Photo.tsx'
import { State } from '#core/ui/status/State.tsx'
import { formatTime } from '#locale/dates.ts'
import { useLocale, useTexts } from '#locale/use-locale.ts'
import { platformDisplayName } from '#platforms/names.ts'
import { PlanState } from '#posts/PlanState.tsx'
import { UPLOADED_PRIVATELY } from '#posts/post-status.ts'
import { BoardPanel } from '#shopdesk/today/BoardPanel.tsx'
import type { DayPost } from '#shopdesk/today/today-board.ts'
import { WordLink } from '#shopdesk/today/WordLink.tsx'

const TEXTS = defineTexts({
  tr: {
    heading: 'Bugün yayınlanacaklar',
    calendar: 'Takvim',
    empty: 'Bugün için planlı gönderi yok.',
    prepare: 'Bir gönderi hazırla',
    now: 'şimdi',
    untitled: 'Gönderi',
    noPlatform: 'Platform seçilmedi',
    states: { turn: 'Onayını bekliyor', done: 'Paylaşıldı', due: 'Hazır' },
  },
  en: {
    heading: 'Going out today',
    calendar: 'Calendar',
    empty: 'No posts scheduled for today.',
    prepare: 'Prepare a post',
    now: 'now',
    untitled: 'Post',
    noPlatform: 'No platform chosen',
    states: { turn: 'Awaiting your approval', done: 'Published', due: 'Ready' },
  },
})

/**
 * Folds the approval into three states: 'pending' is the viewer's turn, 'published' is done, and
 * anything else, 'approved' for instance, counts as due. The names are also keys of the states
 * texts, and 'turn' and 'done' serve as tones, so a new one needs its words and a tone.
 */
function stateOf({ approval }: DayPost) {
  if (approval === 'pending') return 'turn'
  return approval === 'published' ? 'done' : 'due'
}

/** The day's posts along a line that is ink as far as the day has gone. */
export function DayLine({ posts, now }: { posts: DayPost[]; now: number }) {
  const texts = useTexts(TEXTS)
  // What went out is past, also by a device's clock that is slow.
  const past = posts.filter((post) => stateOf(post) === 'done' || Date.parse(post.at) <= now)
  // The rest, by identity, so a post stands in exactly one run and both keep the given order. At
  // 14:00 a pending post of 13:00 is past, and so is a published one of 15:00. An empty or
  // unreadable time parses to NaN, fails the comparison and lands here unless the post is
  // published.
  const coming = posts.filter((post) => !past.includes(post))

  return (
    <BoardPanel title={texts.heading} action={<WordLink to="/calendar">{texts.calendar}</WordLink>}>
      {posts.length === 0 ? (
        <p className="flex flex-wrap items-baseline gap-x-3">
          <span className="text-soft">{texts.empty}</span> <WordLink to="/create">{texts.prepare}</WordLink>
        </p>
      ) : (
        <ol className="day-line">
          {past.map((post) => (
            <li key={post.id} data-past>
              <DayRow post={post} />
            </li>
          ))}
          <li aria-hidden className="day-now">
            <span>{texts.now}</span>
          </li>
          {coming.map((post) => (
            <li key={post.id}>
              <DayRow post={post} />
            </li>
          ))}
        </ol>
      )}
    </BoardPanel>
  )
}

function DayRow({ post }: { post: DayPost }) {
  const texts = useTexts(TEXTS)
  const { locale } = useLocale()
  const state = stateOf(post)
  // Platforms arrive as one string, parted by commas or spaces: 'instagram, facebook' gives two
  // names. The filter drops the empty piece that splitting an empty string leaves, so such a post
  // reads as having no platform.
  const platforms = post.platforms.split(/[\s,]+/).filter(Boolean)
  // When the post does not say which platforms are awaited, all the known ones among its own are
  // taken. An empty awaited list is an answer and is kept. Names that are not known ids still show
  // in the text below.
  const { awaited = platforms.filter(isPlatformId) } = post
  // PlanState speaks just for due posts. For the other two states the private upload wins over the
  // usual label, since the post's place alone would not tell that it is hidden.
  return (
    <Link to="/posts/$id" params={{ id: post.id }} className="day-row">
      <b className="tabular-nums">{post.at && formatTime(post.at)}</b>
      <Photo
        src={post.thumbnail}
        alt=""
        isVideo={post.mediaKind === 'video'}
        className="my-2 rounded-thumb"
      />
      <span className="-ml-1.5 grid content-center gap-0.5 self-stretch border-b py-2">
        <span translate="no" className="text-name">
          <BreakableName>{post.title || texts.untitled}</BreakableName>
        </span>
        <span className="flex flex-wrap items-center gap-x-2">
          {state === 'due' ? (
            <PlanState platforms={awaited} at={post.at} held={post}>
              {texts.states.due}
            </PlanState>
          ) : post.isHidden ? (
            <State tone="warning">{UPLOADED_PRIVATELY[locale]}</State>
          ) : (
            <State tone={state}>{texts.states[state]}</State>
          )}{' '}
          <span className="text-smallest text-soft">
            {platforms.map(platformDisplayName).join(', ') || texts.noPlatform}
          </span>
        </span>
      </span>
    </Link>
  )
}
