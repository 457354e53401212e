/*
 * Lets a person find stock photos by a suggested word or by their own. The words being typed are
 * kept apart from the words being searched, so results change on submit or on a click on a
 * suggestion, not while typing. The searched words drive a query, which ends in an error text, a
 * note that nothing was found, or a grid. A picked photo goes to the parent, which reports the
 * running download back through `loadingId`.
 */
import { useQuery } from '@tanstack/react-query'
import { Search } from 'lucide-react'
import { useState, type FormEvent } from 'react'
import { defineTexts } from '#core/config/locale.ts'
import { Loaded } from '#core/data/Loaded.tsx'
import { Button } from '#core/ui/Button.tsx'
import { Chip } from '#core/ui/form/Chip.tsx'
import { Input } from '#core/ui/form/Input.tsx'
import { useTexts } from '#locale/use-locale.ts'
import { stockSearchQuery } from './queries.ts'
import { STOCK_QUERY_MAX, type StockPhoto } from './stock-photo.ts'
import { StockPhotoCell } from './StockPhotoCell.tsx'
import '#collections/collections.css'

export const PHOTOS_NOT_LOADED = defineTexts({
  tr: 'Fotoğraflar yüklenemedi. Tekrar dene.',
  en: 'Photos could not load. Try again.',
})

const TEXTS = defineTexts({
  tr: {
    search: 'Ara',
    placeholder: 'İngilizce ara, örn. coffee',
    none: (words: string) => `“${words}” için fotoğraf çıkmadı. Başka bir İngilizce sözcük dene.`,
  },
  en: {
    search: 'Search',
    placeholder: 'Search in English, e.g. coffee',
    none: (words) => `No photos found for “${words}”. Try another English word.`,
  },
})

interface StockPhotoSearchProps {
  occasion: string | undefined
  /**
   * The first one is searched at once. Each doubles as a React key, so they must differ from one
   * another.
   */
  suggestions: string[]
  /** The photo that is being downloaded. No other can be picked meanwhile. */
  loadingId: string | undefined
  onPick: (photo: StockPhoto) => unknown
}

export function StockPhotoSearch({ occasion, suggestions, loadingId, onPick }: StockPhotoSearchProps) {
  const texts = useTexts(TEXTS)
  const failed = useTexts(PHOTOS_NOT_LOADED)
  const [typed, setTyped] = useState('')
  // Read on the first render only: suggestions that arrive later show up as chips but start no
  // search.
  const [words, setWords] = useState(suggestions[0] ?? '')
  // With no suggestions the words are empty, and the query stays idle until something is
  // submitted.
  const photos = useQuery({ ...stockSearchQuery(words, occasion), enabled: words !== '' })

  function submit(event: FormEvent) {
    event.preventDefault()
    // A blank field leaves the former words and their results in place. "  coffee " searches for
    // "coffee", which also marks a chip of that exact word as chosen.
    if (typed.trim()) setWords(typed.trim())
  }

  return (
    <>
      <div lang="en" translate="no" className="tools">
        {suggestions.map((suggestion) => (
          <Chip key={suggestion} chosen={suggestion === words} onClick={() => setWords(suggestion)}>
            {suggestion}
          </Chip>
        ))}
      </div>
      <form className="flex gap-2" onSubmit={submit}>
        <Input
          aria-label={texts.search}
          placeholder={texts.placeholder}
          enterKeyHint="search"
          maxLength={STOCK_QUERY_MAX}
          className="min-w-0 flex-1"
          value={typed}
          onValue={setTyped}
        />
        <Button type="submit" variant="outline" size="icon">
          <Search />
          <span className="sr-only">{texts.search}</span>
        </Button>
      </form>
      {words && (
        <Loaded query={photos} failed={failed}>
          {(found) =>
            found.length === 0 ? (
              <p role="status">{texts.none(words)}</p>
            ) : (
              <ul className="photo-grid">
                {found.map((photo) => (
                  <StockPhotoCell
                    key={photo.id}
                    photo={photo}
                    isLoading={photo.id === loadingId}
                    disabled={loadingId !== undefined}
                    onPick={() => onPick(photo)}
                  />
                ))}
              </ul>
            )
          }
        </Loaded>
      )}
    </>
  )
}
