/*
 * Lists the content pillars with a button to remove each, and a small form to add another while
 * there is room. The list and the typed name both belong to the parent: changes go up through
 * `onSave` as functions on the stored pillars, and typing goes up through `onName`. The name is
 * emptied only once a save has succeeded.
 */
import { Plus, X } from 'lucide-react'
import type { SetStateAction, SyntheticEvent } from 'react'
import { defineTexts } from '#core/config/locale.ts'
import { Button } from '#core/ui/Button.tsx'
import { TextField } from '#core/ui/form/TextField.tsx'
import { useTexts } from '#locale/use-locale.ts'
import {
  type ContentPillar,
  MAX_PILLARS,
  PILLAR_NAME_MAX,
  type StrategyChange,
  withPillar,
} from './strategy.ts'

const TEXTS = defineTexts({
  tr: {
    remove: (name: string) => `${name} sil`,
    name: 'Yeni başlık',
    example: 'örn. Ürün, Perde arkası, İpucu',
    add: 'Ekle',
  },
  en: {
    remove: (name) => `Remove ${name}`,
    name: 'New pillar',
    example: 'e.g. Product, Behind the scenes, Tips',
    add: 'Add',
  },
})

/**
 * Returns two siblings without a wrapper, so the parent's own flex layout spaces the dot and the
 * name. `PillarGrid` uses it inside its buttons too.
 */
export function PillarName({ pillar: { name, color } }: { pillar: ContentPillar }) {
  return (
    <>
      <span className="size-2.5 flex-none rounded-full" style={{ background: color }} />
      <span className="min-w-0">{name}</span>
    </>
  )
}

interface PillarsProps {
  pillars: ContentPillar[]
  /** Of the next pillar, as far as it is typed. */
  name: string
  isBusy: boolean
  /**
   * Accepts a function as well as a text, which `add` needs in order to look at the latest name.
   */
  onName: (name: SetStateAction<string>) => void
  onSave: (change: StrategyChange, onSaved?: () => void) => void
}

export function Pillars({ pillars, name, isBusy, onName, onSave }: PillarsProps) {
  const texts = useTexts(TEXTS)

  function add(event: SyntheticEvent) {
    // Has to come before the check for a blank name, or a blank submission would make the browser
    // send the form and reload the page.
    event.preventDefault()
    // Read once, outside the function below, so that `withPillar` gets the same time however often
    // that function runs.
    const now = Date.now()
    if (!name.trim()) return
    // The stored name is trimmed, but the comparison uses the text as typed. If "Tips " was sent
    // and the field still holds "Tips ", it is emptied; if it holds something else by then, that
    // text stays.
    onSave({ pillars: (stored) => withPillar(stored, name.trim(), now) }, () =>
      onName((typed) => (typed === name ? '' : typed)),
    )
  }

  // At `MAX_PILLARS` the form goes away, and it returns after a removal with the typed name
  // intact, because the parent holds it.
  return (
    <>
      <ul className="flex flex-wrap gap-2 empty:hidden">
        {pillars.map((pillar) => (
          <li
            key={pillar.id}
            className="flex max-w-full items-center gap-2 rounded bg-idle-ground pl-3 text-small font-semibold"
          >
            <PillarName pillar={pillar} />
            <Button
              variant="ghost"
              size="icon"
              className="-ml-2"
              aria-label={texts.remove(pillar.name)}
              aria-disabled={isBusy}
              onClick={() => onSave({ pillars: (stored) => stored.filter(({ id }) => id !== pillar.id) })}
            >
              <X />
            </Button>
          </li>
        ))}
      </ul>
      {pillars.length < MAX_PILLARS && (
        <form className="flex items-end gap-2" onSubmit={add}>
          <TextField
            label={texts.name}
            className="flex-1"
            maxLength={PILLAR_NAME_MAX}
            placeholder={texts.example}
            readOnly={isBusy}
            value={name}
            onValue={onName}
          />
          <Button
            type="submit"
            variant="outline"
            size="icon"
            aria-label={texts.add}
            disabled={isBusy || !name.trim()}
          >
            <Plus />
          </Button>
        </form>
      )}
    </>
  )
}
