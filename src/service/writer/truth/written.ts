import { z } from 'zod'
import { PRODUCT_NAME_MAX } from '#composer/create/generation-input.ts'
import { formatDay, turkeyDay } from '#locale/dates.ts'
import { LIRA } from '#locale/units.ts'
import { upcomingSpecialDays } from '#planning/special-days/special-day.ts'
import { listHashtags } from '#platforms/caption/hashtags.ts'
import { splitClosingTags } from '#platforms/rules/shorten.ts'
import { withSign } from '#service/writer/place-hashtags.ts'
import { unwrittenIn, withoutChat } from './chat-words.ts'
import { inventionIn } from './invention.ts'
import { withoutGreetedYears } from './years.ts'

const LONGEST = 5000
/** A size or a model's number, but no price. */
const SIZE = new RegExp(String.raw`(?<![\d%₺.,])\d+(?![\d%.,]| ?${LIRA})`, 'gi')

/** Tags inside a caption would count against the platform's limit a second time. */
const withoutTags = (caption: string) => splitClosingTags(caption).body.replace(/(?<!\S)#(?=\p{L})/gu, '')

/** The dates that everybody's calendar has, a year ahead. */
const calendar = () =>
  upcomingSpecialDays(turkeyDay(Date.now()), 365).map(({ date }) => formatDay(date, 'tr', 'long'))

/**
 * The kinds of text that a provider writes for customers, fit to be published. An apology, a text with a blank to fill in,
 * or one that states anything which the shop's records and the shopkeeper's words do not hold, is not of the asked shape.
 */
export function textsFrom(toldByShop: string, toldOfProduct = toldByShop) {
  const told = [toldByShop, ...calendar()].join('\n')
  const publishable = (written: string) => withoutChat(written, toldByShop)
  const answer = z.string().max(LONGEST)
  const aside = answer.transform(publishable).pipe(z.string().min(1))
  const truthful = (seen: (written: string) => string) =>
    aside.superRefine((written, context) => {
      const unwritten = unwrittenIn(written, toldByShop)
      if (unwritten) context.addIssue(`With “${unwritten}” it is not fit to be published.`)
      const invention = inventionIn(withoutGreetedYears(written), `${told}\n${seen(written)}`, toldOfProduct)
      if (invention) context.addIssue(`It says “${invention}”, which nobody told it.`)
    })
  const text = truthful(() => '')
  return {
    text,
    caption: answer.transform((written) => withoutTags(publishable(written))).pipe(text),
    /** For the shopkeeper alone. */
    aside,
    /** A provider that sees the product may read its size. */
    name: truthful((name) => name.match(SIZE)?.join(' ') ?? '').pipe(z.string().max(PRODUCT_NAME_MAX)),
    tags: z
      .union([z.array(z.string()), z.string().transform(listHashtags)])
      .catch([])
      .transform((tags) =>
        tags
          .filter((tag) => !unwrittenIn(tag, toldByShop))
          .map((tag) => withSign(publishable(tag)))
          .filter((tag) => !inventionIn(withoutGreetedYears(tag), told, toldOfProduct)),
      ),
  }
}

/**
 * An answer of several texts, each of which is judged by itself: one that cannot be used is missing, and tags alone are no
 * answer.
 */
export const partsOf = <Parts extends Record<string, z.ZodType>>(parts: Parts) =>
  z.record(z.string(), z.unknown()).transform((given, context) => {
    const read = Object.entries(parts).map(([name, part]) => [name, part.safeParse(given[name])] as const)
    const usable = read.filter(([, { success }]) => success).map(([name, { data }]) => [name, data] as const)
    const faults = read.flatMap(([name, { error }]) => (error ? `${name}: ${error.issues[0]?.message}` : []))
    if (usable.every(([, data]) => Array.isArray(data) || data === '')) context.addIssue(faults.join(' '))
    else if (faults.length > 0)
      console.warn(`A part of an AI provider's answer was left out. ${faults.join(' ')}`)
    return Object.fromEntries(usable) as { [Name in keyof Parts]?: z.output<Parts[Name]> }
  })

export type Texts = ReturnType<typeof textsFrom>
