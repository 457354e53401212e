/*
 * Produces the texts for products, ideas and special days. A product goes through `writeCaptions`
 * with notes made from its card, while an idea goes through `adaptToShop`. `specialDayText` finds
 * the day for a key and a date and hands it to `dayText`, which decides whether the ready text is
 * reworded at all.
 */
import type { Locale } from '#core/config/locale.ts'
import { formatMoney, formatPercent } from '#locale/numbers.ts'
import { isRemembrance, type SpecialDay } from '#planning/special-days/special-day.ts'
import { wholeText } from '#posts/post.ts'
import { shopFacts } from '#service/posts/write-post.ts'
import type { WorkspaceId } from '#service/store/owner.ts'
import { voiceOf } from '#service/voice/shop-voice.ts'
import { writeCaptions } from '#service/writer/captions.ts'
import { adaptToShop } from '#service/writer/short-texts.ts'
import type { CardFacts } from '#shopdesk/products/product-card.ts'
import { readyTextOf, specialDaysOf } from './special-days.ts'

export type Product = { name: string } & CardFacts

interface Writing {
  workspaceId: WorkspaceId
  locale: Locale
}

const DISCOUNT = { tr: 'indirim', en: 'off' }

export function cardNotes(
  { material, color, useInstruction, priceTl, discountPercent }: Product,
  locale: Locale,
): string {
  // A price or discount that is null or 0 stays falsy and is dropped by `filter(Boolean)`, so the
  // notes get neither a blank line nor a bare 0.
  const price = priceTl && formatMoney(priceTl, locale)
  const discount = discountPercent && `${formatPercent(discountPercent, locale)} ${DISCOUNT[locale]}`
  return [material, color, useInstruction, price, discount].filter(Boolean).join('\n')
}

/** With its hashtags, and from nothing but what the card says. Another `take` reads differently. */
export async function productText(
  { workspaceId, locale }: Writing,
  product: Product,
  at: string,
  take = 0,
): Promise<string> {
  // The trim takes away the separating newline when the card has no facts or no saved tags.
  const notes = `${cardNotes(product, locale)}\n${product.savedTags ?? ''}`.trim()
  const shop = shopFacts(workspaceId)
  const { caption, hashtags } = await writeCaptions(
    {
      locale,
      product: product.name,
      notes,
      shop,
      voice: voiceOf(workspaceId, { notes }),
      date: new Date(at),
      take,
    },
    { platforms: ['instagram'], shop: workspaceId },
  )
  return wholeText({ platform: 'instagram', caption, hashtags })
}

export const ideaText = ({ workspaceId, locale }: Writing, text: string) =>
  adaptToShop(text, shopFacts(workspaceId), locale, workspaceId)

/** No provider rewords a remembrance. */
export async function dayText(writing: Writing, day: SpecialDay): Promise<string> {
  const text = readyTextOf(day, writing.locale)
  // An empty ready text is returned as it is, without a call to `adaptToShop`.
  return isRemembrance(day) || !text ? text : ideaText(writing, text)
}

export async function specialDayText(
  workspaceId: WorkspaceId,
  { key, date, en }: { key: string; date: string; en: boolean },
): Promise<{ text: string }> {
  // A key that is not among the days found for this date gives an empty text, not an error.
  const day = specialDaysOf(workspaceId, date, 0).find((known) => known.key === key)
  return { text: day ? await dayText({ workspaceId, locale: en ? 'en' : 'tr' }, day) : '' }
}
