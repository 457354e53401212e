import { Checkbox } from '#core/ui/form/Checkbox.tsx'

interface TickListProps {
  label: string
  items: { id: string; name: string }[]
  ticked: string[]
  onChange: (ticked: string[]) => void
  /** What stands in the place of an empty list. */
  empty?: string
}

export function TickList({ label, items, ticked, onChange, empty }: TickListProps) {
  if (items.length === 0) return empty && <p className="text-soft">{empty}</p>
  return (
    <fieldset className="min-w-0">
      <legend className="mb-1 text-small font-semibold">{label}</legend>
      <div className="max-h-48 overflow-y-auto border-y px-1">
        {items.map(({ id, name }) => (
          <Checkbox
            key={id}
            checked={ticked.includes(id)}
            onChange={(on) => onChange(on ? [...ticked, id] : ticked.filter((other) => other !== id))}
          >
            <span translate="no" className="wrap-anywhere">
              {name}
            </span>
          </Checkbox>
        ))}
      </div>
    </fieldset>
  )
}
