/*
 * Shows the team's notes on a post with a form for adding one, either as an open section or inside
 * a folded row. The review query feeds the list and the count on the folded row. The form keeps
 * its draft in the typed store per post, as a text with an id that stands for exactly these words.
 * Sending and reading meet in the topic `teamNotes`, which the mutation changes and the query
 * shows.
 */
import { useQuery, useQueryClient } from '@tanstack/react-query'
import { MessageSquare } from 'lucide-react'
import { type FormEvent, useEffect } from 'react'
import { readOnOpening } from '#connections/notify/read-on-opening.ts'
import { defineTexts } from '#core/config/locale.ts'
import { Loaded } from '#core/data/Loaded.tsx'
import { useChange } from '#core/data/use-change.ts'
import { FailureLine } from '#core/errors/FailureLine.tsx'
import { restOf } from '#core/typed/rest-of.ts'
import { useTyped } from '#core/typed/typed-store.ts'
import { cx } from '#core/ui/cx.ts'
import { Textarea } from '#core/ui/form/Textarea.tsx'
import { useFittingHeight } from '#core/ui/form/use-fitting-height.ts'
import { ownDirection } from '#core/ui/own-direction.tsx'
import { Disclosure } from '#core/ui/page/Disclosure.tsx'
import { Skeleton } from '#core/ui/status/Skeleton.tsx'
import { WorkingButton } from '#core/ui/WorkingButton.tsx'
import { formatDayTime } from '#locale/dates.ts'
import { useLocale, useTexts } from '#locale/use-locale.ts'
import { MAX_TEAM_NOTE_LENGTH, type TeamNote } from './approval.ts'
import { postReviewQuery, teamNoteMutation } from './queries.ts'

const TEXTS = defineTexts({
  tr: {
    title: 'Ekip notları',
    none: 'Henüz not yok.',
    failed: 'Notlar yüklenemedi.',
    somebody: 'Ekip üyesi',
    note: 'Not',
    placeholder: 'Ekibe not yaz',
    send: 'Gönder',
    notSent: 'Not gönderilemedi.',
  },
  en: {
    title: 'Team notes',
    none: 'No notes yet.',
    failed: 'The notes could not be loaded.',
    somebody: 'Team member',
    note: 'Note',
    placeholder: 'Write a note for the team',
    send: 'Send',
    notSent: 'The note could not be sent.',
  },
})

/** The team's notes on a post: a section of its own, or a `folded` row. */
export function PostReviewPanel({ postId, folded }: { postId: string; folded?: boolean }) {
  const texts = useTexts(TEXTS)
  const client = useQueryClient()
  const review = useQuery(postReviewQuery(postId))

  // Left out for a folded row, as drawing the row does not yet mean that its notes were opened. A
  // failure is dropped, so that it does not disturb the reading of the notes.
  useEffect(() => {
    if (!folded) readOnOpening(client, `/posts/${postId}`).catch(() => {})
  }, [client, postId, folded])

  // The same content goes into either frame. The line for an empty list is left out when folded,
  // as the row itself already says so.
  const notes = (
    <Loaded query={review} failed={texts.failed} waiting={<Skeleton className="h-20" />}>
      {({ comments }) => (
        <div data-testid="post-review" className="grid grid-cols-1 gap-2">
          {comments.length > 0 && <NoteList notes={comments} />}
          {comments.length === 0 && !folded && <p className="text-small text-soft">{texts.none}</p>}
          <NoteForm postId={postId} />
        </div>
      )}
    </Loaded>
  )

  // Three notes put 3 on the row, while 0 falls through `||` to the words for none. Until the data
  // is there, the row has no note.
  return folded ? (
    <Disclosure
      icon={<MessageSquare />}
      title={texts.title}
      note={review.data && (review.data.comments.length || texts.none)}
    >
      {notes}
    </Disclosure>
  ) : (
    <section className="grid grid-cols-1 gap-2">
      <h2 className="text-name">{texts.title}</h2>
      {notes}
    </section>
  )
}

/**
 * Unlike the exported `NoteList` of the neighbouring file, this one has no brief form and passes
 * the author through `ownDirection`.
 */
function NoteList({ notes }: { notes: TeamNote[] }) {
  const { locale } = useLocale()
  return (
    <ul className="grid grid-cols-1 gap-1">
      {notes.map(({ id, author, at, body, mine }) => (
        <li
          key={id}
          data-testid="post-comment"
          className={cx('rounded px-3 py-2 wrap-anywhere', mine && 'bg-tint')}
        >
          <p className="text-smallest text-soft">
            {ownDirection(author || TEXTS[locale].somebody)} · {formatDayTime(at, locale)}
          </p>
          <p translate="no" className="text-small whitespace-pre-line">
            {body}
          </p>
        </li>
      ))}
    </ul>
  )
}

function NoteForm({ postId }: { postId: string }) {
  const texts = useTexts(TEXTS)
  // Words that are sent again are the same note, also an hour after the answer was lost.
  const [note, setNote] = useTyped(`team-note-${postId}`, { id: '', body: '' })
  const { send, isPending, error } = useChange(teamNoteMutation(postId), {
    inForm: texts.notSent,
    // Without `ok` the draft keeps its text and its id, so that another press sends the same note
    // again.
    onDone({ ok }, sent) {
      if (!ok) return
      // Works on the draft as it is when the answer arrives, not as it was sent. Typing gives a
      // new id, so an equal id means that nothing was typed since, and it is cleared. After "a"
      // was sent and more was typed under "b", the id stays "b" and `restOf` decides which words
      // remain.
      setNote(({ id, body }) => ({ id: id === sent.id ? '' : id, body: restOf(body, sent.body) }))
    },
  })

  function submit(event: FormEvent) {
    // Without this the browser would submit the form itself and load the page anew.
    event.preventDefault()
    void send(note)
  }

  // Typing draws a fresh id along with the text, so one id never covers two wordings. The button
  // is off for blank text because `addTeamNote` trims the body and refuses an empty one.
  return (
    <form className="grid grid-cols-1 gap-2" onSubmit={submit}>
      <div className="flex flex-wrap items-end gap-2">
        <Textarea
          ref={useFittingHeight(note.body)}
          rows={1}
          aria-label={texts.note}
          data-testid="comment-body"
          className="field-sizing-content min-h-11 flex-[1_1_10rem]"
          placeholder={texts.placeholder}
          maxLength={MAX_TEAM_NOTE_LENGTH}
          value={note.body}
          onValue={(body) => setNote({ id: crypto.randomUUID(), body })}
        />
        <WorkingButton
          type="submit"
          variant="outline"
          data-testid="comment-send"
          working={isPending}
          disabled={!note.body.trim()}
        >
          {texts.send}
        </WorkingButton>
      </div>
      <FailureLine error={error} />
    </form>
  )
}
