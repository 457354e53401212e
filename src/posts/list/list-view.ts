/*
 * Holds the rules of the posts list: which statuses a filter takes, how posts are counted and
 * searched, and how a view is read from the address and written back. Counting and showing use the
 * same table, so a chip's number matches its list as long as nothing is searched.
 */
import { searchFor } from '#locale/search.ts'
import { isDraft, isPublished, type Post, type PostStatus } from '#posts/post.ts'
import { DISCOVER_GROUPS, type DiscoverGroup } from './discover/discover.ts'

export const POSTS_LIST_FILTERS = ['discover', 'all', 'scheduled', 'shared', 'drafts'] as const

export type PostsFilter = (typeof POSTS_LIST_FILTERS)[number]

export type PostListCounts = Record<Exclude<PostsFilter, 'discover'>, number>

export interface ListView {
  filter: PostsFilter
  group: DiscoverGroup
  search: string
}

/** A view as it stands in the address, where anything may stand. */
type ListParams = Partial<Record<'filtre' | 'grup' | 'q', unknown>>

/**
 * The Record type demands an entry for each filter. 'discover' takes no post, as its items come
 * from another query.
 */
const TAKES: Record<PostsFilter, (status: PostStatus) => boolean> = {
  discover: () => false,
  all: (status) => status !== 'rejected',
  scheduled: (status) => status === 'scheduled',
  shared: isPublished,
  drafts: isDraft,
}

function matchesPostFilter(status: PostStatus, filter: PostsFilter): boolean {
  return TAKES[filter](status)
}

/**
 * The counts overlap and do not add up: one scheduled and one rejected post give `all` 1 and
 * `scheduled` 1.
 */
export function countByFilter(posts: readonly Post[]): PostListCounts {
  const count = (filter: PostsFilter) =>
    posts.filter(({ status }) => matchesPostFilter(status, filter)).length
  return {
    all: count('all'),
    scheduled: count('scheduled'),
    shared: count('shared'),
    drafts: count('drafts'),
  }
}

export function visiblePosts(posts: readonly Post[], filter: PostsFilter, search: string): Post[] {
  const filtered = posts.filter(({ status }) => matchesPostFilter(status, filter))
  // A search of blanks alone counts as no search.
  if (!search.trim()) return filtered
  const isFound = searchFor(search)
  // The space keeps the end of the name and the start of the caption from running into one word.
  return filtered.filter(({ productName, caption }) => isFound(`${productName ?? ''} ${caption}`))
}

export function readListParams({ filtre, grup, q }: ListParams): ListView {
  return {
    filter: POSTS_LIST_FILTERS.find((filter) => filter === filtre) ?? 'all',
    group: DISCOVER_GROUPS.find((group) => group === grup) ?? 'instagram',
    // The router reads `q=120` as a number.
    search: typeof q === 'string' || typeof q === 'number' ? String(q) : '',
  }
}

/**
 * Defaults are left out to keep the address short; readListParams puts them back. The group is
 * written only for 'discover', so `{ filter: 'all', group: 'other', search: ' ' }` writes nothing
 * and reads back as 'all', 'instagram' and ''.
 */
export function toListParams({ filter, group, search }: ListView): ListParams {
  return {
    filtre: filter === 'all' ? undefined : filter,
    grup: filter === 'discover' ? group : undefined,
    q: search.trim() || undefined,
  }
}
