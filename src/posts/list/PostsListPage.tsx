/*
 * Puts together the posts page: header with search, filter chips, and below them either the
 * discover feed or the person's own posts. Filter, group and search come from useListView and are
 * changed through its `change`, while the post to delete and the notes on leftover copies are
 * state of this page. One posts query feeds the counts, the visible list and the lookup for the
 * delete dialog. A card sets the asked id, the dialog opens for it, and its result comes back as
 * notes.
 */
import { useInfiniteQuery, useQuery } from '@tanstack/react-query'
import { Link } from '@tanstack/react-router'
import { useEffect, useMemo, useState } from 'react'
import { pageUsable } from '#core/browser/page-usable.ts'
import { useMediaQuery } from '#core/browser/use-media-query.ts'
import { defineTexts } from '#core/config/locale.ts'
import { readAhead } from '#core/data/client.ts'
import { getDeskFromHost } from '#core/desk/desk-from-host.ts'
import { entitlementQuery } from '#core/session/queries.ts'
import { Button } from '#core/ui/Button.tsx'
import { SearchField } from '#core/ui/form/SearchField.tsx'
import { lazyDialog, lazyPart } from '#core/ui/lazy-part.tsx'
import { ShellPageHeader } from '#core/ui/page/ShellPageHeader.tsx'
import { useTexts } from '#locale/use-locale.ts'
import { usePostWords } from '#locale/use-post-words.ts'
import { ScriptButton } from '#posts/script/ScriptButton.tsx'
import { DeleteNotes } from './delete/DeleteNotes.tsx'
import type { LeftCopy } from './delete/deletion.ts'
import { DiscoverGroups } from './discover/DiscoverGroups.tsx'
import { FilterChips } from './FilterChips.tsx'
import { countByFilter, visiblePosts } from './list-view.ts'
import { OwnPosts } from './OwnPosts.tsx'
import { discoverQuery, watchedPostsQuery } from './queries.ts'
import { PendingShelves } from './shelves/PendingShelves.tsx'
import { useListView } from './use-list-view.ts'

const DiscoverFeed = lazyPart(async () => (await import('./discover/DiscoverFeed.tsx')).DiscoverFeed)
const DeletePostDialog = lazyDialog(
  async () => (await import('./delete/DeletePostDialog.tsx')).DeletePostDialog,
)

const TEXTS = defineTexts({
  tr: { search: 'Ara', newPost: 'Yeni gönderi', found: (count: number) => `${count} gönderi bulundu.` },
  en: {
    search: 'Search',
    newPost: 'New post',
    found: (count) => (count === 1 ? '1 post found.' : `${count} posts found.`),
  },
})

// Runs once as the module loads, before the page first renders and asks for the same query.
readAhead(watchedPostsQuery())

export function PostsListPage() {
  const t = usePostWords()
  const texts = useTexts(TEXTS)
  const desk = getDeskFromHost()
  // 40rem is 640px at the usual root size of 16px. Below it the search field gets the one-word
  // placeholder.
  const isPhone = !useMediaQuery('(width >= 40rem)')
  const [{ filter, group, search }, change] = useListView()
  // Only the id is kept, so the dialog gets the post as the list has it now, not as it was when
  // pressed.
  const [askedId, setAskedId] = useState<string>()
  // Held here because the notes must outlast the dialog that reports them. Each finished deletion
  // replaces the earlier ones.
  const [notes, setNotes] = useState<LeftCopy[]>([])

  // All three load whatever the filter, so that a change of filter never waits.
  const posts = useQuery(watchedPostsQuery())
  const feed = useInfiniteQuery(discoverQuery(desk, group))
  const entitlement = useQuery(entitlementQuery())

  const all = posts.data
  // An empty array is truthy, so a list without posts still gives counts of 0; counts and visible
  // stay undefined only until the data has come.
  const counts = useMemo(() => all && countByFilter(all), [all])
  const visible = useMemo(() => all && visiblePosts(all, filter, search), [all, filter, search])
  // Searched in the whole list, not the visible one, so a change of filter does not close the
  // dialog. If the post drops out of the list, the dialog goes too.
  const asked = askedId ? all?.find((post) => post.id === askedId) : undefined
  const isExplore = filter === 'discover'
  // While loading, the length is undefined and not 0, so the button for a new post stays filled
  // until the list is known to be empty.
  const isEmpty = (isExplore ? feed.data : visible)?.length === 0

  // Both parts are loaded on demand. Preloading them once the page is usable spares the first
  // change to discover and the first deletion that wait, without competing with the first load.
  useEffect(() => {
    void pageUsable.then(DiscoverFeed.preload)
    void pageUsable.then(DeletePostDialog.preload)
  }, [])

  // `counts.all` leaves rejected posts out, so a list of nothing else gets the notice for having
  // no posts. The key on the feed makes React build it anew for each group, so no state carries
  // over from one to the other.
  return (
    <div className="page pt-3 pb-12">
      <ShellPageHeader
        title={t(isExplore ? 'nav.discover' : 'feed.title')}
        sub={<span className="max-sm:sr-only">{t('feed.sub')}</span>}
      >
        <SearchField
          label={t('feed.search')}
          placeholder={isPhone ? texts.search : undefined}
          className="flex-[1_1_7rem] sm:w-[17rem] sm:flex-none"
          value={search}
          onValue={(typed) => change({ search: typed })}
        />
        <ScriptButton />
        {/* An empty list has the filled button itself. */}
        <Button asChild variant={isEmpty ? 'outline' : 'default'}>
          <Link to="/create">{texts.newPost}</Link>
        </Button>
      </ShellPageHeader>

      <div className="-mt-2 mb-4">
        <FilterChips counts={counts} current={filter} onChoose={(chosen) => change({ filter: chosen })} />
      </div>

      <p role="status" className="sr-only">
        {search && !isExplore && visible && texts.found(visible.length)}
      </p>
      <DeleteNotes notes={notes} />
      {isExplore ? (
        <>
          <DiscoverGroups value={group} onChange={(chosen) => change({ group: chosen })} />
          <DiscoverFeed
            key={group}
            feed={feed}
            connected={entitlement.data?.connected.includes('instagram')}
            fallback={<PendingShelves />}
          />
        </>
      ) : (
        <OwnPosts query={posts} visible={visible} hasAny={Boolean(counts?.all)} onDelete={setAskedId} />
      )}

      {asked && (
        <DeletePostDialog listed={asked} onClose={() => setAskedId(undefined)} onDeleted={setNotes} />
      )}
    </div>
  )
}
