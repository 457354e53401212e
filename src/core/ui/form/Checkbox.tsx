/*
 * A controlled check box inside its own `label`, so a press on the sentence toggles it without an
 * id. The caller gets a plain boolean, from the change event or from the callback given to
 * `useEarlyInput`.
 */
import type { ComponentProps } from 'react'
import { cx } from '#core/ui/cx.ts'
import { useEarlyInput } from './use-early-input.ts'

interface CheckboxProps extends Omit<ComponentProps<'input'>, 'type' | 'checked' | 'onChange'> {
  checked: boolean
  onChange: (checked: boolean) => void
}

/** A check box with its sentence (the children), which can be pressed too. */
export function Checkbox({ checked, onChange, className, children, ref, ...rest }: CheckboxProps) {
  const box = useEarlyInput<HTMLInputElement>((early) => {
    // Only a difference is passed on; a box that already agrees with `checked` calls nothing.
    if (early.checked !== checked) onChange(early.checked)
  }, ref)

  return (
    <label
      className={cx(
        'flex cursor-pointer gap-3 py-2.5 has-disabled:cursor-not-allowed has-disabled:opacity-60',
        className,
      )}
    >
      <input
        {...rest}
        ref={box}
        type="checkbox"
        className="ui-checkbox"
        checked={checked}
        onChange={(event) => onChange(event.currentTarget.checked)}
      />
      <span className="min-w-0 self-center">{children}</span>
    </label>
  )
}
