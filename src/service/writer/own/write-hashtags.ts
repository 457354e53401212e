import type { Locale } from '#core/config/locale.ts'
import { lowerCase } from '#locale/letters.ts'
import { tagWords } from '#platforms/caption/tag-words.ts'
import { findKind } from './find-kind.ts'
import type { Material } from './material.ts'
import { namesDay } from './statement.ts'

/** Nobody searches for a longer one. */
const MAX_TAG_LETTERS = 26

export function asTag(words: string | undefined, locale: Locale): string[] {
  const letters = tagWords(words ?? '', locale).join('')
  return letters.length > 2 && letters.length <= MAX_TAG_LETTERS && /\p{L}/u.test(letters)
    ? [`#${letters}`]
    : []
}

/** "3 al 2 öde çorap" is searched for as "çorap". */
const OFFER = /(?<!\d)\d+ al \d+ öde\s*/iu
/** Before such a day, people look for gifts by its name. */
const GIFT_DAY =
  /(?:anneler|babalar|sevgililer|öğretmenler|kadınlar) günü|(?:mother|father|valentine)['’]s day/u

/** Tags for the post, the most telling first: the product, the neighbourhood, then what people browse. */
export function writeHashtags({
  name,
  statement,
  noun,
  words,
  notes,
  rotate,
  assignment,
}: Material): string[] {
  if (notes.without?.includes('hashtags')) return []
  const { shop, locale } = assignment
  const [beforeAmount = ''] = name
    .replace(OFFER, '')
    .replace(/\s\d.*/, '')
    .split(/[(,|]/)
  // "Bal 850 g" is searched for as "bal", but "Kutuda 21 gül" not as "kutuda", nor a discount as "her üründe".
  const isThing = !name.includes('%') && (!noun || findKind(beforeAmount, locale))
  const product = isThing ? beforeAmount : undefined
  const [district] = shop.place.split(/[,/·]/)
  if (statement) {
    // "Yarın kapalıyız" names nothing that people look for.
    const isNamed = statement === 'solemn' || (statement === 'greeting' && namesDay(name))
    return [isNamed ? product : undefined, district, shop.name].flatMap((source) => asTag(source, locale))
  }

  const [kindTag, ...moreKindTags] = rotate(words.tags)
  const topics = rotate(shop.topics.split(/[,\n#]/).filter((topic) => topic.trim()))

  const [giftDay] = GIFT_DAY.exec(lowerCase([name, ...notes.details.flat()].join(' '), locale)) ?? []
  return [
    product,
    giftDay,
    district,
    noun,
    kindTag,
    topics[0],
    shop.name,
    ...moreKindTags,
    ...topics,
  ].flatMap((source) => asTag(source, locale))
}
