import { useRouter, type ParsedLocation } from '@tanstack/react-router'
import { useEffect, useState } from 'react'
import type { Desk } from '#core/config/desk.ts'
import { normalizePath } from '#site/meta/paths.ts'
import { readListParams, toListParams, type ListView } from './list-view.ts'

declare module '@tanstack/react-router' {
  interface HistoryState {
    /** The posts list wrote this address itself: where it names no filter, "all" was chosen. */
    isListView?: boolean
  }
}

const isList = ({ pathname }: ParsedLocation) => normalizePath(pathname) === '/posts'

function viewAt({ search, state }: ParsedLocation, desk: Desk): ListView {
  return readListParams(search, desk === 'tarvik' && !state.isListView ? 'discover' : 'all')
}

/** Filter, group and search. They start from the address, which then follows them without new history entries. */
export function useListView(desk: Desk): [ListView, (change: Partial<ListView>) => void] {
  const router = useRouter()
  const [view, setView] = useState(() => viewAt(router.latestLocation, desk))

  useEffect(() => {
    const here = router.latestLocation
    const search = { ...here.search, ...toListParams(view) }
    if (!isList(here) || router.options.stringifySearch(search) === here.searchStr) return
    void router.navigate({ to: '.', search, state: { isListView: true }, replace: true, resetScroll: false })
  }, [router, view])

  // A link to the list, pressed on the list, and the way back from it: the screen stays, the entry is another.
  useEffect(
    () =>
      router.history.subscribe(({ action, location }) => {
        const next = router.parseLocation(location)
        if (action.type !== 'REPLACE' && isList(next)) setView(viewAt(next, desk))
      }),
    [router, desk],
  )

  return [view, (change) => setView((before) => ({ ...before, ...change }))]
}
