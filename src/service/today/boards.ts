/*
 * Puts together the two summaries of a shop's day: the today board and the dashboard. Each reads
 * the posts once, makes one `hold` reader for the workspace and passes both to the helpers, which
 * turn posts into small entries for the lists. Approvals, approved, sent back and unsent posts
 * come from the same helpers on both, so the two screens cannot differ in their rules. `now`
 * decides which posts belong to today.
 */
import { shownOf } from '#posts/goes-out.ts'
import {
  cardCaption,
  type Held,
  isAllHidden,
  isPublished,
  platformsOf,
  targetsLeft,
  type Post,
} from '#posts/post.ts'
import { readAccount } from '#service/accounts/account.ts'
import { countOrdersOfWeek } from '#service/orders/orders.ts'
import { countPosts, listAwaitingApproval, listPosts, sendersOf } from '#service/posts/posts.ts'
import { withContent, withLinks } from '#service/posts/read-post.ts'
import { cards, cardsOfPosts, listCards } from '#service/products/cards.ts'
import { holdReader } from '#service/products/held-posts.ts'
import { listSkipped } from '#service/products/skipped-posts.ts'
import { stockAlerts } from '#service/products/stock-guard.ts'
import { ownerOf, type WorkspaceId } from '#service/store/owner.ts'
import { listNotes } from '#service/team/notes.ts'
import { asksOwner, type Person } from '#service/team/rights.ts'
import { stockState } from '#shopdesk/products/product-card.ts'
import { type DashboardSummary, outTime, splitPosts, todayPosts } from '#shopdesk/today/dashboard.ts'
import type { DayPost, TodayBoard, UnsentPost, WaitingPost } from '#shopdesk/today/today-board.ts'
import { setupProgressOf } from './progress.ts'

/** As many as the figures of the recent posts can name. */
const LINKED_MEDIA = 12
const SOLD_OUT_PHOTOS = 2
/**
 * Taken from the end of the list with a negative slice, so a post with five notes shows the third
 * to the fifth.
 */
const NOTES_SHOWN = 3

/** What has no time comes last. */
const compareTimes = (one: string, other: string) => Number(!one) - Number(!other) || one.localeCompare(other)

/**
 * An empty time against a filled one gives 1 - 0 = 1 and goes behind it. Two filled ones are
 * compared as text, which for ISO times of one format is also their order in time.
 */
const byTime = (one: Post, other: Post) => compareTimes(outTime(one), outTime(other))

function asBoardPost({ id, productName, thumbnail, mediaKind }: Post) {
  return { id, title: productName ?? '', thumbnail, mediaKind }
}

function asWaitingPost(person: Person, post: Post, held: Held): WaitingPost {
  const { workspaceId } = person
  // The video and the `shown` preview are built from this fuller copy; the other fields need no
  // more than the post itself.
  const content = withContent(workspaceId, post)
  return {
    ...asBoardPost(post),
    // An approval sends a plan only. A time that was merely wished, or has gone by, would promise too much.
    at: post.status === 'scheduled' ? outTime(post) : '',
    awaited: targetsLeft(post),
    ...held,
    platforms: platformsOf(post),
    caption: cardCaption(post),
    videoUrl: content.videoUrl,
    isSample: post.isSample,
    shown: { ...shownOf(content), heldBy: held.heldBy, heldWords: held.heldWords },
    notes: listNotes(person, post.id).slice(-NOTES_SHOWN),
  }
}

/** The most urgent first; of those without a time, the one that was made first. */
function approvalsOf(person: Person, hold: ReturnType<typeof holdReader>): WaitingPost[] {
  // Reversing comes before sorting for a reason. The sort is stable, so posts that compare as
  // equal, such as all those with an empty `at`, keep the order that they had here.
  const oldestFirst = listAwaitingApproval(person.workspaceId).reverse()
  return oldestFirst
    .map((post) => asWaitingPost(person, post, hold(post)))
    .sort((one, other) => compareTimes(one.at, other.at))
}

/**
 * Goes by `status`, not by `approval`: a post that is planned or published afterwards keeps its
 * approval but leaves this list.
 */
const approvedOf = (posts: Post[]) => posts.filter(({ status }) => status === 'approved').map(asBoardPost)

/** The owner sees to none of them, and other colleagues did not write them. */
const sentBackTo = ({ userId, workspaceId }: Person, posts: Post[]) =>
  posts
    .filter(({ id, approval }) => approval === 'changes' && sendersOf(workspaceId, id).includes(userId))
    .map(asBoardPost)

/** The latest first. */
const unsentOf = (person: Person, hold: ReturnType<typeof holdReader>): UnsentPost[] =>
  listSkipped(person.workspaceId)
    .map(({ post, at, dueAt, why }) => ({
      ...asBoardPost(post),
      ...hold(post),
      at: dueAt ?? at,
      isMissed: why === 'missed',
      asksOwner: asksOwner(person, post),
    }))
    .sort((one, other) => other.at.localeCompare(one.at))

function asDayPost(post: Post, held: Held): DayPost {
  // One field tells two things: a post that is out reads `published`, whatever its approval was.
  // Otherwise it holds the state of the approval, or the empty string if there is none.
  const approval = isPublished(post.status) ? 'published' : (post.approval ?? '')
  return {
    ...asBoardPost(post),
    at: outTime(post),
    awaited: targetsLeft(post),
    ...held,
    platforms: platformsOf(post).join(','),
    approval,
    isHidden: isAllHidden(withLinks(post)),
  }
}

/**
 * Leads from Instagram's id of a medium to the post here. A post with two Instagram references
 * takes two of the twelve places, since the limit is applied to the pairs and not to the posts.
 */
function mediaIdsOf(posts: Post[]): TodayBoard['igToPost'] {
  const pairs = posts.flatMap(({ id, publishRefs }) =>
    publishRefs.filter((ref) => ref.platform === 'instagram').map((ref) => [ref.remoteId, id] as const),
  )
  return Object.fromEntries(pairs.slice(0, LINKED_MEDIA))
}

/** What has sold out is not offered: its post would be skipped. */
function newProductOf(workspaceId: WorkspaceId, posts: Post[]): TodayBoard['newProduct'] {
  const all = cards.list(workspaceId)
  // The reader has to be made from this same `all`. The set below holds the card objects
  // themselves, and `has` finds a card by identity, so cards from a second read would all seem to
  // have no post.
  const cardsOf = cardsOfPosts(all)
  const posted = new Set(posts.flatMap(({ productName }) => cardsOf(productName)))
  // The first card that fits is taken, so the order of `cards.list` decides which one is offered.
  const card = all.find((each) => !posted.has(each) && stockState(each) !== 'out')
  return card ? { id: card.id, name: card.name, priceTl: card.priceTl } : null
}

/**
 * `now` is also handed to the count of the week's orders, so that the day and the week on one
 * board are taken from the same moment.
 */
export function todayBoardOf(person: Person, now = Date.now()): TodayBoard {
  const { workspaceId } = person
  const posts = listPosts(workspaceId)
  const hold = holdReader(workspaceId)
  return {
    setup: setupProgressOf(workspaceId, posts),
    approvals: approvalsOf(person, hold),
    approved: approvedOf(posts),
    sentBack: sentBackTo(person, posts),
    unsent: unsentOf(person, hold),
    today: todayPosts(posts, now)
      .sort(byTime)
      .map((post) => asDayPost(post, hold(post))),
    igToPost: mediaIdsOf(posts),
    newProduct: newProductOf(workspaceId, posts),
    ordersWeek: countOrdersOfWeek(workspaceId, new Date(now)),
  }
}

/**
 * Gives photos in the order of the names. A name without a card, or a card without any picture,
 * adds nothing, so the limit counts pictures found and not names tried.
 */
function photosOf(workspaceId: WorkspaceId, names: string[]): string[] {
  const photos = new Map(
    listCards(workspaceId).map(({ name, photo, thumbnail }) => [name, thumbnail || photo]),
  )
  return names.flatMap((name) => photos.get(name) || []).slice(0, SOLD_OUT_PHOTOS)
}

export function dashboardOf(person: Person, now = Date.now()): DashboardSummary {
  const { workspaceId } = person
  // Rejected posts go before the split, or they would use up places among the recent ones. The
  // today board works on the list without this filter.
  const posts = listPosts(workspaceId).filter(({ status }) => status !== 'rejected')
  const { today, recent } = splitPosts(posts, now)
  const { published, scheduled } = countPosts(workspaceId)
  const alerts = stockAlerts(workspaceId)
  const hold = holdReader(workspaceId)
  // Today's posts are sorted by the hour and come first; the recent ones follow in the order in
  // which `splitPosts` gave them.
  return {
    posts: [...today.sort(byTime), ...recent].map((post) => ({
      ...withLinks(post),
      ...hold(post),
    })),
    stats: { published, scheduled },
    profile: { businessName: readAccount(ownerOf(workspaceId)).businessName },
    stockAlerts: alerts,
    soldOutPhotos: photosOf(workspaceId, alerts.soldOut),
    approvals: approvalsOf(person, hold),
    approved: approvedOf(posts),
    sentBack: sentBackTo(person, posts),
    unsent: unsentOf(person, hold),
  }
}
