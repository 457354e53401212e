/*
 * Builds the assistant's post ideas as a numbered list in the chat's markup, without asking a
 * provider. The message is searched for a wish, for products and for a special day; what is found
 * becomes ideas of three parts: title, first line and what to show. Ideas for the day come ahead
 * of those for products, and the list is cut to its length only at the end, so the product ideas
 * fill whatever room is left.
 */
import type { Locale } from '#core/config/locale.ts'
import { formatDay, turkeyDay } from '#locale/dates.ts'
import { asSentence, capitalise } from '#locale/letters.ts'
import { type IdeaType, readIdeaPrompt } from '#planning/chat/idea-prompt.ts'
import { isRemembrance, type SpecialDay } from '#planning/special-days/special-day.ts'
import { cardsNamedIn } from '#service/inbox/named-cards.ts'
import { postedProducts } from '#service/planning/posted-products.ts'
import { readyTextOf, specialDaysOf } from '#service/planning/special-days.ts'
import { listPosts } from '#service/posts/posts.ts'
import { listCards } from '#service/products/cards.ts'
import type { WorkspaceId } from '#service/store/owner.ts'
import { readStatement } from '#service/writer/own/statement.ts'
import { type ProductCard, stockState } from '#shopdesk/products/product-card.ts'
import { askedDay, asksForSomeDay } from './asked-day.ts'
import { type Idea, IDEA_TEXTS, PRODUCT_IDEAS } from './idea-texts.ts'
import { withoutMarkup } from './shop-state.ts'

const DAYS_AHEAD = 21

/**
 * writeIdeas takes the first entry as the next day, so the order that specialDaysOf returns
 * matters here.
 */
export const comingDays = (workspaceId: WorkspaceId) =>
  specialDaysOf(workspaceId, turkeyDay(Date.now()), DAYS_AHEAD).filter((day) => !isRemembrance(day))

/** Nobody wants to see how a funeral wreath is made, unless the shop has nothing else. */
function cheeredFirst(cards: ProductCard[]): ProductCard[] {
  const cheered = cards.filter(({ name }) => !readStatement(name, ''))
  return cheered.length > 0 ? cheered : cards
}

/** The products that a text names; else the cards that are not sold out; without cards, the posts' names. */
function productNames(workspaceId: WorkspaceId, text: string): string[] {
  const cards = listCards(workspaceId)
  const named = cardsNamedIn(text, cards)
  // Cards named in the text are taken as they are, even if sold out; both filters apply to the
  // fallback alone.
  const meant = named.length > 0 ? named : cheeredFirst(cards.filter((card) => stockState(card) !== 'out'))
  // The test is on all cards, not on those left after filtering. A shop whose cards are all sold
  // out therefore gets no names, rather than names out of its posts.
  const names = cards.length > 0 ? meant.map(({ name }) => name) : postedProducts(listPosts(workspaceId))
  // Cleaning comes before the Set, so two names that differ only in markup or spacing count once.
  // A name that was nothing but markup ends up empty and is dropped.
  return [...new Set(names.map(withoutMarkup))].filter(Boolean)
}

/** A text for the day, then what else a post can say on it. On a day of remembrance there is the text alone. */
function ideasFor(day: SpecialDay, locale: Locale): Idea[] {
  const texts = IDEA_TEXTS[locale]
  const name = withoutMarkup(day[locale])
  const text = withoutMarkup(readyTextOf(day, locale))
  // The first sentence ends at a mark followed by a space: “Kutlu olsun! Sevgiyle.” gives “Kutlu
  // olsun!”. A text without such a mark is taken whole. withoutMarkup has already turned line
  // breaks into spaces, so the dot can run across them.
  const [firstSentence = text] = /^.+?[.!?](?= )/.exec(text) ?? []
  const kind = isRemembrance(day) ? 'remembrance' : day.kind === 'commercial' ? 'ofDay' : 'ofGreeting'
  const greeting: Idea = [
    `${name} (${formatDay(day.date, locale, 'long')})`,
    firstSentence,
    `${texts[kind]} ${texts.readyText} ${text}`,
  ]
  // The brief is a list parted by commas: its first part is the wish that the greeting covers, and
  // each further part becomes an idea below.
  const [wish, ...others] = (locale === 'tr' ? day.briefTr : day.briefEn).split(', ')
  // A staff day's brief is its text.
  if (isRemembrance(day) || text.startsWith(wish!)) return [greeting]
  // waysToTell is used in turn, and starts over when the brief has more parts than there are ways.
  return [
    greeting,
    ...others.map((what, place): Idea => [
      `${name} · ${capitalise(what, locale)}`,
      `${name}: ${what}.`,
      texts.waysToTell[place % texts.waysToTell.length]!,
    ]),
  ]
}

/** Three ideas, or the generator's five with their first lines. Another `take` brings other ones. */
export function writeIdeas(workspaceId: WorkspaceId, message: string, locale: Locale, take: number): string {
  const texts = IDEA_TEXTS[locale]
  const wish = readIdeaPrompt(message)
  const type: IdeaType = wish?.type ?? 'evergreen'
  const count = wish ? 5 : 3
  const asked = wish?.note ?? message
  const names = productNames(workspaceId, asked)
  const day = askedDay(workspaceId, asked)
  const nextDay = !wish || type === 'trend' ? comingDays(workspaceId)[0] : undefined
  // A day found in the text wins. If the text asks for a day but none was found, the next one is
  // not put in its place.
  const meantDay = day ?? (asksForSomeDay(asked) ? undefined : nextDay)
  const ofDay = meantDay ? ideasFor(meantDay, locale) : []

  const ofProducts = Array.from({ length: count }, (_, place): Idea => {
    // Numbers the ideas on across takes: with a count of 3, take 0 has turns 0 to 2 and take 1 has
    // 3 to 5. It must be a whole number, as it becomes an index.
    const turn = take * count + place
    // Adding `take` shifts names against choices. With three of each, turn 3 would repeat the pair
    // of turn 0, but (3 + 1) % 3 moves on to the second name. Without names the index is NaN, so
    // `name` is undefined and the general wording is used.
    const name = names[(turn + take) % names.length]
    const choices = PRODUCT_IDEAS[type][locale](name ?? texts.anyProduct)
    const [title, ...rest] = choices[turn % choices.length]!
    return [name ? `${title} · ${name}` : title, ...rest]
  })
  const note = wish?.note ? [texts.ofNote(asSentence(withoutMarkup(wish.note), locale))] : []
  // Looks at the asked day only, because comingDays has already left out remembrances.
  const sellsNothing = day !== undefined && isRemembrance(day)
  // A day that was asked for brings all its ideas, while one that merely comes next brings a
  // single one. For a plain message that makes one idea for the day and two for products.
  const ideas = sellsNothing ? ofDay : [...note, ...(day ? ofDay : ofDay.slice(0, 1)), ...ofProducts]

  const lines = ideas.slice(0, count).map(([title, firstLine, whatToShow], place) => {
    const opening = wish ? `${texts.firstLine} “${firstLine}” ` : ''
    return `${place + 1}. **${title}:** ${opening}${whatToShow}`
  })
  return [lines.join('\n'), ...(sellsNothing || names.length > 0 ? [] : [texts.noProducts])].join('\n\n')
}
