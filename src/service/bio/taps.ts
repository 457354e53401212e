/*
 * Keeps tap totals per shop, with one row for each day, kind and source instead of one per tap.
 * recordTap checks a tap against the visible page and passes it to addTaps, which raises the row's
 * count. Reading goes the other way: recentTaps picks the days, and tapsBetween loads their rows
 * and sums them up by kind and by source.
 */
import { addDays, turkeyDay } from '#locale/dates.ts'
import { cards } from '#service/products/cards.ts'
import type { WorkspaceId } from '#service/store/owner.ts'
import { collection } from '#service/store/store.ts'
import type { BioClickBeacon, BioTapKind } from '#site/bio/bio-page.ts'
import { BIO_LINK_SOURCES, type BioClickStats } from '#site/bio/bio-taps.ts'
import { findVisiblePage } from './bio-settings.ts'

/** Nothing is kept of the visitor. */
export interface TapCount {
  day: string
  kind: BioTapKind
  source: string
  count: number
}

const RECENT_DAYS = 30

const taps = collection<TapCount>('bio-taps', { sortBy: ({ day }) => day })

export function addTaps(workspaceId: WorkspaceId, added: TapCount): void {
  // The same three values give the same id, so a second tap of that sort raises the row's count
  // instead of adding a row.
  const id = `${added.day} ${added.kind} ${added.source}`
  taps.put(workspaceId, id, { ...added, count: (taps.get(workspaceId, id)?.count ?? 0) + added.count })
}

function sourceOf(tag: string): string {
  const source = tag.trim().toLowerCase() || 'direct'
  // The tag is free text from outside. Folding unknown ones into `other` keeps the number of rows
  // per day bounded.
  return BIO_LINK_SOURCES.includes(source) ? source : 'other'
}

/** Anybody can send a tap. One on a page or a card that is not there counts nowhere. */
export function recordTap({ slug, kind, target, src }: BioClickBeacon, now = new Date()): void {
  // A former name also leads to the shop, so taps from old links count with the rest.
  const shop = findVisiblePage(slug)?.owner
  if (!shop || (kind === 'card' && !cards.get(shop, target))) return
  addTaps(shop, { day: turkeyDay(now), kind, source: sourceOf(src), count: 1 })
}

function sumBy<Field extends 'kind' | 'source'>(counts: TapCount[], field: Field) {
  const sums = new Map<TapCount[Field], number>()
  for (const row of counts) sums.set(row[field], (sums.get(row[field]) ?? 0) + row.count)
  return [...sums].sort(([, a], [, b]) => b - a)
}

/** Both are days in Turkey, and both count. */
export function tapsBetween(workspaceId: WorkspaceId, firstDay: string, lastDay: string): BioClickStats {
  const counts = taps.list(workspaceId, { from: firstDay, upTo: lastDay })
  return {
    total: counts.reduce((sum, { count }) => sum + count, 0),
    byKind: sumBy(counts, 'kind').map(([kind, count]) => ({ kind, count })),
    bySource: sumBy(counts, 'source').map(([source, count]) => ({ source, count })),
  }
}

export function recentTaps(workspaceId: WorkspaceId, now = new Date()): BioClickStats {
  const today = turkeyDay(now)
  // Today is one of the thirty days, so the first lies 29 days back: for 30 March it is 1 March.
  return tapsBetween(workspaceId, addDays(today, 1 - RECENT_DAYS), today)
}
