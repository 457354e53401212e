import { ChevronDown } from 'lucide-react'
import type { ComponentProps } from 'react'
import { defineTexts } from '#core/config/locale.ts'
import { cx } from '#core/ui/cx.ts'
import { useTexts } from '#locale/use-locale.ts'
import { useTake } from './use-take.ts'
import { useValueField, type ValueProps } from './use-value-field.ts'

const HINT = defineTexts({ tr: "Seçmek için Enter'a bas", en: 'Press Enter to choose' })

export interface SelectProps extends ComponentProps<'select'>, ValueProps {
  /** In place of `onValue` where a choice does something at once. Keys then only go through the list until Enter. */
  onTake?: (value: string) => void
}

/** The browser's own list, which a phone shows best. `className` sizes the whole. */
export function Select({ className, onTake, ...props }: SelectProps) {
  const hint = useTexts(HINT)
  const { isMarking, ...taking } = useTake(props.value, onTake)
  return (
    <span className={cx('relative block', className)}>
      <select
        {...useValueField<HTMLSelectElement, SelectProps>({ ...props, ...(onTake && taking) })}
        className="ui-input"
      />
      <ChevronDown className="pointer-events-none absolute top-1/2 right-3 -translate-y-1/2" />
      {onTake && (
        <span
          role="status"
          className="pointer-events-none absolute start-0 top-full z-1 mt-1 rounded-thumb bg-ink text-smallest text-floor not-empty:px-2 not-empty:py-1"
        >
          {isMarking && hint}
        </span>
      )}
    </span>
  )
}
