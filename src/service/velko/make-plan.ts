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
import { capitalise, plainLetters } from '#locale/letters.ts'
import { formatPercent } from '#locale/numbers.ts'
import { handOverText } from '#platforms/caption/hand-over.ts'
import { notesOf } from '#service/planning/draft-texts.ts'
import { specialDaysOf } from '#service/planning/special-days.ts'
import { momentsOf } from '#service/posts/best-hours.ts'
import { cards } from '#service/products/cards.ts'
import { apartFromCost } from '#service/words/noun-endings.ts'
import { withAmountsInDigits, withoutCorrected } from '#service/words/number-words.ts'
import { findPrice } from '#service/words/said-price.ts'
import { askProviders, materialFor, ownCaption, type Writing } from '#service/words/writing.ts'
import { readAhead } from '#service/writer/notes/read-marks.ts'
import { IS_COST, nameToTell, sortNotes } from '#service/writer/notes/sort-notes.ts'
import { inventionIn } from '#service/writer/truth/invention.ts'
import { withoutSecrets } from '#service/writer/truth/told.ts'
import { daysText } from '#shopdesk/products/day-discounts.ts'
import { factsOf } from '#shopdesk/products/product-card.ts'
import { inTurkish } from './english-order.ts'
import {
  isTakenBack,
  namesSeveralDiscounts,
  type Order,
  readDiscountDays,
  readOrder,
  SHARES_MAX,
} from './read-order.ts'
import { readDays } from './read-times.ts'
import { findOffer } from './said-offer.ts'
import { withSpecialDates } from './special-dates.ts'
import { cardEndingIn, cardsSaidIn, withoutName } from './spoken-names.ts'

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
    openTime: 'Paylaşım zamanını taslağın sayfasında seç.',
    fromNow: 'İndirim, ürün taslağını onayladığın an başlar.',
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
    openTime: 'Choose the time on the draft’s page.',
    fromNow: 'The discount starts as soon as you approve the product.',
  },
})

const optional = <Value>(shape: z.ZodType<Value>) => shape.nullish().transform((value) => value ?? undefined)

function askForOrder(writing: Writing, said: string, today: string): Promise<Order | undefined> {
  const day = optional(z.string().refine((text) => isDay(text) && text >= today))
  const time = optional(z.string().refine(isDayTime))
  const percent = z
    .int()
    .min(1)
    .max(99)
    .refine((value) => !inventionIn(`%${value}`, said))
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
        discountPercent: optional(percent),
        shares: z.array(z.object({ day, time, caption })).max(SHARES_MAX),
        wantsAd: z.boolean(),
        note: optional(z.object({ day })),
      }),
  })
}

/** "Merve hanıma yaptık ismini yazma" names nothing to share, but "dana kıyma" does. */
const ENDS_IN_REQUEST = /[mny][iu] \p{L}+m[ae]$/u

/**
 * In "ahmet usta yarın izinli onu yazma, balatayı cuma paylaş" only what may be told is the order. But no step is lost
 * where it was taken for a secret.
 */
function withLostSteps(told: Order, whole: Order, ordered: string): Order {
  const isRequest = ENDS_IN_REQUEST.test(plainLetters(whole.subject))
  return {
    subject: told.subject || (isRequest ? '' : nameToTell(whole.subject, ordered)),
    wantsCard: told.wantsCard || whole.wantsCard,
    discountPercent: told.discountPercent ?? whole.discountPercent,
    shares: told.shares.length > 0 ? told.shares : whole.shares,
    wantsAd: told.wantsAd || whole.wantsAd,
    note: told.note ?? whole.note,
  }
}

/** Also one that was taken for a secret, or the card's old one would be told. "Gelişi 80 TL" is none for customers. */
function namesPrice(said: string): boolean {
  const price = findPrice(said)
  return price !== undefined && (price.isOpen || !IS_COST.test(plainLetters(price.before)))
}

/** The named time, else the best hour of the named day, else the next best hour. None where that is open or has passed. */
function timeOf(
  { workspaceId }: Writing,
  { day, time, isOpen }: Order['shares'][number],
  now: number,
): string | null {
  const days = day ? [day] : [turkeyDay(now), addDays(turkeyDay(now), 1)]
  const moments = days.flatMap(
    time ? (each) => wallToInstant(`${each}T${time}`) ?? [] : momentsOf(workspaceId, now),
  )
  return (!isOpen && moments.find((moment) => Date.parse(moment) > now)) || null
}

/** A share's text with its hashtags. Where the order brought no caption, we write one. */
function shareText(writing: Writing, told: Parameters<typeof materialFor>[1], caption?: string): string {
  const own = ownCaption(materialFor(writing, told))
  return handOverText({ ...own, caption: caption ?? own.caption }).trim()
}

/** Each share's text, and the time that is wished for it. */
function writeShares(
  writing: Writing,
  shares: Order['shares'],
  product: { product: string; notes: string },
  now: number,
): { times: FullPlan['times']; shares: VelkoPlan['shares'] } {
  const times = shares.map((share) => timeOf(writing, share, now))
  const written = shares.map(({ caption }, take) => {
    const at = times[take]
    return {
      when: at ? formatDayTime(at, writing.locale, 'weekday') : undefined,
      caption: shareText(writing, { ...product, date: new Date(at ?? now), take }, caption),
    }
  })
  return { times, shares: written }
}

/** A plan without steps, whose summary says why there are none. */
const noPlan = (summary: string, today: string): FullPlan => ({
  plan: { summary, shares: [] },
  productName: '',
  discountDays: [],
  times: [],
  noteDay: today,
})

export async function makePlan(writing: Writing, text: string, now: number): Promise<FullPlan> {
  await readAhead(text)
  const { workspaceId, locale } = writing
  const texts = TEXTS[locale]
  const today = turkeyDay(now)
  const ordered = apartFromCost(withAmountsInDigits(text))
  const days = specialDaysOf(workspaceId, today, 365)
  const inOrder = (words: string) => {
    const spoken = withoutCorrected(words)
    return withSpecialDates(locale === 'en' ? inTurkish(spoken) : spoken, days)
  }
  const said = inOrder(ordered)
  // No text or provider is told "gelişi 80 lira, bunu yazma".
  const told = withoutSecrets(ordered)
  const hidesPrice = sortNotes(ordered).without.includes('price')
  const toldPrice = hidesPrice ? undefined : findPrice(inOrder(told))
  const shopCards = cards.list(workspaceId)
  const [namedCard, secondCard] = cardsSaidIn(shopCards, said)
  // A plan has one product, which must not get what was meant for another.
  if (secondCard || namesSeveralDiscounts(said)) return noPlan(texts.oneAtATime, today)

  const offerIn = (words: string) =>
    findOffer(words, (name) => Boolean(namedCard ?? cardEndingIn(shopCards, name)))
  const readWords = (words: string) => {
    const withoutOffer = offerIn(words)?.rest ?? words
    const price = findPrice(withoutOffer)
    return readOrder(price ? `${price.before}, ${price.after}` : withoutOffer, today)
  }
  const offer = offerIn(said)
  const understood = (await askForOrder(writing, withoutCorrected(told), today)) ?? readWords(inOrder(told))
  const order = told === ordered ? understood : withLostSteps(understood, readWords(said), ordered)
  const { wantsAd, note } = order
  const discountPercent = offer?.isForMany ? undefined : order.discountPercent
  const wantsCard = !offer?.isForMany && (order.wantsCard || discountPercent !== undefined)
  const card = namedCard ?? cardEndingIn(shopCards, order.subject)
  const subject = (!offer?.isForMany && (card?.name ?? order.subject)) || offer?.words || ''
  const productName = capitalise(subject, locale).slice(0, PRODUCT_NAME_MAX)
  const isOfferAlone = offer && !wantsAd && !note && order.shares.length === 0
  // An offer is there to be told.
  const wantedShares = isOfferAlone && !isTakenBack(said) ? [{}] : order.shares
  const noteDay = note?.day ?? today
  const discount = discountPercent && texts.discount(formatPercent(discountPercent, locale))
  const saidOfTime = card ? withoutName(said, card.name) : said
  const discountDays = discountPercent ? readDiscountDays(saidOfTime, today) : []
  const onlyThen = daysText(discountDays, locale)

  const steps = [
    wantsCard && (card ? texts.card : texts.newCard),
    discount && (onlyThen ? `${discount} (${texts.only(onlyThen)})` : discount),
    wantedShares.length > 0 && texts.shares(wantedShares.length),
    wantsAd && texts.ad,
    note && texts.note(formatDay(noteDay, locale, 'weekday')),
  ].filter(Boolean)
  if (!productName || steps.length === 0) return noPlan(texts.notUnderstood, today)

  const facts = {
    ...(card && factsOf(card)),
    ...(discountPercent && { discountPercent }),
    // The card's own would stand beside the one that was said.
    ...((toldPrice || hidesPrice || namesPrice(said)) && { priceTl: undefined }),
  }
  const notes = [
    notesOf({ name: productName, ...facts }, locale),
    toldPrice?.words,
    offer?.words !== subject && offer?.words,
    onlyThen && texts.onlyThen(onlyThen),
  ]
    .filter(Boolean)
    .join('\n')
  const { times, shares } = writeShares(writing, wantedShares, { product: productName, notes }, now)
  // No card can wait for "cumadan itibaren yüzde 20 indirim yap".
  const namesLaterDay = readDays(plainLetters(saidOfTime), today).some((day) => day > today)
  const isDayLost = discountPercent && !onlyThen && namesLaterDay && shares.length === 0 && !note
  const summary = texts.summary(productName, steps.join(', '))
  const plan: VelkoPlan = {
    summary: [summary, isDayLost && texts.fromNow, times.includes(null) && texts.openTime]
      .filter(Boolean)
      .join(' '),
    tarvik: wantsCard ? { productName, discountPercent } : undefined,
    shares,
    ads: wantsAd ? { name: productName } : undefined,
    radar: note && { title: [productName, discount].filter(Boolean).join(': ') },
  }
  return { plan, productName, cardId: card?.id, discountDays, times, noteDay }
}
