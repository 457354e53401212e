export const DISCOVER_GROUPS = ['instagram', 'other'] as const

export type DiscoverGroup = (typeof DISCOVER_GROUPS)[number]

/** All that one shop gets to know of another's post. */
export interface DiscoverItem {
  id: string
  /** A path of this site, or an outside address. */
  permalink: string
  image: string
  username: string
  isOwn: boolean
}

export interface DiscoverPage {
  items: DiscoverItem[]
  /** Absent on the last page. */
  nextCursor?: string
}
