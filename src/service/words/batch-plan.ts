/*
 * Makes a week of posts, starting tomorrow, from the products that a shop typed. The products are
 * spread over the themes with the notes that hold on each day, and a provider is then asked for
 * all captions at once. Each caption is checked against its own day's product, and where it fails,
 * or no answer came, the theme writes the text. What is checked for the whole week is only the
 * number of captions and that no two are the same.
 */
import { z } from 'zod'
import type { BatchPlan, BatchPlanProduct } from '#composer/batch/batch-plan.ts'
import { addDays, formatDay, formatTime, turkeyDay } from '#locale/dates.ts'
import { plainLetters } from '#locale/letters.ts'
import { turkeyTime } from '#posts/best-hours/best-hours.ts'
import { LAST_DAY, withoutPast } from '#service/planning/past-days.ts'
import { hoursByDay } from '#service/posts/best-hours.ts'
import { NEAR_DAY, withDates } from '#service/velko/read-times.ts'
import { readAhead } from '#service/writer/notes/read-marks.ts'
import { nameToTell } from '#service/writer/notes/sort-notes.ts'
import { readStatement } from '#service/writer/own/statement.ts'
import { toldIn, withoutSecrets } from '#service/writer/truth/told.ts'
import { textsFrom } from '#service/writer/truth/written.ts'
import { replacePlain } from './number-words.ts'
import { DISCOUNT_THEME, PLAIN_THEME, WEEK_THEMES } from './week-themes.ts'
import { askProviders, defineWritingJob, materialFor, tagsFor, type Writing } from './writing.ts'

/**
 * Matched against plain letters, hence "degil". "Indirimli" counts, but "indirimsiz" and "indirimi
 * yok" do not.
 */
const NAMES_A_DISCOUNT = /indirim(?!siz|\p{L}* (?:yok|degil))|\d ?% off|discount/u

/** What each day says is read below. */
const writtenWeek = z.object({
  days: z
    .array(z.looseObject({ caption: z.string() }))
    .length(WEEK_THEMES.length)
    .refine((days) => new Set(days.map(({ caption }) => caption)).size === days.length),
})

/** Where features and price are asked for, a number alone is the price. */
const priced = (notes: string) => notes.trim().replace(/^\d[\d.,]*$/, '$& TL')

/** The posts come out later, when this is no news. */
const ARRIVAL = /(?<!\p{L})(?:dun|bu ?gun|bu)(?: \p{L}+){0,2} (?:geldi|cikti|indi)(?!\p{L})/gu

/** The products take turns, each with what still holds on its day. */
function productsOfWeek(typed: BatchPlanProduct[], today: string): BatchPlanProduct[] {
  const products = typed.map((product) => {
    // Notes of "120" become "120 TL" before anything else reads them.
    const lasting = replacePlain(priced(product.notes), ARRIVAL, () => '')
    return { ...product, notes: withDates(withDates(lasting, today, LAST_DAY), today, NEAR_DAY) }
  })
  // Three products fall on the days as 0, 1, 2, 0, 1, 2, 0. At least one has to be typed, as there
  // is nothing to take turns otherwise. Each day gets an object of its own, which withThemes
  // relies on to tell the days of one product apart.
  return WEEK_THEMES.map((_, place) => {
    const product = products[place % products.length]!
    return { ...product, notes: withoutPast(product.notes, addDays(today, place + 1)) }
  })
}

/** The last day of a discount is the discount's. */
function withThemes(products: BatchPlanProduct[]) {
  // Notes have already lost what is past on their day, so the last that still names a discount is
  // the last day it holds.
  const discounted = products.findLast(({ notes }) =>
    NAMES_A_DISCOUNT.test(plainLetters(withoutSecrets(notes))),
  )
  return WEEK_THEMES.map((ofDay, place) => {
    const product = products[place]!
    if (readStatement(product.title, product.notes)) return { product, theme: PLAIN_THEME }
    // Compares the objects, not their titles, so one day of the product gets this theme and its
    // other days keep theirs.
    return { product, theme: product === discounted ? DISCOUNT_THEME : ofDay }
  })
}

/** Seven days from tomorrow, in Turkish as its dialog is. Days, themes and hours are ours, whoever writes. */
export async function writeBatchPlan(
  { workspaceId }: Writing,
  typed: BatchPlanProduct[],
  now = Date.now(),
): Promise<BatchPlan> {
  const writing: Writing = { workspaceId, locale: 'tr' }
  const products = productsOfWeek(typed, turkeyDay(now))
  await readAhead(...products.flatMap(({ title, notes }) => [notes, `${title}\n${notes}`]))
  const week = withThemes(products)
  const hoursOn = hoursByDay(workspaceId)
  const answer = await askProviders(writing, {
    task: 'Write seven different short Instagram captions, one for each of these days, in their order. Each is read on its day alone.',
    facts: {
      days: week.map(({ theme, product }, place) => ({
        day: formatDay(addDays(turkeyDay(now), place + 1), 'tr', 'weekday'),
        product: nameToTell(product.title, product.notes),
        notes: product.notes,
        aim: theme.aim,
      })),
    },
    example: { days: [{ caption: '…', hashtags: ['#tag'] }] },
    // Hashtags pass through unchecked here, since the rules for them depend on the product and are
    // applied day by day below.
    shape: () => writtenWeek,
  })

  const schedule = week.map(({ theme, product: { title, notes } }, place) => {
    const [hour] = hoursOn(addDays(turkeyDay(now), place + 1))
    const date = new Date(turkeyTime(now, place + 1, hour!))
    // The take is how many turns the product has had before: with two products, places 0 and 1
    // have take 0, and places 2 and 3 take 1.
    const material = materialFor(writing, {
      product: title,
      notes,
      date,
      take: Math.floor(place / typed.length),
    })
    // What was told of one product must not stand under another.
    const { caption, tags } = textsFrom(toldIn(material.assignment))
    // Parsed for each day alone, so a caption that breaks the rules costs only its own day.
    // Caption and hashtags stand or fall together.
    const { data: given } = z.object({ caption, hashtags: tags }).safeParse(answer?.days[place])
    return {
      dayName: formatDay(date, 'tr', 'weekday'),
      theme: theme.name,
      bestHour: formatTime(date),
      productTitle: material.name,
      caption: given?.caption ?? theme.write(material),
      hashtags: tagsFor(material, given?.hashtags),
    }
  })
  return { schedule }
}

export const batchPlanJob = defineWritingJob<BatchPlanProduct[]>(
  'batch-plan',
  'feature_batch_sprint',
  writeBatchPlan,
)
