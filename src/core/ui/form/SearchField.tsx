import { Search, X } from 'lucide-react'
import { useRef } from 'react'
import { Button } from '#core/ui/Button.tsx'
import { cx } from '#core/ui/cx.ts'
import { useTexts } from '#locale/use-locale.ts'
import { Input, type InputProps } from './Input.tsx'

const CLEAR = { tr: 'Temizle', en: 'Clear' }
/** Far more than anybody looks for; a pasted page would not fit into the address. */
const MAX_LENGTH = 200

interface SearchFieldProps extends Pick<InputProps, 'id' | 'name'> {
  /** Its name for screen readers, and its placeholder unless it has one of its own. */
  label: string
  placeholder?: string
  value: string
  onValue: (value: string) => void
  className?: string
}

export function SearchField({
  label,
  placeholder = label,
  value,
  onValue,
  className,
  ...input
}: SearchFieldProps) {
  const clearLabel = useTexts(CLEAR)
  const field = useRef<HTMLInputElement>(null)

  function clear() {
    onValue('')
    field.current?.focus()
  }

  return (
    <search className={cx('ui-search', className)}>
      <Search className="pointer-events-none absolute top-1/2 left-3 size-4.5 -translate-y-1/2 text-soft" />
      <Input
        {...input}
        // Without a name it is no part of the form around it, which Enter would send.
        form={input.name === undefined ? '' : undefined}
        ref={field}
        type="search"
        enterKeyHint="search"
        autoComplete="off"
        maxLength={MAX_LENGTH}
        aria-label={label}
        placeholder={placeholder}
        value={value}
        onValue={onValue}
      />
      {value && (
        <Button variant="ghost" size="icon" className="absolute inset-y-0 right-0" onClick={clear}>
          <X />
          <span className="sr-only">{clearLabel}</span>
        </Button>
      )}
    </search>
  )
}
