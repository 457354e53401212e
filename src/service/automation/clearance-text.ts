/*
 * Writes a clearance campaign from fixed phrases, without a provider. A price is first split off
 * the typed title, then the name picks one of the takes, and opening, offer and call are joined
 * into the caption. The offer gives the old and the new price if a plain price can be read, else
 * the percentage alone. The pick depends on nothing but the name's length, so the same product
 * gets the same phrases each time.
 */
import { defineTexts, type Locale } from '#core/config/locale.ts'
import { capitalise } from '#locale/letters.ts'
import { formatMoney, formatPercent } from '#locale/numbers.ts'
import { asTag } from '#service/writer/own/write-hashtags.ts'
import type { DeadStockCampaignResult, DeadStockRequest } from '#shopdesk/automation/campaign.ts'
import { splitName } from '#shopdesk/products/split-name.ts'
import { readFact } from '#shopdesk/products/typed-facts.ts'

// The name takes no ending in any of these, so that every name fits. How long it lay unsold is nobody's business.
const WORDS = defineTexts({
  tr: {
    takes: [
      {
        // Title, opening and call of a take are picked together, so they may refer to one another.
        title: (name: string) => `Yer açıyoruz: ${name}`,
        opening: (name: string) => `Yenilere yer açıyoruz. ${name} için son şans.`,
        call: 'Seninkini ayırmamız için mesaj yazman yeterli.',
      },
      {
        title: (name: string) => `Son kalanlar: ${name}`,
        opening: (name: string) => `${name}: son kalanlar sahibini bekliyor.`,
        call: 'Aklında kaldıysa şimdi tam zamanı. Sipariş için mesaj yaz.',
      },
      {
        title: (name: string) => `${name} için son şans`,
        opening: (name: string) => `Raflarda yer açma zamanı. ${name} yeni sahibini bekliyor.`,
        call: 'Bitmeden bize yaz, senin için ayıralım.',
      },
    ],
    priced: (before: string, now: string, percent: string) => `${before} yerine ${now} (${percent} indirim).`,
    unpriced: (percent: string) => `Son kalanlarda ${percent} indirim.`,
    tags: ['#sonşans', '#indirim', '#sonkalanlar'],
  },
  en: {
    takes: [
      {
        title: (name: string) => `Making room: ${name}`,
        opening: (name: string) => `We are making room for what comes next. Last chance: ${name}.`,
        call: 'Send us a message and we will put yours aside.',
      },
      {
        title: (name: string) => `Last pieces: ${name}`,
        opening: (name: string) => `${name}: the last ones are waiting for a home.`,
        call: 'If you have had your eye on it, now is the time. Message us to order.',
      },
      {
        title: (name: string) => `Last chance: ${name}`,
        opening: (name: string) => `Time to make room on the shelves. ${name}, at a farewell price.`,
        call: 'Write to us while there is some left, and we will keep it for you.',
      },
    ],
    // The parameters keep the order of the Turkish text, although this sentence puts the new price
    // first.
    priced: (before: string, now: string, percent: string) => `${now} instead of ${before} (${percent} off).`,
    unpriced: (percent: string) => `${percent} off the last pieces.`,
    tags: ['#lastchance', '#sale', '#lastpieces'],
  },
})

/** A price that is more than a number ("kilosu 350 TL") is not reckoned with. */
function offerOf(currentPrice: string, { clearanceDiscount }: DeadStockRequest, locale: Locale): string {
  // A whole discount such as 35 is formatted with 0 as the last argument, a broken one such as
  // 12.5 with 1.
  const percent = formatPercent(clearanceDiscount, locale, Number.isInteger(clearanceDiscount) ? 0 : 1)
  const price = readFact('priceTl', currentPrice)
  // A price of 0 goes this way too, as there is nothing to take off it.
  if (!price) return WORDS[locale].unpriced(percent)
  // The price times the percentage left is the new price in hundredths, and rounding there keeps
  // it to whole kuruş. 350 at 35 % gives 22750, so 227.50; 99.99 gives 6499.35, so 64.99.
  const reduced = Math.round(price * (100 - clearanceDiscount)) / 100
  return WORDS[locale].priced(formatMoney(price, locale), formatMoney(reduced, locale), percent)
}

export function ownClearance(request: DeadStockRequest, locale: Locale): DeadStockCampaignResult {
  const { takes, tags } = WORDS[locale]
  // “yün bere 350 TL” is parted into the name and its price, which keeps the old price out of
  // title and tag.
  const { name: typed, fact = '' } = splitName(request.productTitle)
  const name = capitalise(typed, locale)
  // “Yün bere” has 8 characters and 8 % 3 is 2, which picks the third take. The remainder stays
  // within the list as long as it is not empty.
  const { title, opening, call } = takes[name.length % takes.length]!
  // `||` lets an empty price field fall back on the one from the title. A typed price wins even if
  // it cannot be read: the offer then gives the percentage alone.
  const offerText = offerOf(request.currentPrice || fact, request, locale)
  // The offer is repeated word for word in the caption, so a rewording that is measured against
  // the caption may use its figures.
  return {
    campaignTitle: title(name),
    offerText,
    caption: [opening(name), offerText, call].join('\n\n'),
    hashtags: [...asTag(name, locale), ...tags],
  }
}
