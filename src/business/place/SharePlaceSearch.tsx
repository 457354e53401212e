/*
 * Search form with which a single post gets a place of its own. The parent holds the chosen place
 * and receives changes through `onSelect`; only the query text and the last answer live here.
 * Submitting sends the trimmed query, the usable hits become buttons, and picking one reports it
 * and clears the results.
 */
import { MapPin } from 'lucide-react'
import { type FormEvent, useState } from 'react'
import { defineTexts } from '#core/config/locale.ts'
import { useChange } from '#core/data/use-change.ts'
import { FailureLine } from '#core/errors/FailureLine.tsx'
import { Button } from '#core/ui/Button.tsx'
import { Input } from '#core/ui/form/Input.tsx'
import { RowText } from '#core/ui/page/RowText.tsx'
import { WorkingButton } from '#core/ui/WorkingButton.tsx'
import { useTexts } from '#locale/use-locale.ts'
import { MAX_PLACE_QUERY, MIN_PLACE_QUERY } from './business-place.ts'
import { normalizePlace, type PlaceChoice } from './place-choice.ts'
import { searchPlacesMutation } from './queries.ts'

const TEXTS = defineTexts({
  tr: {
    label: 'Yer ara, örn. Kadıköy',
    search: 'Ara',
    clear: 'Kaldır',
    failed: 'Yer aranamadı. Yeniden dene.',
  },
  en: { label: 'Search a place', search: 'Search', clear: 'Clear', failed: "Couldn't search. Try again." },
})

/**
 * `onSelect` receives null when the chosen place is taken away. `off` says that the post goes out
 * without a location.
 */
interface SharePlaceSearchProps {
  off: boolean
  selected: PlaceChoice | null
  onSelect: (place: PlaceChoice | null) => void
  disabled?: boolean
}

/** Picks a place for one post. */
export function SharePlaceSearch({ off, selected, onSelect, disabled }: SharePlaceSearchProps) {
  const texts = useTexts(TEXTS)
  const [query, setQuery] = useState('')
  const { send, isPending, answer, error, reset } = useChange(searchPlacesMutation(), { quiet: true })
  // Closes the field, the search and the hits. The button that clears the chosen place looks at
  // `disabled` alone, so a place can still be taken away while the location is off.
  const isClosed = disabled || off
  // The minimum counts the trimmed text, which is also what is sent: with a minimum of 2, " a "
  // counts as one character and cannot be searched.
  const canSearch = !isClosed && query.trim().length >= MIN_PLACE_QUERY
  // `normalizePlace` serves as the test here: a hit with a blank name, or an id that is not 5 to
  // 32 digits, gives null and is dropped. "1234" goes, "12345" stays. The hits themselves are left
  // unchanged, with the `detail` that the list shows.
  const hits = (answer?.places ?? []).filter(normalizePlace)

  function search(event: FormEvent) {
    event.preventDefault()
    if (canSearch) void send(query.trim())
  }

  // Normalizing again reduces the hit to a trimmed id and name, so `detail` does not reach the
  // parent. `reset` then forgets the answer, which closes the list; the query text stays.
  function pick(hit: PlaceChoice) {
    onSelect(normalizePlace(hit))
    reset()
  }

  // The server's message appears only for an answer with no places. Before the first search
  // `answer` is undefined, the comparison fails and nothing is shown.
  return (
    <form className="grid grid-cols-1 gap-2" onSubmit={search}>
      <div className="flex gap-2">
        <Input
          aria-label={texts.label}
          placeholder={texts.label}
          enterKeyHint="search"
          autoComplete="off"
          maxLength={MAX_PLACE_QUERY}
          className="min-w-0 flex-1"
          disabled={isClosed}
          value={query}
          onValue={setQuery}
        />
        <WorkingButton
          type="submit"
          variant="outline"
          className="shrink-0"
          disabled={!canSearch}
          working={isPending}
        >
          {texts.search}
        </WorkingButton>
      </div>
      {selected && (
        <p className="flex items-center gap-2 text-small">
          <MapPin className="size-5 shrink-0" />
          <span className="min-w-0 flex-1 truncate">{selected.name}</span>
          <Button variant="ghost" size="sm" disabled={disabled} onClick={() => onSelect(null)}>
            {texts.clear}
          </Button>
        </p>
      )}
      <FailureLine error={error} fallback={texts.failed} />
      {answer?.places.length === 0 && (
        <p role="status" className="text-small text-soft">
          {answer.message}
        </p>
      )}
      {hits.length > 0 && (
        <ul className="divide-y">
          {hits.map((hit) => (
            <li key={hit.id}>
              <button
                type="button"
                className="ui-row disabled:opacity-50"
                disabled={isClosed}
                onClick={() => pick(hit)}
              >
                <RowText icon={<MapPin />} label={hit.name} hint={hit.detail} />
              </button>
            </li>
          ))}
        </ul>
      )}
    </form>
  )
}
