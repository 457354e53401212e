import type { HeldBy } from '#posts/post.ts'

export const MAX_PINNED = 3

export interface GridTile {
  id: string
  slot: 'pinned' | 'live'
  link: string
  image: string
  /** A server that does not know it yet leaves it out. */
  caption?: string
}

export interface PlannedGridPost {
  id: string
  image: string
  title: string
  when: string
  /** Only the local service says this. */
  heldBy?: HeldBy | null
}

export interface GridPreviewData {
  tiles: GridTile[]
  /** Latest first, as the profile will show them. */
  planned: PlannedGridPost[]
  liveError?: 'no-instagram'
}

/** The ids with one of them taken out and put in at another place; nothing when that changes nothing. */
export function movedTo(ids: string[], id: string, place: number): string[] | undefined {
  if (!ids.includes(id) || !ids[place] || ids[place] === id) return undefined
  const others = ids.filter((other) => other !== id)
  return [...others.slice(0, place), id, ...others.slice(place)]
}

/** The times stay in their places, and the posts take them in the given order. */
export function inOrder(planned: PlannedGridPost[], ids: string[]): PlannedGridPost[] {
  return planned
    .toSorted((one, other) => ids.indexOf(one.id) - ids.indexOf(other.id))
    .map((post, place) => ({ ...post, when: planned[place]!.when }))
}
