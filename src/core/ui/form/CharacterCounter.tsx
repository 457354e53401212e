import { cx } from '#core/ui/cx.ts'

interface CharacterCounterProps {
  count: number
  /** None where nothing is allowed or no limit is known. */
  max: number | undefined
}

/** "12 / 280", as a field's `aside`. Past the limit it turns red and says by how much. */
export function CharacterCounter({ count, max }: CharacterCounterProps) {
  const room = max === undefined ? 0 : max - count
  return (
    <span
      className={cx('text-smallest tabular-nums', room < 0 ? 'font-bold text-bad' : 'font-normal text-soft')}
    >
      {count} / {max ?? '—'}
      {room < 0 && ` (${room})`}
    </span>
  )
}
