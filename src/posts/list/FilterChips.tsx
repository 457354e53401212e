import { useEffect, useRef } from 'react'
import { useDictionary } from '#locale/use-dictionary.ts'
import { POSTS_LIST_FILTERS, type PostListCounts, type PostsFilter } from './list-view.ts'

export interface FilterProps {
  /** None until the posts have come. */
  counts: PostListCounts | undefined
  current: PostsFilter
  onChoose: (filter: PostsFilter) => void
}

export function FilterChips({ counts, current, onChoose }: FilterProps) {
  const t = useDictionary()
  const row = useRef<HTMLDivElement>(null)

  // On a phone the row is wider than the screen. `scrollIntoView` would move the page too.
  useEffect(() => {
    const chosen = row.current?.children[POSTS_LIST_FILTERS.indexOf(current)]
    if (!counts || !row.current || !(chosen instanceof HTMLElement)) return
    row.current.scrollLeft = chosen.offsetLeft - (row.current.clientWidth - chosen.offsetWidth) / 2
  }, [current, counts])

  return (
    <div ref={row} className="ui-filters relative max-md:bleed max-md:grow max-md:border-b">
      {POSTS_LIST_FILTERS.map((filter) => (
        <button key={filter} type="button" aria-pressed={filter === current} onClick={() => onChoose(filter)}>
          {t(`feed.${filter}`)}{' '}
          {filter !== 'discover' && <span className="tabular-nums">{counts?.[filter]}</span>}
        </button>
      ))}
    </div>
  )
}
