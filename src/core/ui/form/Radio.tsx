import type { ComponentProps } from 'react'

/** A radio button with its words (the children), drawn as the check box's round sibling. */
export function Radio({ children, ...rest }: Omit<ComponentProps<'input'>, 'type' | 'className'>) {
  return (
    <label className="flex cursor-pointer gap-3 py-2.5 has-disabled:cursor-not-allowed has-disabled:opacity-60">
      <input {...rest} type="radio" className="ui-checkbox" />
      <span className="min-w-0 self-center">{children}</span>
    </label>
  )
}
