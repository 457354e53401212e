/*
 * Lists team notes with their author and time, and tints the viewer's own. Line breaks in a note
 * are kept, and `translate="no"` asks browser translators to leave its words alone.
 */
import { defineTexts } from '#core/config/locale.ts'
import { cx } from '#core/ui/cx.ts'
import { formatDayTime } from '#locale/dates.ts'
import { useLocale } from '#locale/use-locale.ts'
import type { TeamNote } from './approval.ts'

/**
 * Stands in through `||`, as a missing author arrives as an empty string, which `??` would let
 * through.
 */
const TEXTS = defineTexts({ tr: { somebody: 'Ekip üyesi' }, en: { somebody: 'Team member' } })

/** What the team wrote on a post. Where it `isBrief`, a long note is cut. */
export function NoteList({ notes, isBrief }: { notes: TeamNote[]; isBrief?: boolean }) {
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
            {author || TEXTS[locale].somebody} · {formatDayTime(at, locale)}
          </p>
          <p translate="no" className={cx('text-small whitespace-pre-line', isBrief && 'line-clamp-3')}>
            {body}
          </p>
        </li>
      ))}
    </ul>
  )
}
