import { anyOf, plainLetters } from '#locale/letters.ts'
import { STORY } from '#service/inbox/asked-thing.ts'
import { cardsNamedIn } from '#service/inbox/named-cards.ts'
import { onlyCardFor, withoutName } from '#service/velko/spoken-names.ts'
import { findKind } from '#service/writer/own/find-kind.ts'
import { isEnglish } from '#service/writer/own/is-english.ts'
import type { ProductCard } from '#shopdesk/products/product-card.ts'
import { hasCase, withoutCase } from './noun-endings.ts'
import { NUMBER_WORD } from './number-words.ts'
import { hasVerb } from './verbs.ts'

/** "Bu gelinliği" and "şu gördüğünüz halının", but not "bu sabah", "bu fiyata" or "bu arada". */
export const POINTED =
  /(?<!\p{L})(?:bu|şu) (?:(?:bizim|yeni|gördüğünüz|\p{L}+[dt][ae]ki) )*(?!(?:sabah|akşam|gece|hafta|ay|yıl|sene|sezon|kış|yaz|mevsim|bayram|fiyat\p{L}*|para\p{L}*|kadar|ara\p{L}*|yüzden|şekilde|da|de|işi?|benim)(?!\p{L}))/iu

/** What a thing is told for, or what it is like. The thing itself comes after it: "köpekler için tasma". */
const LEADS_ON = anyOf(
  'için|gibi|kadar|göre|ile|(?:yap|al|ver|ol|et)m[ae]k|\\p{L}+(?:[iu]nc[ae]|ken|[iu]l[ae]n|[iu]nd[ae]n|m[iu]z(?:d[ae]n?|[ae])|l[ae]r[ae])',
  // Of the customer: "kapınıza".
  '\\p{L}{2,}[aeiu]n[iu]z\\p{L}*',
)
/** Is no thing that a shop sells, nor describes one. `STORY` knows most others by their endings. */
const BESIDE_THING = anyOf(
  NUMBER_WORD,
  LEADS_ON.source,
  'ben|[bs]iz(?:e|im|in)?|bana|onu|bunu?|bun\\p{L}+|şunu?|kendi\\p{L}*|her\\p{L}*|hep\\p{L}*|şey\\p{L}*|ne|kaç|nasıl',
  'tl|tüm|bütün|bir(?:kaç)?|tek|çok|az|daha|en|artık|şimdi|yine|hala|sadece|yeni(?:den)?|zaten|tam|komple|son|ve|veya|ya|d[ae]|bile|diye|ki|ama|değil|var|yok|m[iu]',
  'tane|adet|elim\\p{L}+|iç[ie]\\p{L}*|üst\\p{L}*|el[dl]e|(?:geç|gel|kal|sor|iste|ara)y?[ae]n|gün(?:[dl]\\p{L}+)?|ay|yıl\\p{L}*|sene\\p{L}*|sezon\\p{L}*|hafta\\p{L}*|önce|sonra|\\p{L}+(?:[ae]r[ae]k|m[ae]d[ae]n|y[iu]p)|\\p{L}{2,}[ae]c[ae]k',
  // Of the shop or its people.
  'mal\\p{L}{0,2}|parça\\p{L}*|ucuz\\p{L}*|\\p{L}{3,}ct[ae]n?|garanti\\p{L}*|ren[kg]\\p{L}*|beden\\p{L}*|(?:kilo|tane)si|ürün\\p{L}*|müşteri\\p{L}*|usta\\p{L}*|çocuklar\\p{L}*|komşu\\p{L}*|dükkan\\p{L}*|mağaza\\p{L}*|indirim\\p{L}*|kampanya\\p{L}*|sipariş\\p{L}*|fiyat\\p{L}*|satış\\p{L}*',
  // Of what it cost, or brings in: "kasktan kazancım 300 lira".
  'lira\\p{L}*|(?:alış|geliş|kazanc)(?:[iu]m?)?|maliyet\\p{L}*|toptan\\p{L}*',
)
/** "Köyden", "düğünde", "getirdiğimiz", but not "pasta". */
export const isStory = (word: string) =>
  STORY.test(plainLetters(word).replace("'", '')) && !findKind(word, 'tr')
const isBeside = (word: string) =>
  !/^\p{L}[\p{L}\d]/u.test(word) ||
  hasVerb(word.replace(/ğ[ıiuü]$/, 'k')) ||
  isStory(word) ||
  BESIDE_THING.test(plainLetters(word))
/** Makes one verb with the noun before it, "iade etti", or tells where somebody went: "hale gittim". */
const TAKES_NOUN = /^(?:ol|e[dt]|gi[dt])/
const IS_OURS = /(?:[ıiuü]yoru[mz]|[dt][ıiuü][km])$/

/** Empty where it is not sure. */
function thingIn(sentence: string): string {
  const { 0: pointer = '', index = 0 } = POINTED.exec(sentence) ?? {}
  const words = sentence.slice(index + pointer.length).split(/\s+|(?=[,.!?;:])/)
  const start = pointer ? 0 : words.findIndex((word) => !isBeside(word))
  if (start < 0) return ''
  const rest = words.slice(start)
  const end = rest.findIndex((word, place) => isBeside(word) || hasCase(rest[place - 1] ?? '', word))
  const next = rest[end] ?? ''
  // "Bu kolye gümüş değil" is about the necklace, and "bu ayakkabı düğün için" about the shoe.
  const last = /^(?:değil|için|gibi)$/.test(next) ? end - 1 : end
  const named = rest.slice(0, end < 0 ? undefined : last).join(' ')
  if (!pointer && !hasVerb(next) && LEADS_ON.test(plainLetters(next)))
    return thingIn(rest.slice(end + 1).join(' '))
  const thing = withoutCase(named)
  // What we do something with has a case: "bu bilgisayara ssd taktık".
  const isOther = TAKES_NOUN.test(next) || (pointer && thing === named && IS_OURS.test(next))
  // "Geri" and "bu terazi" may have no case, but "duvağı", "orkideyi", "kitapları" and "bu mangalı büktüm" surely do.
  const isGuessed =
    !(pointer && (named.endsWith('n') || words.some((word) => IS_OURS.test(word)))) &&
    !/ |l[ae]r[ıi]n?$|(?:[bğ]|[aeıioöuü]y)[ıiuü]$/.test(named) &&
    thing !== named &&
    !findKind(thing, 'tr')
  return isOther || isGuessed || thing.length < 2 ? '' : thing
}

/**
 * What a told sentence is about, as the shop's card calls it: "gelinlik" of "bu gelinliği geçen hafta getirdik". Where that
 * is not sure there is none, for a wrong name is worse.
 */
export function toldThing(sentence: string, cards: ProductCard[]): string {
  const thing = isEnglish(sentence) ? '' : thingIn(sentence)
  if (thing) return onlyCardFor(cards, thing)?.name ?? thing
  const isWhole = ({ name }: ProductCard) => name.includes(' ') && withoutName(sentence, name) !== sentence
  const [card, other] = cardsNamedIn(sentence, cards).filter(isWhole)
  return card && !other ? card.name : ''
}
