import type { Locale } from '#core/config/locale.ts'
import { lowerCase } from '#locale/letters.ts'
import { MEASURED } from '#locale/units.ts'
import type { ShopFacts } from '#service/writer/assignment.ts'
import { ANY_FOOD, FOOD_KINDS, INGREDIENT } from './food-kinds.ts'
import type { ProductKind } from './product-kind.ts'
import { APPOINTMENT, BEAUTY_KINDS, FASHION_KINDS, HOME_KINDS, SHOP_KINDS } from './shop-kinds.ts'

/** What tells which of its meanings a noun has in a shop. */
type Shop = Pick<ShopFacts, 'sector' | 'products'>

interface FoundKind {
  kind: ProductKind
  /** The noun that decided, without its endings. A dish has none: it is not what it is made of. */
  noun?: string
}

/** What follows the thing itself: "Bal (850 g)", "Kupa, mavi", "Bowl with lid". */
const AFTERTHOUGHT = /[(,|/]| [-–—] | (?:with|for|in|from) /
const AMOUNT = new RegExp(String.raw`${MEASURED}|\d[\d.,]*(?:\s*(?:pcs|['’]?l[ıiuü])(?!\p{L}))?`, 'gu')
const SET = / (?:seti?|takımı|koleksiyonu|sepeti?|collection|basket)$/
const PACKED = / (?:paketi?|demeti?|bundle|bunch)$/
/** Before a noun that we know, these make another thing of it: a dog's shampoo, a seat belt, reading glasses. */
const OTHER_USE =
  /(?:^| )(?:kedi|köpek|kuş|oto|araba|araç|direksiyon|dikiz|yan|stop|far|motor|silindir|can|deniz|uydu|şişme|oyuncak|akıllı|iş|kaynak|emniyet|kağıt|bulaşık|çamaşır|halı|çim|alet|takım|çöp|okul|bebek|bisiklet|taşıma|yardım|laptop|okuma|numaralı|yakın|dog|cat|pet|bike|car|seat|key|dish|toilet|paper|tool|bin|school|baby)$/
/** In a food shop these are full: a "kahvaltı tabağı" is breakfast. */
const SERVED_ON = / (?:tabağı|k[aâ]sesi|tepsisi|bardağı|sepeti|plate|platter|basket)$/
const COOKED =
  /ızgara|izgara|fırın|kızar|tava|közde|közlenmiş|zeytinyağlı|sahanda|sucuklu|grilled|fried|roast|baked|stuffed|scrambled/
/** Each also names something for a car, a tool, a colour … */
const SEVERAL_MEANINGS = new Set(
  [
    'simit, açma, gözleme, somun, baget, pasta, tart, tatlı, makaron, lokma, tulumba, magnolya, ekler',
    'kahve, latte, mocha, espresso, döner, sarma, dolma, menü, sandviç, bal, zeytin, biber, kestane, ceviz, badem',
    'gömlek, etek, yelek, kemer, bot, şapka, küpe, krem, serum, tonik, saç, karanfil',
    'tabak, bardak, tepsi, kupa, ayna, lamba, halı, örtü, sehpa, tablo, yastık',
    'bun, roll, tart, wrap, coffee, plate, tray, mirror, lamp, rug, print, belt, boot, coat',
  ].flatMap((nouns) => nouns.split(', ')),
)
const GROUPS: Record<string, ProductKind[]> = {
  food: FOOD_KINDS,
  fashion: FASHION_KINDS,
  beauty: BEAUTY_KINDS,
  home: HOME_KINDS,
}
const SOFTENED: Record<string, string> = { k: 'ğ', t: 'd', p: 'b', ç: 'c' }

/** A noun as it ends a name: "börek", "su böreği", "börekler", "tulips". */
function endingPattern(noun: string, locale: Locale): RegExp {
  if (locale === 'en') return new RegExp(`(?:^| )${noun}s?$`)
  const softened = noun.replace(/[ktpç]$/, (letter) => SOFTENED[letter] ?? letter)
  return new RegExp(`(?:^| )(?:${noun}|${softened})(?:l[ae]r)?(?:s?[ıiuü]|[ıiuü]?m[ıiuü]z)?$`)
}

function nounsIn(locale: Locale) {
  return [...FOOD_KINDS, ...SHOP_KINDS]
    .flatMap((kind) =>
      kind[locale].nouns.split(', ').map((noun) => ({ kind, noun, pattern: endingPattern(noun, locale) })),
    )
    .sort((a, b) => b.noun.length - a.noun.length)
}

const NOUNS = { tr: nounsIn('tr'), en: nounsIn('en') }

/** Whether a shop's sector, or most of its other products, are of the same group as this kind. */
function suits(kind: ProductKind, { sector, products }: Shop, locale: Locale): boolean {
  const [group, kinds = []] = Object.entries(GROUPS).find(([, all]) => all.includes(kind)) ?? []
  if (sector === group || (sector === 'craft' && group !== 'food')) return true
  const others = products.flatMap((name) => findKind(name, locale, { sector: '', products: [] })?.kind ?? [])
  return others.filter((other) => kinds.includes(other)).length > others.length / 2
}

/**
 * In both languages the last noun says what a thing is: "kahve fincanı" is a cup, and "kahve makinesi" is nothing we
 * know. No kind is better than the wrong one, so that in a shop a noun of several meanings needs one that suits it.
 */
export function findKind(productName: string, locale: Locale, shop?: Shop): FoundKind | undefined {
  const found = kindNamed(productName, locale, shop?.sector)
  if (!shop || !found) return found
  // A hairdresser's "sıcak çikolata" is a colour.
  const isColour = shop.sector === 'beauty' && FOOD_KINDS.includes(found.kind)
  const isSure = !SEVERAL_MEANINGS.has(found.noun ?? '') || suits(found.kind, shop, locale)
  return isSure && !isColour ? found : undefined
}

/** In "soya mumu incir" and "el kremi gül", the first words name the thing, and the last its scent. */
function withoutScent(name: string, { noun, pattern }: { noun: string; pattern: RegExp }): string {
  const before = name.replace(pattern, '')
  const isThing = NOUNS.tr.some(
    (thing) =>
      [...BEAUTY_KINDS, ...HOME_KINDS].includes(thing.kind) &&
      thing.pattern.test(before) &&
      !before.endsWith(thing.noun),
  )
  return isThing && name.endsWith(noun) && !SERVED_ON.test(before) ? before : name
}

function kindNamed(productName: string, locale: Locale, sector?: string): FoundKind | undefined {
  const [main = ''] = lowerCase(productName, locale).split(AFTERTHOUGHT)
  const packed = main
    .replace(AMOUNT, ' ')
    .replace(/\P{L}+/gu, ' ')
    .trim()
    .replace(PACKED, '')
  const name = sector === 'food' ? packed.replace(SERVED_ON, '') : packed
  const single = name.replace(SET, '')
  const found = [...NOUNS[locale], ...NOUNS[locale === 'tr' ? 'en' : 'tr']].find(({ pattern }) =>
    pattern.test(single),
  )
  if (!found) return undefined
  const thing = withoutScent(single, found)
  if (thing !== single) return kindNamed(thing, locale, sector)
  const before = single.replace(found.pattern, '')
  if (OTHER_USE.test(before)) return undefined
  // Cooked, it is a dish: "Izgara levrek".
  if (found.kind === INGREDIENT && COOKED.test(name)) return { kind: ANY_FOOD }
  // A coffee set is not for drinking, a bread basket no bread, and a repair kit no repair.
  return single !== name && [...FOOD_KINDS, APPOINTMENT].includes(found.kind) ? undefined : found
}
