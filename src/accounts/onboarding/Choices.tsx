/*
 * Draws a set of options as radio buttons with a label and an optional note in the current
 * language. The choice is held by the caller: a click only reports its key through onChange, and
 * the mark moves when the new value comes back.
 */
import { type ReactNode, useId } from 'react'
import { Radio } from '#core/ui/form/Radio.tsx'
import { useLocale } from '#locale/use-locale.ts'
import { keysOf, type Option } from './onboarding.ts'

/**
 * Key ties the three together, so value and onChange accept only keys of the options given.
 */
interface ChoicesProps<Key extends string> {
  legend: ReactNode
  options: Record<Key, Option>
  /** None until one was chosen. */
  value: Key | undefined
  onChange: (key: Key) => void
  className?: string
}

export function Choices<Key extends string>({
  legend,
  options,
  value,
  onChange,
  className,
}: ChoicesProps<Key>) {
  const { locale } = useLocale()
  // Gives each group its own radio name. Category and tone stand on the same page, and with a
  // shared name the browser would treat them as one group.
  const name = useId()
  return (
    <fieldset className="min-w-0">
      <legend className="text-small font-semibold">{legend}</legend>
      <div className={className}>
        {keysOf(options).map((key) => (
          <Radio key={key} name={name} checked={key === value} onChange={() => onChange(key)}>
            <span className="block font-medium">{options[key][locale]}</span>
            <span className="block text-small text-soft">{options[key].note?.[locale]}</span>
          </Radio>
        ))}
      </div>
    </fieldset>
  )
}
