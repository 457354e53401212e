/*
 * Turns what a shopkeeper said into a plan of a product card, post drafts, an ad and a calendar
 * note. makePlan first rewrites the text in passes that build on each other, then understand reads
 * the order from its words and lets a provider refine the product and the posts. planFor matches a
 * card, settles times and captions, and returns either the plan or a summary that tells why there
 * are no steps. Nothing is stored here: the card id, the discount's days and the times travel
 * beside the plan for the code that carries out the steps.
 */
import { z } from 'zod'
import { PRODUCT_NAME_MAX } from '#composer/create/generation-input.ts'
import type { VelkoPlan } from '#composer/velko/velko-plan.ts'
import { defineTexts } from '#core/config/locale.ts'
import { addDays, formatDay, formatDayTime, nearOrYear, turkeyDay, wallToInstant } from '#locale/dates.ts'
import { capitalise, shortened } from '#locale/letters.ts'
import { formatMoney, formatPercent, readNumber } from '#locale/numbers.ts'
import { handOverText } from '#platforms/caption/hand-over.ts'
import { cardNotes, type Product } from '#service/planning/draft-texts.ts'
import { momentsOf } from '#service/posts/best-hours.ts'
import { cards } from '#service/products/cards.ts'
import { apartFromCost } from '#service/words/noun-endings.ts'
import { withAmountsInDigits, withoutCorrected } from '#service/words/number-words.ts'
import { NO_POST, refusesPost } from '#service/words/refused-post.ts'
import { findPrice, sumsApart } from '#service/words/said-price.ts'
import { askProviders, materialFor, ownCaption, type Writing } from '#service/words/writing.ts'
import { readAhead } from '#service/writer/notes/read-marks.ts'
import { sortNotes } from '#service/writer/notes/sort-notes.ts'
import { lines } from '#service/writer/own/lines.ts'
import { daysText } from '#shopdesk/products/day-discounts.ts'
import { factsOf } from '#shopdesk/products/product-card.ts'
import { inTurkish } from './english-order.ts'
import { withNewPrice } from './new-price.ts'
import { isCommand, type Order, readOrder, SHARES_MAX, withoutCommands } from './read-order.ts'
import { type When, withDates, withoutTimes } from './read-times.ts'
import { onlyCardFor } from './spoken-names.ts'

/** A plan with what its steps need and its card does not show. */
export interface FullPlan {
  plan: VelkoPlan
  productName: string
  /**
   * Unset where neither the subject nor the order leads to a card.
   */
  cardId?: string
  /** On which alone its discount holds. */
  discountDays: string[]
  /** The wished time of each share, as an ISO instant. */
  times: (string | null)[]
  /**
   * Today where the order has no note, and empty in a plan without steps.
   */
  noteDay: string
}

/**
 * Quoted when an order is not understood. The tests send them back as orders and expect a
 * discount, a post and a note, so a new wording must stay readable.
 */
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
    prices: (said: string, onCard: string) => `Paylaşımda ${said}, kartta ${onCard} yazıyor.`,
    onCard: 'Kartın fiyatını Ürünler sayfasında değiştirebilirsin.',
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
    prices: (said: string, onCard: string) => `The post says ${said}, the card ${onCard}.`,
    onCard: 'You can change the card’s price on the Products page.',
  },
})

/** What is to be done is read from the order's own words. A provider knows better what it is about, and when. */
function askForPosts(writing: Writing, order: string, today: string) {
  // A null or malformed value becomes undefined instead of failing the whole answer, and
  // understand then falls back to the day in the order's words.
  const day = z.iso.date().optional().catch(undefined)
  // Precision -1 means hours and minutes only: "14:30" passes, "14:30:00" becomes undefined.
  const time = z.iso.time({ precision: -1 }).optional().catch(undefined)
  return askProviders(writing, {
    task: `Read a shopkeeper's order; today is ${formatDay(today, 'en', 'weekday')} (${today}). Name its product, and plan only the posts that it asks for, each with an Instagram caption. Use null where it names no day or time.`,
    facts: { order },
    example: { subject: 'without endings', shares: [{ day: 'YYYY-MM-DD', time: 'HH:MM', caption: '…' }] },
    shape: ({ caption }) =>
      z.object({ subject: z.string(), shares: z.array(z.object({ day, time, caption })).max(SHARES_MAX) }),
  })
}

/** A provider is asked about products only, and a time that the words leave open stays open. */
async function understand(writing: Writing, told: string, today: string): Promise<Order> {
  const turkish = inTurkish(told, writing.locale)
  const order = readOrder(turkish, today, cards.list(writing.workspaceId))
  // Half in Turkish it would be no message.
  if (order.isMessage || order.isSeveral) return turkish === told ? order : { ...order, subject: '' }
  // The provider gets the order as it was told, not the text with Turkish words put in.
  const asked = await askForPosts(writing, told, today)
  if (!asked) return order
  // A discount is for the product that it was surely said of.
  const subject = order.discountPercent ? order.subject : asked.subject
  // The first share read from the words fills the gaps of each planned post. With Tuesday in the
  // words and only "14:30" in the answer, the post is for Tuesday 14:30.
  const [own] = order.shares
  const shares = asked.shares.map(({ day = own?.day, time = own?.time, caption }) => {
    return { day, time, caption, isOpen: own?.isOpen }
  })
  // Discount, ad and note stay as the words gave them, whatever the provider answers.
  return { ...order, subject, shares }
}

/** The named time, else the best hour of the named day, else the next best hour. None where it is open or has passed. */
function timeOf({ workspaceId }: Writing, { day, time, isOpen }: When, now: number): string | null {
  // Without a day, today is tried before tomorrow. At ten in the morning "07:00" has passed, so
  // tomorrow's 07:00 is taken. With a named day there is no second try, and a passed time gives
  // null.
  const days = day ? [day] : [turkeyDay(now), addDays(turkeyDay(now), 1)]
  const momentsOn = momentsOf(workspaceId, now)
  const moments = days.flatMap((each) => (time ? (wallToInstant(`${each}T${time}`) ?? []) : momentsOn(each)))
  return (!isOpen && moments.find((moment) => Date.parse(moment) > now)) || null
}

/** The summary says why there are no steps. */
const noPlan = (summary: string): FullPlan => {
  return { plan: { summary, shares: [] }, productName: '', discountDays: [], times: [], noteDay: '' }
}

/**
 * What the posts tell of a product. The card's price would stand beside the one that was said, or that was to be hidden,
 * but not beside a courier's. Nor is the card's own discount taken off a price that was said.
 */
function notesFor({ locale }: Writing, product: Product, ordered: string, order: Order, onlyThen: string) {
  const { told, wishes, without } = sortNotes(ordered)
  // Both texts go through the same reading. The whole order decides whether the card's price has
  // to step back, and the told part supplies what the posts print.
  const [said, open] = [ordered, told].map((words) => {
    const { own, beside } = sumsApart(withoutCommands(withoutTimes(inTurkish(words, locale)).rest), {
      color: null,
      ...product,
    })
    return { price: findPrice(own), beside }
  })
  const priceTl = said!.price || without.includes('price') ? undefined : product.priceTl
  // A card of 15 TL with 10% off, told at 30 TL, brings neither number into the facts. A discount
  // in the order itself stays.
  const discountPercent = order.discountPercent ?? (said!.price ? undefined : product.discountPercent)
  const facts = cardNotes({ ...product, priceTl, discountPercent }, locale)
  const days = onlyThen && TEXTS[locale].onlyThen(onlyThen)
  // By itself the "sadece" of an order is no wish.
  const manner = wishes.filter((wish) => !sortNotes(wish).told)
  const { price, beside } = open!
  // Of "simit 15 değil 30" nobody said "lira".
  const words = price?.words.replace(/^\d[\d.,]*$/, '$& TL') ?? ''
  const notes = lines(facts, words, ...beside, days, ...manner)
  return { notes, newPrice: readNumber(price?.amount || words) }
}

/** The steps of an order, and a summary that names them. */
function planFor(
  writing: Writing,
  order: Order & { isRefused?: boolean },
  { ordered, beside, wantsOnCard }: ReturnType<typeof withNewPrice>,
  now: number,
): FullPlan {
  const { workspaceId, locale } = writing
  const texts = TEXTS[locale]
  const { subject, discountPercent, discountDays, wantsCard, wantsAd, note } = order
  const card = onlyCardFor(cards.list(workspaceId), subject)
  // The card's name wins over the spoken one. Without a card the subject itself names the product.
  const product = capitalise(card?.name ?? subject, locale)
  const discount = discountPercent && texts.discount(formatPercent(discountPercent, locale))
  const onlyThen = daysText(discountDays, locale)
  const noteDay = note?.day ?? turkeyDay(now)
  // A step that was not asked for is falsy and drops out, so an empty list below means that
  // nothing is to be done.
  const steps = [
    wantsCard && (card ? texts.card : texts.newCard),
    discount && (onlyThen ? `${discount} (${texts.only(onlyThen)})` : discount),
    order.shares.length > 0 && texts.shares(order.shares.length),
    wantsAd && texts.ad,
    note && texts.note(formatDay(noteDay, locale, nearOrYear(noteDay, 'weekday', now))),
  ].filter(Boolean)
  if (order.isSeveral) return noPlan(texts.oneAtATime)
  const facts = { name: product, ...(card && factsOf(card)) }
  const { notes, newPrice } = order.isMessage
    ? { notes: '' }
    : notesFor(writing, facts, ordered, order, onlyThen)
  // With 15 TL on the card, 12 is another price and 15 is not. A card without a price has nothing
  // to differ from.
  const isOtherPrice = newPrice && card?.priceTl && newPrice !== card.priceTl
  if (card && (isOtherPrice || wantsOnCard) && steps.length === 0) return noPlan(texts.onCard)
  if (order.isRefused && steps.length === 0) return noPlan(NO_POST[locale])
  // This catches each order without steps, so the two more exact answers above must come first.
  if (!product || steps.length === 0) return noPlan(texts.notUnderstood)
  if (note?.isOpen) return noPlan(texts.whichDay)

  // The place of a share goes along as its take, and a draft without a time is written as of now.
  const drafts = order.shares.map(({ caption, ...wish }, take) => {
    const at = timeOf(writing, wish, now)
    const own = ownCaption(
      materialFor(writing, {
        product,
        notes: lines(notes, withDates(beside.join('\n'), turkeyDay(now))),
        take,
        date: new Date(at ?? now),
      }),
    )
    const when = at ? formatDayTime(at, locale, nearOrYear(at, 'weekday', now)) : undefined
    // A provider's caption replaces the text alone. What else the own caption holds is kept.
    return { at, when, caption: handOverText({ ...own, caption: caption ?? own.caption }).trim() }
  })
  // Stands in the same order as the plan's shares, so a time and its share have the same index.
  const times = drafts.map(({ at }) => at)
  const productName = shortened(product, PRODUCT_NAME_MAX)
  const summary = [
    texts.summary(order.isMessage ? `“${productName}”` : productName, steps.join(', ')),
    isOtherPrice && texts.prices(formatMoney(newPrice, locale), formatMoney(card.priceTl!, locale)),
    card && wantsOnCard && texts.onCard,
    times.includes(null) && texts.openTime,
  ]
  const plan: VelkoPlan = {
    summary: summary.filter(Boolean).join(' '),
    tarvik: wantsCard ? { productName, discountPercent } : undefined,
    shares: drafts.map(({ when, caption }) => ({ when, caption })),
    ads: wantsAd ? { name: productName } : undefined,
    radar: note && { title: [productName, discount].filter(Boolean).join(': ') },
  }
  // A message has a sentence for its subject, which may match no card, so the card found while
  // reading the order is the fallback.
  return { plan, productName, cardId: card?.id ?? order.cardId, discountDays, times, noteDay }
}

export async function makePlan(writing: Writing, text: string, now: number): Promise<FullPlan> {
  await readAhead(text)
  // In plain letters "şalı" is a Tuesday.
  const said = text.replace(/(?<!\p{L})(şal)(?=ı(?!\p{L}))/giu, '$1’')
  // Works from the inside out. Amounts must be digits before withNewPrice runs, because its
  // patterns look for digits: "12 TL’ye indir" becomes "12 TL,".
  const priced = withNewPrice(withoutCorrected(apartFromCost(withAmountsInDigits(said))))
  const { told, wishes } = sortNotes(priced.ordered)
  // "Fiyat yazma" is no part of a name, but "bunu duyur" is the task.
  const task = [told, ...wishes.filter(isCommand)].join(' ')
  // Only the task is read as an order. planFor still gets the whole priced text, because a sum
  // that is to be hidden must be known there.
  const order = await understand(writing, task, turkeyDay(now))
  // A refused post empties the shares and leaves the other steps, so a discount in the same order
  // is still prepared.
  return planFor(writing, refusesPost(text) ? { ...order, shares: [], isRefused: true } : order, priced, now)
}
