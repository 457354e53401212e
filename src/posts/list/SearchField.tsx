/*
 * A search field whose text belongs to the caller: each change goes up through onValue and comes
 * back as `value`. A clear button stands in it while there is text. The same word serves as the
 * accessible name and the placeholder.
 */
import { Search, X } from 'lucide-react'
import { useRef } from 'react'
import { Button } from '#core/ui/Button.tsx'
import { Input } from '#core/ui/form/Input.tsx'
import { useDictionary } from '#locale/use-dictionary.ts'
import { useTexts } from '#locale/use-locale.ts'

const CLEAR = { tr: 'Temizle', en: 'Clear' }
/** Far more than anybody looks for; a pasted page would not fit into the address. */
const MAX_LENGTH = 200

export function SearchField({ value, onValue }: { value: string; onValue: (value: string) => void }) {
  const label = useDictionary()('feed.search')
  const clearLabel = useTexts(CLEAR)
  const field = useRef<HTMLInputElement>(null)

  // The clear button is drawn only while there is text, so clearing removes the very button that
  // was pressed. Moving the focus to the field keeps keyboard users from losing their place.
  function clear() {
    onValue('')
    field.current?.focus()
  }

  return (
    <search className="posts-search">
      <Search className="pointer-events-none absolute top-1/2 left-3 size-4.5 -translate-y-1/2 text-soft" />
      <Input
        ref={field}
        type="search"
        enterKeyHint="search"
        autoComplete="off"
        maxLength={MAX_LENGTH}
        aria-label={label}
        placeholder={label}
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
