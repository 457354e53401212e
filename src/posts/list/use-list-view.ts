import { useRouter, type ParsedLocation } from '@tanstack/react-router'
import { useEffect, useState } from 'react'
import { normalizePath } from '#site/meta/paths.ts'
import { readListParams, toListParams, type ListView } from './list-view.ts'

const isList = ({ pathname }: ParsedLocation) => normalizePath(pathname) === '/posts'
const viewAt = ({ search }: ParsedLocation) => readListParams(search)

/** Filter, group and search. They start from the address, which then follows them without new history entries. */
export function useListView(): [ListView, (change: Partial<ListView>) => void] {
  const router = useRouter()
  const [view, setView] = useState(() => viewAt(router.latestLocation))

  useEffect(() => {
    const here = router.latestLocation
    const search = { ...here.search, ...toListParams(view) }
    if (!isList(here) || router.options.stringifySearch(search) === here.searchStr) return
    void router.navigate({ to: '.', search, replace: true, resetScroll: false })
  }, [router, view])

  // A link to the list, pressed on the list, and the way back from it: the screen stays, the entry is another.
  useEffect(
    () =>
      router.history.subscribe(({ action, location }) => {
        const next = router.parseLocation(location)
        if (action.type !== 'REPLACE' && isList(next)) setView(viewAt(next))
      }),
    [router],
  )

  return [view, (change) => setView((before) => ({ ...before, ...change }))]
}
