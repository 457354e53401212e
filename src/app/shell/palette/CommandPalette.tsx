/*
 * Shows a dialog with a search field and the commands that match, and carries out the chosen one.
 * Each render builds the full list for the desk and the language, filters it by the search and
 * marks one entry by its place in the filtered list. The keyboard focus is meant for the field:
 * the arrow keys move the mark, and the field names the marked option through
 * aria-activedescendant. Enter and a click both end in run, which closes the palette first.
 */
import { useNavigate } from '@tanstack/react-router'
import { Search } from 'lucide-react'
import { type KeyboardEvent, useId, useState } from 'react'
import { defineTexts } from '#core/config/locale.ts'
import { useDesk } from '#core/desk/use-desk.ts'
import { leavePage } from '#core/errors/not-loaded.ts'
import { Modal } from '#core/ui/overlay/Modal.tsx'
import { useLocale, useTexts } from '#locale/use-locale.ts'
import { paletteEntries, type PaletteEntry, searchPalette } from './palette-entries.ts'

const TEXTS = defineTexts({
  tr: { title: 'Komut paleti', label: 'Komut ara', placeholder: 'Sayfa veya komut ara', empty: 'Sonuç yok' },
  en: {
    title: 'Command palette',
    label: 'Search commands',
    placeholder: 'Search pages or commands',
    empty: 'No results',
  },
})

/**
 * Any other key gives undefined. Both steps must differ from zero, as onKeyDown takes a missing
 * step for Enter.
 */
const ARROW_STEPS: Record<string, number> = { ArrowDown: 1, ArrowUp: -1 }

interface CommandPaletteProps {
  /** What was typed while it was on its way. */
  typed: string
  onClose: () => void
}

export function CommandPalette({ typed, onClose }: CommandPaletteProps) {
  const { locale } = useLocale()
  const texts = useTexts(TEXTS)
  const navigate = useNavigate()
  const listId = useId()
  // The letters typed ahead are only the starting value; a later change of the prop does not reach
  // the field.
  const [search, setSearch] = useState(typed)
  // A place in the filtered entries, not an entry, so it means something else as soon as the
  // search changes.
  const [selected, setSelected] = useState(0)
  const all = paletteEntries(useDesk(), locale)
  // The filter hands back the same objects that are in the full list. optionId relies on this,
  // since indexOf compares by identity; copies would all get -1.
  const entries = searchPalette(all, search)
  /** Its own in every search, or a browser would not notice that another entry has come first. */
  const optionId = (entry: PaletteEntry) => `${listId}-${all.indexOf(entry)}`

  function run(entry: PaletteEntry) {
    onClose()
    // The kind of an entry shows in which property it has. An address inside the application goes
    // in as href, because it may carry a query or a hash, as /calendar?planla=1 does.
    if ('run' in entry) entry.run()
    else if ('href' in entry) void leavePage(() => window.location.assign(entry.href))
    else void navigate({ href: entry.to })
  }

  function onKeyDown(event: KeyboardEvent) {
    const entry = entries[selected]
    const step = ARROW_STEPS[event.key]
    // Without results there is no entry, and the key is left to the field. The same holds while an
    // input method is composing, where Enter confirms the letters and must not run a command.
    if (!entry || event.nativeEvent.isComposing || !(step || event.key === 'Enter')) return
    // Also for Enter: the focus goes back to the button that opened the palette, and the key would press it.
    event.preventDefault()
    if (!step) return run(entry)
    // The mark stops at both ends and does not go round: with three entries, ArrowDown on place 2
    // gives min(2, 3), which is 2, and ArrowUp on place 0 gives max(0, -1), which is 0.
    const next = Math.min(entries.length - 1, Math.max(0, selected + step))
    setSelected(next)
    // The option is already in the document, since a move changes only which one is marked, so
    // there is no need to wait for the next render.
    document.getElementById(optionId(entries[next]!))?.scrollIntoView({ block: 'nearest' })
  }

  return (
    <Modal onDismiss={onClose} aria-label={texts.title}>
      <div className="shell-sheet shell-palette">
        <div className="relative m-3 shrink-0">
          <Search className="pointer-events-none absolute top-1/2 left-3 -translate-y-1/2 text-soft" />
          <input
            role="combobox"
            aria-label={texts.label}
            aria-expanded={entries.length > 0}
            aria-controls={listId}
            aria-activedescendant={entries[selected] && optionId(entries[selected])}
            placeholder={texts.placeholder}
            autoComplete="off"
            spellCheck={false}
            className="ui-input pl-11"
            value={search}
            onChange={(event) => {
              setSearch(event.target.value)
              // A shorter list may not reach the old place: with place 7 kept and two results
              // left, nothing would be marked and Enter would do nothing.
              setSelected(0)
            }}
            onKeyDown={onKeyDown}
          />
        </div>
        {/* Mounted anew for each search, so that it is scrolled to its top. */}
        <div
          key={search}
          id={listId}
          role="listbox"
          aria-label={texts.title}
          tabIndex={-1}
          hidden={!entries.length}
          className="scroll-pb-3 overflow-y-auto overscroll-contain px-3 pb-3"
        >
          {entries.map((entry, place) => (
            <button
              key={entry.title}
              id={optionId(entry)}
              type="button"
              role="option"
              tabIndex={-1}
              aria-selected={place === selected}
              className="flex min-h-11 w-full items-center gap-3 rounded-thumb px-3 text-start font-medium aria-selected:ink-filled aria-selected:[--color-soft:currentColor]"
              onPointerMove={() => setSelected(place)}
              onClick={() => run(entry)}
            >
              <entry.icon className="text-soft" />
              <span className="min-w-0 flex-1">{entry.title}</span>
              <span className="text-smallest text-soft">{entry.hint}</span>
            </button>
          ))}
        </div>
        <p role="status" className="px-6 text-soft not-empty:pt-2 not-empty:pb-5">
          {!entries.length && texts.empty}
        </p>
      </div>
    </Modal>
  )
}
