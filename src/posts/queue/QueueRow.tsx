/*
 * Shows one queue as a row of the list: a button that opens it for editing, with a one-line
 * summary, and a second that stops or starts it. The row keeps no state and hands both presses to
 * its parent. Without the right to change, the first button is disabled and the second is left
 * out.
 */
import { Button } from '#core/ui/Button.tsx'
import { cx } from '#core/ui/cx.ts'
import { formatDate, formatHour } from '#locale/dates.ts'
import { queueTitle, type RepostQueue } from './repost-queue.ts'

interface QueueRowProps {
  queue: RepostQueue
  /** Whether nothing of it can go out for now. */
  isIdle: boolean
  isEdited: boolean
  mayChange: boolean
  isSaving: boolean
  onEdit: () => void
  onFlip: () => void
}

/**
 * Every 2 days at hour 10 reads “2 günde bir · 10:00”.
 */
export const timesOf = ({ everyDays, hour }: RepostQueue) => `${everyDays} günde bir · ${formatHour(hour)}`

/**
 * The strongest reason wins: a stopped queue says so whatever else holds, then comes one without a
 * next time, then one whose posts are all passed over. Only after these is the date of the next
 * turn shown.
 */
function summaryOf(queue: RepostQueue, isIdle: boolean): string {
  const turn = isIdle ? 'paylaşımları atlanıyor' : `sıradaki ${formatDate(queue.nextAt)}`
  const next = queue.nextAt ? turn : 'hesabını bekliyor'
  const state = queue.active ? next : 'durdu'
  return `${queue.postIds.length} paylaşım · ${timesOf(queue)} · ${state}`
}

export function QueueRow({ queue, isIdle, isEdited, mayChange, isSaving, onEdit, onFlip }: QueueRowProps) {
  const name = queueTitle(queue)
  return (
    <li className={cx('flex items-center gap-3', isEdited && '-mx-3 bg-tint px-3')}>
      <button
        type="button"
        aria-pressed={isEdited}
        disabled={!mayChange}
        className="min-w-0 flex-1 py-2.5 text-start"
        onClick={onEdit}
      >
        <strong className="block">{name}</strong>{' '}
        <span className="block text-smallest text-soft">{summaryOf(queue, isIdle)}</span>
      </button>
      {mayChange && (
        <Button variant="secondary" size="sm" className="shrink-0" disabled={isSaving} onClick={onFlip}>
          {queue.active ? 'Durdur' : 'Başlat'}
          <span className="sr-only"> {name}</span>
        </Button>
      )}
    </li>
  )
}
