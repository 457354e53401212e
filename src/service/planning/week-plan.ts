import { PRODUCT_NAME_MAX } from '#composer/create/generation-input.ts'
import { addDays, daysBetween, mondayOf, turkeyDay } from '#locale/dates.ts'
import { dayOf } from '#planning/calendar/calendar.ts'
import { isRemembrance } from '#planning/special-days/special-day.ts'
import { WEEK_PLAN_SIZE, type WeekPlanAnswer, type WeekPlanProposal } from '#planning/week-plan/week-plan.ts'
import { isDraft, type Post } from '#posts/post.ts'
import type { Actor } from '#service/accounts/actor.ts'
import { momentsOf } from '#service/posts/best-hours.ts'
import { addCardDraft } from '#service/posts/picture-draft.ts'
import { listPosts } from '#service/posts/posts.ts'
import { listCards } from '#service/products/cards.ts'
import type { WorkspaceId } from '#service/store/owner.ts'
import { cardKeysOf } from '#shopdesk/products/card-keys.ts'
import { factsOf, type ProductCard, stockState } from '#shopdesk/products/product-card.ts'
import { productKey } from '#shopdesk/products/product-key.ts'
import { dayText, ideaText, type Product, productText } from './draft-texts.ts'
import { POST_IDEAS } from './post-ideas.ts'
import { postedProducts } from './posted-products.ts'
import { specialDaysOf } from './special-days.ts'

const DAYS_AHEAD = 7
const MOST_SPECIAL_DAYS = 2
/** Days after today, in the order in which they are filled, so that a few posts spread over the week. */
const SPREAD = [1, 3, 5, 7, 2, 4, 6]

interface Subject extends Pick<WeekPlanProposal, 'title' | 'source'> {
  write: (at: string) => Promise<string>
}

const titleOf = (name: string) => name.slice(0, PRODUCT_NAME_MAX)

/** The same list, with those that `isTaken` at its end. */
const takenLast = <T>(list: T[], isTaken: (one: T) => boolean) =>
  list.toSorted((one, other) => Number(isTaken(one)) - Number(isTaken(other)))

/** Each name once. A shop without cards in stock has what it made posts of, unless that is sold out. */
function productsOf(workspaceId: WorkspaceId, posts: Post[]): Product[] {
  const cards = listCards(workspaceId)
  const inStock = cards.filter((card) => stockState(card) !== 'out')
  const known: Product[] = inStock.length
    ? inStock.map((card) => ({ name: card.name, ...factsOf(card) }))
    : postedProducts(posts).map((name) => ({ name }))
  const seen = new Set(inStock.length ? [] : cards.map(({ name }) => productKey(name)))
  return known.filter(
    ({ name }) => !cardKeysOf(name).some((key) => seen.has(key)) && seen.add(productKey(name)),
  )
}

/** The week's special days on their days, then products and at least one idea on the days that are still free. */
export async function proposeWeekPlan(actor: Actor, now = Date.now()): Promise<WeekPlanAnswer> {
  const { workspaceId, locale } = actor
  const today = turkeyDay(now)
  const posts = listPosts(workspaceId).filter(({ status }) => status !== 'rejected')
  const coming = posts.filter(
    (post) => (isDraft(post.status) || post.status === 'scheduled') && (dayOf(post) ?? '') >= today,
  )
  const comingNames = new Set(coming.flatMap(({ productName }) => cardKeysOf(productName)))
  /** By any of its names: a colleague may have planned the week in the other language. */
  const isComing = (...names: string[]) => names.some((name) => comingNames.has(productKey(name)))

  const momentsOn = momentsOf(workspaceId, now)
  const specialDays = specialDaysOf(workspaceId, today, DAYS_AHEAD)
  const occasions = specialDays
    // Two may fall on one day.
    .filter(({ date }, place) => date !== specialDays[place - 1]?.date)
    .flatMap((day) => {
      const [at] = momentsOn(day.date)
      if (!at || isComing(day.tr, day.en)) return []
      return { title: day[locale], source: 'special' as const, at, write: () => dayText(actor, day) }
    })
    .slice(0, MOST_SPECIAL_DAYS)

  const week = daysBetween('2024-01-01', mondayOf(today)) / 7
  /** Begins where the week before has ended, if each takes so many of the list. */
  function turned<T>(list: T[], taken: number): T[] {
    const step = taken % list.length || 1
    return list.map((_, place) => list[(place + week * step) % list.length]!)
  }
  const known = turned(productsOf(workspaceId, posts), WEEK_PLAN_SIZE - 1)
  const freshProducts = takenLast(known, ({ name }) => isComing(name))
  const products = freshProducts.map((product): Subject => ({
    title: product.name,
    source: 'product',
    write: (at) => productText(actor, product, at, week),
  }))
  const freshIdeas = takenLast(turned(POST_IDEAS, 1), ({ tr, en }) => isComing(tr[0], en[0]))
  const ideas = freshIdeas.map(({ [locale]: [title, text] }): Subject => ({
    title,
    source: 'idea',
    write: () => ideaText(actor, text),
  }))
  const places = WEEK_PLAN_SIZE - occasions.length
  const subjects = [...products.slice(0, places - 1), ...ideas].slice(0, places)

  // Nothing else is proposed for a day of remembrance.
  const closed = new Set([
    ...occasions.map(({ at }) => turkeyDay(Date.parse(at))),
    ...specialDays.filter(isRemembrance).map(({ date }) => date),
  ])
  const busy = new Set(coming.map(dayOf))
  const days = takenLast(
    SPREAD.map((ahead) => addDays(today, ahead)).filter((day) => !closed.has(day)),
    (day) => busy.has(day),
  )
  const moments = days.flatMap((day) => momentsOn(day).slice(0, 1))
  const others = subjects.map((subject, place) => ({ ...subject, at: moments[place % moments.length]! }))

  const proposals = [...occasions, ...others]
    .sort((one, other) => one.at.localeCompare(other.at))
    .map(async ({ title, source, at, write }) => ({
      title: titleOf(title),
      source,
      at,
      caption: await write(at),
    }))
  return { ok: true, proposals: await Promise.all(proposals) }
}

/** One that was stored before counts too: its first answer may have been lost. */
export async function saveWeekPlanDrafts(
  actor: Actor,
  items: WeekPlanProposal[],
): Promise<{ saved: number }> {
  const cards = listCards(actor.workspaceId)
  const drafts = await Promise.all(
    items.map(({ title, source, at, caption }) => {
      const isOf = ({ name, photo }: ProductCard) => photo && titleOf(name) === title
      const card = source === 'product' ? cards.find(isOf) : undefined
      return addCardDraft(actor, { key: `week/${at}/${title}`, title, caption, at }, card)
    }),
  )
  return { saved: new Set(drafts.map(({ id }) => id)).size }
}
