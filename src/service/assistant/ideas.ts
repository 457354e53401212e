import type { Locale } from '#core/config/locale.ts'
import { formatDay, turkeyDay } from '#locale/dates.ts'
import { asSentence, plainLetters } from '#locale/letters.ts'
import { type IdeaType, readIdeaPrompt } from '#planning/chat/idea-prompt.ts'
import { isRemembrance, type SpecialDay } from '#planning/special-days/special-day.ts'
import { cardsNamedIn } from '#service/inbox/named-cards.ts'
import { postedProducts } from '#service/planning/posted-products.ts'
import { specialDaysOf } from '#service/planning/special-days.ts'
import { listPosts } from '#service/posts/posts.ts'
import { listCards } from '#service/products/cards.ts'
import type { WorkspaceId } from '#service/store/owner.ts'
import { stockState } from '#shopdesk/products/product-card.ts'
import { type Idea, IDEA_TEXTS, PRODUCT_IDEAS } from './idea-texts.ts'
import { withoutMarkup } from './shop-state.ts'

const DAYS_AHEAD = 21

export function comingDays(workspaceId: WorkspaceId, daysAhead = DAYS_AHEAD) {
  return specialDaysOf(workspaceId, turkeyDay(Date.now()), daysAhead).filter((day) => !isRemembrance(day))
}

/** The products that a text names; else the cards that are not sold out; without cards, the posts' names. */
function productNames(workspaceId: WorkspaceId, text: string): string[] {
  const cards = listCards(workspaceId)
  const named = cardsNamedIn(text, cards)
  const meant = named.length > 0 ? named : cards.filter((card) => stockState(card) !== 'out')
  const names = cards.length > 0 ? meant.map(({ name }) => name) : postedProducts(listPosts(workspaceId))
  return [...new Set(names.map(withoutMarkup))].filter(Boolean)
}

/** Of the day that the text names, "Sevgililer Günü'nde", else of the next one. */
function dayIdea(workspaceId: WorkspaceId, text: string, locale: Locale): Idea | undefined {
  const isNamed = (day: SpecialDay) =>
    [day.tr, day.en].some((name) => plainLetters(text).includes(plainLetters(name)))
  const day = comingDays(workspaceId, 365).find(isNamed) ?? comingDays(workspaceId)[0]
  if (!day) return undefined
  const ideaOf = IDEA_TEXTS[locale][day.kind === 'commercial' ? 'ofDay' : 'ofGreeting']
  const [title, ...rest] = ideaOf(withoutMarkup(day[locale]))
  return [`${title} (${formatDay(day.date, locale, 'long')})`, ...rest]
}

/** Three ideas, or the generator's five with their first lines. Another `take` brings other ones. */
export function writeIdeas(workspaceId: WorkspaceId, message: string, locale: Locale, take: number): string {
  const texts = IDEA_TEXTS[locale]
  const wish = readIdeaPrompt(message)
  const type: IdeaType = wish?.type ?? 'evergreen'
  const count = wish ? 5 : 3
  const names = productNames(workspaceId, wish?.note ?? message)

  const ofProducts = Array.from({ length: count }, (_, place): Idea => {
    const turn = take * count + place
    const name = names[(turn + take) % names.length]
    const choices = PRODUCT_IDEAS[type][locale](name ?? texts.anyProduct)
    const [title, ...rest] = choices[turn % choices.length]!
    return [name ? `${title} · ${name}` : title, ...rest]
  })
  const ideas = [
    wish?.note ? texts.ofNote(asSentence(withoutMarkup(wish.note), locale)) : undefined,
    !wish || type === 'trend' ? dayIdea(workspaceId, message, locale) : undefined,
    ...ofProducts,
  ].filter((idea) => idea !== undefined)

  const lines = ideas.slice(0, count).map(([title, firstLine, whatToShow], place) => {
    const opening = wish ? `${texts.firstLine} “${firstLine}” ` : ''
    return `${place + 1}. **${title}:** ${opening}${whatToShow}`
  })
  return [lines.join('\n'), ...(names.length > 0 ? [] : [texts.noProducts])].join('\n\n')
}
