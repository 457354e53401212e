import { lookOf, productKey } from '#shopdesk/products/product-key.ts'
import { hasOwnPhoto } from './card-photo.ts'
import { isFile, isStore, type Source, sourcesOf, storeCodesOf, unclaimedCodes } from './card-sources.ts'
import type { CardInput, StoredCard } from './cards.ts'
import { skusOf } from './join-rows.ts'
import { areSameProducts, nameWords, sharedWords } from './shared-words.ts'

const areDifferent = (ones: string[], others: string[]) =>
  ones.length > 0 && others.length > 0 && !ones.some((code) => others.includes(code))

/** A number as short as this may only count the products of a program. */
const COUNTER = /^\d{1,6}$/

/** For a list whose names are asked for again and again. */
function remembered<Value>(read: (name: string) => Value): (name: string) => Value {
  const known = new Map<string, Value>()
  return (name) => {
    const value = known.get(name) ?? read(name)
    known.set(name, value)
    return value
  }
}

function addTo(ids: Map<string, Set<string>>, key: string, id: string): void {
  const known = ids.get(key)
  if (known) known.add(id)
  else ids.set(key, new Set([id]))
}

/** A long one is saved in parts. */
export interface List {
  inputs: CardInput[]
  /** Those of the parts before, by id. */
  saved: Map<string, StoredCard>
}

interface Given {
  list: List
  /** Missing where a person saves a card, and where nobody numbers the products. */
  source: Source | undefined
  isImport: boolean
  /** The stores that are connected, and by their codes those that count a stock. */
  stores: Source[]
  keepers: Map<string, string>
}

/** Knows which cards a product is that comes again, of the stored ones and those that are saved meanwhile. */
export function createIndex(stored: StoredCard[], { list, source, isImport, stores, keepers }: Given) {
  const { inputs, saved } = list
  const cards = new Map<string, StoredCard>()
  const idsByName = new Map<string, Set<string>>()
  const idsByCode = new Map<string, Set<string>>()
  const inputsByName = Map.groupBy(inputs, ({ name }) => productKey(name))
  const inputByCode = new Map(inputs.flatMap((input) => skusOf(input).map((code) => [code, input] as const)))
  const numberedAlike = new Map<Source, boolean>()

  const keyOf = remembered(productKey)
  const words = remembered(nameWords)
  const namesOf = (card: StoredCard) => [card.name, ...sourcesOf(card).map(([, { name }]) => name)]
  const formerNamesOf = ({ formerNames = [] }: StoredCard) => formerNames

  function put(card: StoredCard): void {
    cards.set(card.id, card)
    const names = [...namesOf(card), ...formerNamesOf(card)].map(keyOf)
    for (const name of names) if (inputsByName.has(name)) addTo(idsByName, name, card.id)
    const codes = [...skusOf(card), ...sourcesOf(card).flatMap(([, known]) => known.codes)]
    for (const code of codes) if (inputByCode.has(code)) addTo(idsByCode, code, card.id)
  }

  const withIds = (ids = new Set<string>()) => [...ids].flatMap((id) => cards.get(id) ?? [])
  const cardsNamed = (name: string, names = namesOf) =>
    withIds(idsByName.get(keyOf(name))).filter((card) =>
      names(card).some((each) => keyOf(each) === keyOf(name)),
    )
  const cardsCoded = (code: string, giver?: Source) =>
    withIds(idsByCode.get(code)).filter((card) =>
      giver ? card.broughtBy?.[giver]?.codes.includes(code) : unclaimedCodes(card).includes(code),
    )
  const nameFrom = (giver: Source | undefined, card: StoredCard) =>
    (giver && card.broughtBy?.[giver]?.name) ?? ''

  const isConnected = (each: Source | undefined) => stores.some((store) => store === each)
  const storeCodes = (card: StoredCard) => storeCodesOf(card, keepers)
  const isSold = (card: StoredCard) => storeCodes(card).length > 0

  /**
   * The source itself tells this product from the card's, and so do two stores that sell them under different codes.
   * One that is no longer connected does not, as a shop that has moved sells the same elsewhere.
   */
  const isKeptApart = (card: StoredCard, codes: string[]) =>
    areDifferent(codes, card.broughtBy?.[source!]?.codes ?? []) ||
    (isStore(source) && areDifferent(codes, storeCodesOf(card, keepers, isConnected)))

  function isAnother(card: StoredCard, input: CardInput): boolean {
    const codes = skusOf(input)
    if (!source) return areDifferent(codes, skusOf(card))
    if (isFile(source) || codes.length === 0) return saved.has(card.id)
    // Else what has the card's own code comes, too.
    return (
      isKeptApart(card, codes) ||
      unclaimedCodes(card).some((code) => inputByCode.has(code) && !codes.includes(code))
    )
  }

  /** Whoever keeps two cards apart knows best: a source, the stores between them, or the shop itself. */
  function areApart(one: StoredCard, other: StoredCard, codes: string[]): boolean {
    // Those of its sizes may have been apart before.
    const areSizes = (ones: string[], others: string[]) =>
      [ones, others].every((each) => each.some((code) => codes.includes(code)))
    const isUnknown = (card: StoredCard) => sourcesOf(card).length === 0
    return (
      (hasOwnPhoto(one) && hasOwnPhoto(other)) ||
      [one, other].some((card) => isUnknown(card) && skusOf(card).length === 0) ||
      areDifferent(storeCodes(one), storeCodes(other)) ||
      sourcesOf(one).some(([each, { codes: ones }]) => {
        const others = other.broughtBy?.[each]?.codes
        return others && !areSizes(ones, others)
      }) ||
      (isUnknown(one) &&
        isUnknown(other) &&
        isSold(one) === isSold(other) &&
        !areSizes(unclaimedCodes(one), unclaimedCodes(other)))
    )
  }

  /** Those that have its code from the source itself, or from nobody who is known. In tables no code counted before. */
  function findOwn(input: CardInput): StoredCard[] {
    const { name, photo, storeUrl } = input
    // The rows of a table may have got new numbers, so that the names decide first.
    const isRenamed = (card: StoredCard) => !inputsByName.has(keyOf(nameFrom(source, card)))
    // Only stores and pages tell a site for sure. Where two look like one, another product may have the code, and then
    // no word or photo of it.
    const isStill = (card: StoredCard) =>
      isStore(source) ||
      (storeUrl && isRenamed(card) && cardsNamed(name).length === 0) ||
      sharedWords(words(name), words(nameFrom(source, card))) > 0 ||
      (photo && photo === card.photo)

    const codes = skusOf(input)
    return codes.flatMap((code) => {
      if (!source) return withIds(idsByCode.get(code))
      const own = cardsCoded(code, source).filter(isStill)
      if (isFile(source)) return own.filter(isRenamed)
      return [...own, ...cardsCoded(code).filter((card) => !isKeptApart(card, codes))]
    })
  }

  /**
   * Those of its name and colour. Of two, the one that the source already knows so comes first, or that costs as much.
   */
  function findAlike(input: CardInput): StoredCard[] {
    const fit = (card: StoredCard) =>
      Number(keyOf(nameFrom(source, card)) === keyOf(input.name)) * 2 + Number(card.priceTl === input.priceTl)
    return cardsNamed(input.name)
      .filter((card) => keyOf(card.color ?? '') === keyOf(input.color ?? '') && !isAnother(card, input))
      .toSorted((one, other) => fit(other) - fit(one))
  }

  /** By code, what a source calls its products. */
  const namesBy = (giver: Source) =>
    new Map(
      [...cards.values()].flatMap(({ broughtBy }) => {
        const given = broughtBy?.[giver]
        return (given?.codes ?? []).map((code) => [code, given!.name] as const)
      }),
    )

  /** A number is the same for both where the names agree that it is. */
  function areNumberedAlike(giver: Source): boolean {
    const known = numberedAlike.get(giver)
    if (known !== undefined) return known
    const others = namesBy(giver)
    const own = namesBy(source!)
    for (const [code, { name }] of inputByCode) own.set(code, name)
    const pairs = [...own].flatMap(([code, name]) => {
      const other = others.get(code)
      return other === undefined ? [] : { words: words(name), others: words(other) }
    })
    const areAlike = areSameProducts(pairs)
    numberedAlike.set(giver, areAlike)
    return areAlike
  }

  /** Those that have its code from others, where the names share a word. */
  function findCoded(input: CardInput): StoredCard[] {
    const { name } = input
    // One of the two lists has the other's product, too, under another code.
    function isListedApart(card: StoredCard, giver: Source): boolean {
      const given = keyOf(nameFrom(giver, card))
      if (given === keyOf(name)) return false
      const isNamedSo = (each: StoredCard) => each !== card && keyOf(nameFrom(giver, each)) === keyOf(name)
      return inputsByName.has(given) || cardsNamed(name).some(isNamedSo)
    }

    const isSame = (card: StoredCard, code: string) =>
      sourcesOf(card).some(
        ([giver, given]) =>
          giver !== source &&
          given.codes.includes(code) &&
          sharedWords(words(name), words(given.name)) > 0 &&
          !isListedApart(card, giver) &&
          (!COUNTER.test(code) || areNumberedAlike(giver)),
      )
    return skusOf(input).flatMap((code) =>
      withIds(idsByCode.get(code)).filter((card) => !isAnother(card, input) && isSame(card, code)),
    )
  }

  /**
   * A store tells no colour, and a card that was filled in by hand often has none until a file brings it. They are one
   * where no other colour could be meant. Lists may still have a name that a store has changed.
   */
  function findOfOtherColour(input: CardInput): StoredCard[] {
    const looks = new Set(inputsByName.get(keyOf(input.name))?.map(lookOf))
    const named = cardsNamed(input.name)
    const former = isFile(source) || !source || !input.sku ? cardsNamed(input.name, formerNamesOf) : []
    const same = named.length > 0 || former.length > 1 ? named : former
    const colours = new Set([...same, input].flatMap(({ color }) => (color ? keyOf(color) : [])))
    if (looks.size > 1 || colours.size > 1) return []
    return same.filter((card) => !isAnother(card, input) && (!input.color || (isImport && !card.color)))
  }

  /** All of them, as what a source brings may show that two cards are one product. The first is the one to keep. */
  function find(input: CardInput): StoredCard[] {
    const known = cards.get(input.id ?? '')
    if (known) return [known]
    const [own, alike, coloured] = [findOwn(input), findAlike(input), findOfOtherColour(input)]
    const exact = isFile(source) && alike.length > 0 ? alike : [...own, ...alike]
    // What the source has brought before was compared with others' codes then.
    const isKnown = source && exact.some(({ broughtBy }) => broughtBy?.[source])
    const found = isKnown ? exact : [...exact, ...findCoded(input)]
    // A colour that the shop has typed tells its card from the others.
    const isOwnColour = ({ typed }: StoredCard) => typed?.includes('color')
    const all = new Set([...found, ...coloured.filter((card) => found.length === 0 || !isOwnColour(card))])
    if (!source) return [...all].slice(0, 1)
    const same: StoredCard[] = []
    for (const card of all) if (!same.some((each) => areApart(each, card, skusOf(input)))) same.push(card)
    return same.toSorted((one, other) => Number(isSold(other)) - Number(isSold(one)))
  }

  function replace(card: StoredCard, others: StoredCard[]): void {
    for (const { id } of others) {
      cards.delete(id)
      saved.delete(id)
    }
    saved.set(card.id, card)
    put(card)
  }

  stored.forEach(put)
  return { find, replace }
}
