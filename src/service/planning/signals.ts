/*
 * Finds what is worth posting about today, special days close by and products running low, and
 * offers it as a card, as a post draft or as an ad. All three start from noticed, so they agree on
 * what the day allows. Special days go before stock. The post draft is stored under a key made of
 * the day, which the card uses to see whether it exists already.
 */
import { Refusal } from '#core/operations/refusal.ts'
import { addDays, daysBetween, formatDay, turkeyDay } from '#locale/dates.ts'
import type { RadarCard, RadarSignal } from '#planning/signals/radar.ts'
import { isRemembrance, type SpecialDay } from '#planning/special-days/special-day.ts'
import type { Actor } from '#service/accounts/actor.ts'
import { adDraftPath } from '#service/family/ad-draft.ts'
import { momentsOf } from '#service/posts/best-hours.ts'
import { addDraft, findDraft } from '#service/posts/drafts.ts'
import { addCardDraft } from '#service/posts/picture-draft.ts'
import { listCards } from '#service/products/cards.ts'
import type { WorkspaceId } from '#service/store/owner.ts'
import { cardLabel, factsOf, type ProductCard, stockState } from '#shopdesk/products/product-card.ts'
import { dayText, productText } from './draft-texts.ts'
import { specialDaysOf } from './special-days.ts'

const DAYS_AHEAD = 7
const MOST_CARDS = 3

const NO_SIGNAL = { tr: 'Bugün için sinyal yok.', en: 'There is no signal for today.' }
const NO_AD = { tr: 'Bugünün sinyallerinden reklam çıkmaz.', en: 'No ad can be made of today’s signals.' }

interface Noticed {
  days: SpecialDay[]
  lowCards: ProductCard[]
}

/** On a day of remembrance nothing is offered for sale. */
function noticed(workspaceId: WorkspaceId, today: string): Noticed {
  const days = specialDaysOf(workspaceId, today, DAYS_AHEAD)
  // Only a remembrance that falls on today silences the rest, other special days included. One
  // that is still ahead stays among the signals, and the low cards with it.
  const remembered = days.filter((day) => day.date === today && isRemembrance(day))
  if (remembered.length > 0) return { days: remembered, lowCards: [] }
  return {
    days,
    lowCards: listCards(workspaceId)
      .filter((card) => stockState(card) === 'low')
      .slice(0, MOST_CARDS),
  }
}

/**
 * Skips remembrances that are still ahead, so the next special day or the first low card becomes
 * the subject. Undefined means that no ad can be made.
 */
const adSubjectOf = ({ days, lowCards }: Noticed) =>
  days.find((day) => !isRemembrance(day))?.tr ?? lowCards[0]?.name

const draftKey = (today: string) => `signal/${today}`

function daySignal({ date, tr }: SpecialDay, today: string): RadarSignal {
  const ahead = daysBetween(today, date)
  // 0 days ahead reads "bugün" and 1 reads "yarın"; from 2 on the list has no entry and the date
  // is written out.
  const detail = ['bugün', 'yarın'][ahead] ?? formatDay(date, 'tr', 'weekday')
  return { kind: 'special-day', day: date, title: tr, source: 'Özel gün', detail }
}

function stockSignal(card: ProductCard, today: string): RadarSignal {
  return {
    kind: 'low-stock',
    day: today,
    title: cardLabel(card),
    source: 'Stok',
    detail: `${card.stockCount} adet kaldı`,
  }
}

export function radarCardOf(workspaceId: WorkspaceId, now = Date.now()): RadarCard {
  const today = turkeyDay(now)
  const found = noticed(workspaceId, today)
  const signals = [
    ...found.days.map((day) => daySignal(day, today)),
    ...found.lowCards.map((card) => stockSignal(card, today)),
  ]
  // A draft made earlier today takes the place of the invitation to make one. With neither draft
  // nor signal the suggestion is undefined.
  const draft = findDraft(workspaceId, draftKey(today))
  const suggestion = draft
    ? `“${draft.productName}” taslağı Gönderiler’de seni bekliyor.`
    : signals[0] && `“${signals[0].title}” için bir gönderi hazırlayabilirsin.`
  return { enabled: true, signals, suggestion, ads: adSubjectOf(found) !== undefined }
}

/** Of the first signal, and one a day. */
export async function draftPostFromSignal(actor: Actor, now = Date.now()): Promise<{ postId: string }> {
  const { workspaceId, locale } = actor
  const today = turkeyDay(now)
  const key = draftKey(today)
  // No provider is paid for a text that would not be stored.
  const known = findDraft(workspaceId, key)
  // Two requests at once can both get past this point, since the text is awaited further down. The
  // shared key then has to keep the drafts to one.
  if (known) return { postId: known.id }

  const {
    days: [day],
    lowCards: [card],
  } = noticed(workspaceId, today)
  const momentsOn = momentsOf(workspaceId, now)
  if (day) {
    // May be undefined when the day has no moment to offer; the draft is then made without a time.
    const [at] = momentsOn(day.date)
    return { postId: addDraft(actor, { key, title: day[locale], caption: await dayText(actor, day), at }).id }
  }
  if (!card) throw new Refusal(NO_SIGNAL, 409)
  // Today's moments come before tomorrow's, so the first one wins. If there is none, the text is
  // written for today and the draft gets no time.
  const [at] = [today, addDays(today, 1)].flatMap(momentsOn)
  const caption = await productText(actor, { name: card.name, ...factsOf(card) }, at ?? today)
  return { postId: (await addCardDraft(actor, { key, title: card.name, caption, at }, card)).id }
}

export function draftAdFromSignal({ workspaceId, locale }: Actor, now = Date.now()): { url: string } {
  // Works from today's signals afresh and does not look at the stored draft, so an ad can be asked
  // for before or after the post.
  const signal = adSubjectOf(noticed(workspaceId, turkeyDay(now)))
  if (!signal) throw new Refusal(NO_AD, 409)
  return { url: adDraftPath({ signal }, locale) }
}
