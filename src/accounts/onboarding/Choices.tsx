import { useId } from 'react'
import { Radio } from '#core/ui/form/Radio.tsx'
import { keysOf } from './onboarding.ts'

interface ChoicesProps<Key extends string> {
  legend: string
  options: Record<Key, { label: string; description?: string }>
  value: Key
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
  const name = useId()
  return (
    <fieldset className="min-w-0">
      <legend className="text-small font-semibold">{legend}</legend>
      <div className={className}>
        {keysOf(options).map((key) => (
          <Radio key={key} name={name} checked={key === value} onChange={() => onChange(key)}>
            <span className="block font-medium">{options[key].label}</span>
            <span className="block text-small text-soft">{options[key].description}</span>
          </Radio>
        ))}
      </div>
    </fieldset>
  )
}
