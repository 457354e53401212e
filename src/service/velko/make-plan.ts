import { z } from 'zod'
import { PRODUCT_NAME_MAX } from '#composer/create/generation-input.ts'
import type { VelkoPlan } from '#composer/velko/velko-plan.ts'
import { defineTexts } from '#core/config/locale.ts'
import {
  addDays,
  formatDay,
  formatDayTime,
  isDay,
  isDayTime,
  turkeyDay,
  wallToInstant,
} from '#locale/dates.ts'
import { capitalise, plainLetters, shortened } from '#locale/letters.ts'
import { formatPercent } from '#locale/numbers.ts'
import { handOverText } from '#platforms/caption/hand-over.ts'
import { notesOf, type Product } from '#service/planning/draft-texts.ts'
import { specialDaysOf } from '#service/planning/special-days.ts'
import { momentsOf } from '#service/posts/best-hours.ts'
import { cards } from '#service/products/cards.ts'
import { apartFromCost } from '#service/words/noun-endings.ts'
import { withAmountsInDigits, withoutCorrected } from '#service/words/number-words.ts'
import { findPrice } from '#service/words/said-price.ts'
import { askProviders, materialFor, ownCaption, type Writing } from '#service/words/writing.ts'
import { readAhead } from '#service/writer/notes/read-marks.ts'
import { IS_COST, sortNotes } from '#service/writer/notes/sort-notes.ts'
import { daysText } from '#shopdesk/products/day-discounts.ts'
import { factsOf, type ProductCard } from '#shopdesk/products/product-card.ts'
import { inTurkish } from './english-order.ts'
import { isCommand, type Order, readOrder, SHARES_MAX } from './read-order.ts'
import { type When, withoutTimes } from './read-times.ts'
import { withSpecialDates } from './special-dates.ts'
import { cardsSaidIn, onlyCardFor } from './spoken-names.ts'

/** A plan with what its steps need and its card does not show. */
export interface FullPlan {
  plan: VelkoPlan
  productName: string
  cardId?: string
  /** On which alone its discount holds. */
  discountDays: string[]
  /** The wished time of each share, as an ISO instant. */
  times: (string | null)[]
  noteDay: string
}

const EXAMPLES = {
  tr: '“Susamlı simit için yüzde 10 indirim yap, yarın paylaş, takvime not düş.”',
  en: '“Take 10% off the sesame simit, share it tomorrow, and add a note to the calendar.”',
}
const TEXTS = defineTexts({
  tr: {
    notUnderstood: `Ne yapmamı istediğini anlayamadım. Ürünü ve işi birlikte söyle: ${EXAMPLES.tr}`,
    oneAtATime: `Bir seferde tek ürün ve tek indirim hazırlayabilirim. Her birini ayrı söyle: ${EXAMPLES.tr}`,
    summary: (name: string, steps: string) => `${name} için hazırladıklarım: ${steps}.`,
    discount: (percent: string) => `${percent} indirim`,
    only: (days: string) => `yalnız ${days}`,
    onlyThen: (days: string) => `İndirim yalnız ${days} geçerli`,
    card: 'ürün kartı',
    newCard: 'yeni ürün kartı (fiyatsız)',
    shares: (count: number) => `${count} paylaşım taslağı`,
    ad: 'reklam taslağı',
    note: (day: string) => `takvim notu (${day})`,
    whichDay: 'Takvim notunun gününü anlayamadım. Günüyle birlikte yeniden söyle: “5 Ocak”.',
    openTime: 'Paylaşım zamanını taslağın sayfasında seç.',
  },
  en: {
    notUnderstood: `I did not understand what to do. Name the product and the task: ${EXAMPLES.en}`,
    oneAtATime: `I can prepare one product and one discount at a time. Tell me each by itself: ${EXAMPLES.en}`,
    summary: (name: string, steps: string) => `Prepared for ${name}: ${steps}.`,
    discount: (percent: string) => `${percent} off`,
    only: (days: string) => `only on ${days}`,
    onlyThen: (days: string) => `The discount is only for ${days}`,
    card: 'product card',
    newCard: 'new product card (no price)',
    shares: (count: number) => (count === 1 ? '1 post draft' : `${count} post drafts`),
    ad: 'ad draft',
    note: (day: string) => `calendar note (${day})`,
    whichDay: 'I did not understand the day of the calendar note. Tell me again, as in “in 5 days”.',
    openTime: 'Choose the time on the draft’s page.',
  },
})

const optional = <Value>(shape: z.ZodType<Value>) => shape.nullish().transform((value) => value ?? undefined)

function askForOrder(
  writing: Writing,
  said: string,
  today: string,
): Promise<Omit<Order, 'discountDays' | 'isSeveral'> | undefined> {
  const day = optional(z.string().refine((text) => isDay(text) && text >= today))
  const time = optional(z.string().refine(isDayTime))
  return askProviders(writing, {
    task: `Read a shopkeeper's order; today is ${formatDay(today, 'en', 'weekday')} (${today}). Plan only what it asks for, and use null, false or [] for the rest. "wantsCard" is for a discount or a new product, "note" for the calendar.`,
    facts: { order: said },
    example: {
      subject: 'the product, without endings',
      wantsCard: false,
      discountPercent: null,
      shares: [{ day: 'YYYY-MM-DD', time: 'HH:MM', caption: 'an Instagram caption' }],
      wantsAd: false,
      note: { day: 'YYYY-MM-DD' },
    },
    shape: ({ caption }) =>
      z.object({
        subject: z.string().trim(),
        wantsCard: z.boolean(),
        discountPercent: optional(z.number()),
        shares: z.array(z.object({ day, time, caption })).max(SHARES_MAX),
        wantsAd: z.boolean(),
        note: optional(z.object({ day })),
      }),
  })
}

/** A provider is asked about products only, and a time that the words leave open stays open. */
async function understand(writing: Writing, told: string, today: string, card?: ProductCard): Promise<Order> {
  const { workspaceId, locale } = writing
  const turkish = inTurkish(told, locale)
  const read = (words: string) => readOrder(words, today, cards.list(workspaceId), card)
  const order = read(withSpecialDates(turkish, specialDaysOf(workspaceId, today, 365)))
  if (order.isMessage || order.isSeveral) {
    // It keeps the name of its special day, and half in Turkish it would be no message.
    const { subject } = read(turkish)
    return { ...order, subject: turkish === told || told.includes(subject) ? subject : '' }
  }
  const asked = await askForOrder(writing, told, today)
  // No other percentage than the one that was surely said for the product.
  if (!asked || asked.discountPercent !== order.discountPercent) return order
  return { ...order, ...asked, shares: asked.shares.map((share) => ({ ...order.shares[0], ...share })) }
}

/** The named time, else the best hour of the named day, else the next best hour. None where it is open or has passed. */
function timeOf({ workspaceId }: Writing, { day, time, isOpen }: When, now: number): string | null {
  const days = day ? [day] : [turkeyDay(now), addDays(turkeyDay(now), 1)]
  const moments = days.flatMap(
    time ? (each) => wallToInstant(`${each}T${time}`) ?? [] : momentsOf(workspaceId, now),
  )
  return (!isOpen && moments.find((moment) => Date.parse(moment) > now)) || null
}

/** The summary says why there are no steps. */
const noPlan = (summary: string): FullPlan => {
  return { plan: { summary, shares: [] }, productName: '', discountDays: [], times: [], noteDay: '' }
}

/** What the posts tell of a product. The card's price would stand beside the one that was said, or that was to be hidden. */
function notesFor({ locale }: Writing, product: Product, ordered: string, onlyThen: string): string {
  const { told, wishes, without } = sortNotes(ordered)
  const [said, price] = [ordered, told].map((words) => findPrice(withoutTimes(inTurkish(words, locale)).rest))
  // "Gelişi 80 TL" is no price for customers.
  const isOther = price || (said && (said.isOpen || !IS_COST.test(plainLetters(said.before))))
  const priceTl = isOther || without.includes('price') ? undefined : product.priceTl
  const card = notesOf({ ...product, priceTl }, locale)
  const days = onlyThen && TEXTS[locale].onlyThen(onlyThen)
  return [card, price?.words, days, ...wishes].filter(Boolean).join('\n')
}

/** The steps of an order, and a summary that names them. */
function planFor(writing: Writing, order: Order, ordered: string, now: number, card?: ProductCard): FullPlan {
  const { locale } = writing
  const texts = TEXTS[locale]
  const { discountPercent, discountDays, wantsCard, wantsAd, note } = order
  const product = capitalise((!order.isMessage && card?.name) || order.subject, locale)
  const discount = discountPercent && texts.discount(formatPercent(discountPercent, locale))
  const onlyThen = daysText(discountDays, locale)
  const noteDay = note?.day ?? turkeyDay(now)
  const steps = [
    wantsCard && (card ? texts.card : texts.newCard),
    discount && (onlyThen ? `${discount} (${texts.only(onlyThen)})` : discount),
    order.shares.length > 0 && texts.shares(order.shares.length),
    wantsAd && texts.ad,
    note && texts.note(formatDay(noteDay, locale, 'weekday')),
  ].filter(Boolean)
  if (!product || steps.length === 0) return noPlan(texts.notUnderstood)
  if (note?.isOpen) return noPlan(texts.whichDay)

  const facts = { name: product, ...(card && factsOf(card)), ...(discountPercent && { discountPercent }) }
  const notes = order.isMessage ? '' : notesFor(writing, facts, ordered, onlyThen)
  const drafts = order.shares.map(({ caption, ...when }, take) => {
    const at = timeOf(writing, when, now)
    const own = ownCaption(materialFor(writing, { product, notes, take, date: new Date(at ?? now) }))
    return { at, caption: handOverText({ ...own, caption: caption ?? own.caption }).trim() }
  })
  const times = drafts.map(({ at }) => at)
  const productName = shortened(product, PRODUCT_NAME_MAX)
  const summary = texts.summary(order.isMessage ? `“${productName}”` : productName, steps.join(', '))
  const plan: VelkoPlan = {
    summary: times.includes(null) ? `${summary} ${texts.openTime}` : summary,
    tarvik: wantsCard ? { productName, discountPercent } : undefined,
    shares: drafts.map(({ at, caption }) => ({
      when: at ? formatDayTime(at, locale, 'weekday') : undefined,
      caption,
    })),
    ads: wantsAd ? { name: productName } : undefined,
    radar: note && { title: [productName, discount].filter(Boolean).join(': ') },
  }
  return { plan, productName, cardId: card?.id, discountDays, times, noteDay }
}

export async function makePlan(writing: Writing, text: string, now: number): Promise<FullPlan> {
  await readAhead(text)
  const ordered = withoutCorrected(apartFromCost(withAmountsInDigits(text)))
  const shopCards = cards.list(writing.workspaceId)
  const [named, second] = cardsSaidIn(shopCards, inTurkish(ordered, writing.locale))
  const { told, asked, wishes } = sortNotes(ordered)
  // "Fiyat yazma" is no part of a name, but "bunu duyur" is the task.
  const order = await understand(writing, wishes.some(isCommand) ? asked : told, turkeyDay(now), named)
  // A plan has one product, which must not get what was meant for another.
  if (second || order.isSeveral) return noPlan(TEXTS[writing.locale].oneAtATime)
  const card = order.isMessage ? named : onlyCardFor(shopCards, order.subject)
  return planFor(writing, order, ordered, now, card)
}
