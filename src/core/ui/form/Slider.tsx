import { useId, type ComponentProps, type CSSProperties, type ReactNode } from 'react'
import { cx } from '#core/ui/cx.ts'

interface SliderProps extends Omit<ComponentProps<'input'>, 'type' | 'value' | 'min' | 'max' | 'onChange'> {
  label: ReactNode
  value: number
  min: number
  max: number
  /** Where the ink on the track begins: the middle, for a value that goes both ways. */
  origin?: number
  /** The value in words, such as "%120"; it is shown and read aloud. */
  valueText?: string
  onChange: (value: number) => void
}

export function Slider({ label, origin, valueText, onChange, className, ...range }: SliderProps) {
  const id = useId()
  const { value, min, max } = range
  const place = (at: number) => `${max > min ? (100 * (at - min)) / (max - min) : 0}%`
  const ends = [origin ?? min, value]
  const ink = { '--ink-from': place(Math.min(...ends)), '--ink-to': place(Math.max(...ends)) }

  return (
    <div className={cx('flex flex-wrap items-center gap-x-3', className)}>
      <label htmlFor={id} className="ui-label min-w-[6rem]">
        {label}
      </label>
      <input
        {...range}
        id={id}
        type="range"
        aria-valuetext={valueText}
        className="ui-slider"
        style={ink as CSSProperties}
        onChange={(event) => onChange(event.currentTarget.valueAsNumber)}
      />
      {valueText && (
        <span aria-hidden className="min-w-[2.75rem] text-end text-small text-soft tabular-nums">
          {valueText}
        </span>
      )}
    </div>
  )
}
