/*
 * Turns the list filters into the options of a filter bar, each with a label and a count, and
 * passes the chosen one up to the caller, which keeps it.
 */
import { FilterBar } from '#core/ui/form/FilterBar.tsx'
import { usePostWords } from '#locale/use-post-words.ts'
import { POSTS_LIST_FILTERS, type PostListCounts, type PostsFilter } from './list-view.ts'

interface FilterChipsProps {
  /** None until the posts have come. */
  counts: PostListCounts | undefined
  current: PostsFilter
  onChoose: (filter: PostsFilter) => void
}

export function FilterChips({ counts, current, onChoose }: FilterChipsProps) {
  const t = usePostWords()
  // PostListCounts has no entry for 'discover', so that option goes without a number. A new filter
  // needs a word under `feed.` as well.
  const options = POSTS_LIST_FILTERS.map((filter) => ({
    value: filter,
    label: t(`feed.${filter}`),
    count: filter === 'discover' ? undefined : counts?.[filter],
  }))
  return (
    <FilterBar
      label={t('feed.title')}
      options={options}
      value={current}
      onChange={onChoose}
      className="max-md:bleed max-md:grow max-md:border-b max-sm:flex-wrap max-sm:justify-between max-sm:gap-x-0.5 max-sm:gap-y-0 max-sm:*:gap-1 max-sm:*:px-[3px] max-sm:*:text-smallest"
    />
  )
}
