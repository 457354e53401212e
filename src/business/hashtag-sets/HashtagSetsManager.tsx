/*
 * Lists the shop's hashtag sets with their statistics and puts the form for a new one below. Sets
 * and statistics are two separate queries, joined here by the id of the set.
 */
import { useQuery } from '@tanstack/react-query'
import { useId } from 'react'
import { defineTexts } from '#core/config/locale.ts'
import { Loaded } from '#core/data/Loaded.tsx'
import { useTexts } from '#locale/use-locale.ts'
import { HashtagSetRow } from './HashtagSetRow.tsx'
import { NewHashtagSet } from './NewHashtagSet.tsx'
import { hashtagSetsQuery, hashtagSetStatsQuery } from './queries.ts'

const TEXTS = defineTexts({
  tr: { title: 'Etiket setleri', notLoaded: 'Etiket setleri yüklenemedi.' },
  en: { title: 'Hashtag sets', notLoaded: 'Your hashtag sets could not be loaded.' },
})

/** It holds a form of its own, so it stands beside other forms and not inside one. */
export function HashtagSetsManager() {
  const texts = useTexts(TEXTS)
  const titleId = useId()
  const list = useQuery(hashtagSetsQuery())
  // Read apart from Loaded, which follows the list alone: missing statistics do not keep the sets
  // from being shown.
  const stats = useQuery(hashtagSetStatsQuery()).data?.rows

  // With no sets the empty list is hidden by its class, and the title and the form remain, so that
  // a first set can be made.
  return (
    <Loaded query={list} failed={texts.notLoaded} waiting={null}>
      {({ sets }) => (
        <div role="group" aria-labelledby={titleId} className="grid grid-cols-1 gap-1.5">
          <p id={titleId} className="ui-label">
            {texts.title}
          </p>
          <ul className="divide-y empty:hidden">
            {sets.map((set) => (
              <HashtagSetRow key={set.id} set={set} stat={stats?.find(({ setId }) => setId === set.id)} />
            ))}
          </ul>
          <NewHashtagSet />
        </div>
      )}
    </Loaded>
  )
}
