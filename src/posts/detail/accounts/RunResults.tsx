/*
 * Shows how the last run went, one row for each platform, with a button to retry what can still be
 * sent. RunResults takes the rows from `run` and moves the focus to them when they first appear,
 * while ResultRow works out the tone, the wording and the links of a single row. Without rows,
 * VideoNotes stands here instead. When every row is fine and the run is over, an invitation may
 * follow, though not during the tour.
 */
import { Link } from '@tanstack/react-router'
import { useEffect, useRef } from 'react'
import { connectFrom } from '#connections/connect-from.ts'
import { defineTexts } from '#core/config/locale.ts'
import { safeHref } from '#core/config/safe-href.ts'
import { Button } from '#core/ui/Button.tsx'
import { cx } from '#core/ui/cx.ts'
import { lazyPart } from '#core/ui/lazy-part.tsx'
import { State } from '#core/ui/status/State.tsx'
import { translateServerMessage } from '#locale/server-messages.ts'
import { useTourStep } from '#locale/tour/tour-store.ts'
import { useLocale, useTexts } from '#locale/use-locale.ts'
import { VideoNotes } from '#posts/detail/head/VideoNotes.tsx'
import { usePostDetail } from '#posts/detail/post-detail.ts'
import { asSentences, withCommentsState } from '#posts/publish/instagram-outcome.ts'
import { canRun } from '#posts/publish/publish-plan.ts'
import { newsOf, type RunRow } from '#posts/publish/run-rows.ts'
import { targetLabel } from './targets.ts'

const InviteNudge = lazyPart(async () => (await import('#accounts/invites/InviteNudge.tsx')).InviteNudge)

const TEXTS = defineTexts({
  tr: {
    results: 'Yayın sonuçları',
    open: 'Gönderiyi aç',
    reconnect: 'Yeniden bağla',
    connect: 'Hesap bağla',
  },
  en: {
    results: 'Publishing results',
    open: 'Open post',
    reconnect: 'Reconnect',
    connect: 'Connect account',
  },
})

export function RunResults() {
  const { run, stage } = usePostDetail()
  const texts = useTexts(TEXTS)
  const list = useRef<HTMLUListElement>(null)
  const isTouring = useTourStep() !== null
  const { rows, retryPlan } = run
  // A boolean, so the effect below runs when rows first appear and not each time one is added or
  // changes. Depending on `rows` would pull the reader back to the top during a run.
  const hasRows = rows.length > 0

  // The button that started the run may be screens away, and goes when nothing is left to send. The photo, the
  // state and the links stand right above the rows.
  useEffect(() => {
    if (!hasRows) return
    // The list can take focus from code because of its `tabIndex` of -1, without becoming a stop
    // for the Tab key. `preventScroll` leaves the position to the next line, which goes to the top
    // of the page.
    list.current?.focus({ preventScroll: true })
    window.scrollTo({ top: 0 })
  }, [hasRows])

  if (!hasRows) return <VideoNotes />
  return (
    <div className="grid gap-2 has-[li:not(.sr-only)]:-mt-2 has-[li:not(.sr-only)]:border-b has-[li:not(.sr-only)]:pb-2">
      <ul
        ref={list}
        tabIndex={-1}
        aria-label={texts.results}
        aria-live="polite"
        className="divide-y outline-none"
      >
        {rows.map((row) => (
          <ResultRow key={row.platform} row={row} />
        ))}
      </ul>
      {stage !== 'planned' && retryPlan && canRun(retryPlan) && (
        <Button variant="outline" className="justify-self-start" onClick={run.retry}>
          {retryPlan.label}
        </Button>
      )}
      {!run.busy && !isTouring && rows.every((row) => row.ok) && <InviteNudge className="mb-2" />}
    </div>
  )
}

function ResultRow({ row }: { row: RunRow }) {
  const texts = useTexts(TEXTS)
  // The order matters: a row that is pending, unanswered or awaiting approval stays 'idle' even if
  // it is also `ok`. A copy that was live already counts as 'done' without `ok`, and only what
  // remains is 'failed', the one tone that can bring a link to reconnect.
  const tone =
    row.pending || row.unanswered || row.awaitsApproval ? 'idle' : row.ok || row.wasLive ? 'done' : 'failed'
  const href = safeHref(row.url)
  const { locale } = useLocale()
  const { post, accounts, live, prepare, areCommentsOn } = usePostDetail()
  // Only Instagram's message is combined with the state of the comments and put into sentences;
  // the others are used as they come.
  const said =
    row.platform === 'instagram'
      ? asSentences(withCommentsState(row.message, areCommentsOn, locale))
      : row.message
  // The post's state and its links tell of a success. Only who listens hears it here too.
  const isSeen = row.ok && !row.pending && live.includes(row.platform)
  // For a success that the page already shows, `newsOf` keeps only what is new. If that is empty,
  // the row becomes `sr-only` and its text falls back to `said`, so it is still read out but takes
  // no room. Any other row is visible as long as it has a message.
  const news = isSeen ? newsOf({ ...row, message: said }) : said
  return (
    <li
      // A change is read with its account.
      aria-atomic
      className={news ? 'flex flex-wrap items-baseline justify-end gap-x-4 py-2.5 text-small' : 'sr-only'}
    >
      <State tone={tone} className="flex-[1_1_11rem] gap-2 text-small">
        <span className={cx('min-w-0 font-normal wrap-anywhere', tone === 'done' && 'text-ink')}>
          <b>{targetLabel(row.platform)}:</b> {translateServerMessage(news || said, locale === 'en')}
        </span>
      </State>{' '}
      {href && !isSeen && (
        <a href={href} target="_blank" rel="noreferrer" className="ui-link shrink-0">
          {texts.open}
        </a>
      )}
      {tone === 'failed' && accounts.mayConnect && accounts.isBroken(row.platform) && (
        <Link {...connectFrom(post.id)} onClick={() => prepare()} className="ui-link shrink-0">
          {accounts.expired.includes(row.platform) ? texts.reconnect : texts.connect}
        </Link>
      )}
    </li>
  )
}
