import { plainLetters } from '#locale/letters.ts'
import { findKind } from '#service/writer/own/find-kind.ts'
import { NUMBER_WORD } from './number-words.ts'

const HARDENED: Record<string, string> = { ğ: 'k', d: 't', b: 'p', c: 'ç' }
const harden = (stem: string) => stem.replace(/[ğdbc]$/, (letter) => HARDENED[letter]!)

/** Their own n looks like an ending. */
const ENDS_IN_N =
  /(?:^| )(?:kavun|limon|soğan|patlıcan|zeytin|sabun|altın|odun|somun|balon|karton|ürün|kadın|gelin|kalın|fırın|uzun|bütün|tütün|düğün|oyun|koyun)$/iu
const AFTER_OWN_N = new RegExp(`(?<=${ENDS_IN_N.source.slice(0, -1)})(?:[ıiuü]n?|[ae]|[dt][ae])$`, 'iu')
/** "Kasklara", "kasklarda", and "tülleri" but not "çocuk kitapları". */
const AFTER_PLURAL = /(?<=\p{L}{2}l[ae]r)(?:[dt]?[ae]|(?<!\s.*)[ıi])$/u
/** "Papatya demetini": after the ending that joins two nouns, another one begins with an n. */
const AFTER_JOINED = /(?<= (?!kokina$)\p{L}{2,}[ıiuü])n(?:[ıiuü]|[ae]|[dt][ae])$/iu
/** "Seramik kupayı" and "çileği". A short word may have the y itself. */
const AFTER_VOWEL = /(?<=\p{L}{2}[aeıioöuü])y[ıiuü]$/u
const SOFTENED = /(?<=\p{L}{2}ğ)[ıiuü]$/u
/** "Elektrikli bisikleti", but neither "büyük parti", "taze çıktı" nor "toplantı". */
const AFTER_HARD = /(?<=\p{L}{2}(?:k|(?<!par|lan|[fkpsşçt])t))[ıiuü]$/u
/** Before these a noun joins no other: "kırmızı kazağı" is the object of a sentence, "su böreği" a name. */
const DESCRIBES =
  /(?:^|(?:\d|l[ıiuü]|(?:gram|kilo|litre|kişi)l[ıiu]k|kırmızı|mavi|siyah|beyaz|yeşil|sarı|pembe|mor|gri|bej|lacivert|yeni|gelen|büyük|küçük|keten|deri|yün|ipek|ahşap|taze|süzme|sıcak|katlanır) )$/

/** "keten gömleğe" gives "keten gömlek". Other endings are taken off where what remains is a thing that we know. */
export function withoutEnding(subject: string): string {
  if (/['’]/.test(subject)) return subject.replace(/['’]\p{L}*$/u, '')
  if (AFTER_OWN_N.test(subject)) return subject.replace(AFTER_OWN_N, '')
  const [last = ''] = /\S*$/.exec(subject) ?? []
  const found = findKind(subject, 'tr')
  const isObject = DESCRIBES.test(subject.slice(0, -last.length)) && !/l[ae]r$/.test(last)
  if (found && (!isObject || subject.endsWith(found.noun ?? ''))) return subject
  const stems = [/l[ae]r(?:[aeıi]|d[ae])$/, /[yn][aeıiuü]$/, /[aeıiuü]$/, /n?[dt][ae]$/]
    .filter((ending) => ending.test(subject))
    .map((ending) => harden(subject.replace(ending, '')))
  const known = stems.find((stem) => findKind(stem, 'tr'))
  if (known) return known
  if (isObject && SOFTENED.test(subject)) return harden(subject.replace(SOFTENED, ''))
  if (isObject && AFTER_HARD.test(subject)) return subject.replace(AFTER_HARD, '')
  return subject.replace(AFTER_PLURAL, '').replace(AFTER_JOINED, '').replace(AFTER_VOWEL, '')
}

/** "Domatesin" and "domates" give "domates". */
export function withoutGenitive(owner: string): string {
  // In "defne sabunu" the ending joins two nouns.
  const own = owner.endsWith('n') ? owner.replace(AFTER_OWN_N, '') : owner
  if (own !== owner || findKind(owner, 'tr') || ENDS_IN_N.test(owner)) return own
  const stem = owner.replace(/(?<=[aeıioöuü])n[ıiuü]n$|(?<=\p{L}{2})[ıiuü]n$/u, '')
  return stem === owner ? owner : harden(stem)
}

/** What ends in a vowel of its own, which looks like an ending, and the second half of "el yapımı". */
const OWN_VOWEL =
  /^(?:(?:baş)?örtü|halı|kapı|kutu|kombi|fotokopi|tepsi|saksı|kahvaltı|ayakkabı|buzdolabı|\p{L}+yağı|kayısı|takı|turşu|mantı|hamsi|inci|çini|kuyu|suyu|arı|kuzu|keçi|kedi|koli|boru|tartı|şeftali|kivi|çivi|bikini|fıçı|köprü|sürahi|ütü|yapımı|dokuması|örgüsü|işi|işlemesi|boyaması|malı|usulü|tipi|sıkı|kuru|dolu|iri|katı|koyu|iki|altı|yedi|yirmi|eski|kahverengi|kırmızı|mavi|sarı|gri|deri|\p{L}+(?:[ıiuü]c|[^aeıioöuü][lç]|[lrvyz]g|[st]k)[ıiuü])$/iu

/** "Halısını" and "kupayı", but neither "doğum günü" nor "peluş ayı". */
const AFTER_OWN_VOWEL = /(?<=\p{L}{2}[ıiuü])n[ıiuü]$|(?<=\p{L}[aeıioöuü])y[ıiuü]$/u
const endsInVowel = (word: string) => /\p{L}{2}[ıiuü]$/u.test(word) && !OWN_VOWEL.test(word)
/** Only the last word of a name has a case, or the ending that joins two nouns: "Türk kahvesi fincanı". */
export function hasCase(word: string, next = ''): boolean {
  if (/..[ıiuü]n$/.test(word)) return /[ıiuü]$/.test(next) && withoutGenitive(word) !== word
  if (/[cl][ıiuü]$/.test(word)) return /[ıiuü]n[ıiuü]$/.test(next)
  return endsInVowel(word) && (AFTER_OWN_VOWEL.test(word) || !endsInVowel(next))
}

/** Without its case. Nothing for what belongs to another thing, as "kilosunu". */
export function withoutCase(thing: string): string {
  const [last = ''] = /\S*$/.exec(thing) ?? []
  const isAlone = last === thing
  if (OWN_VOWEL.test(last)) return thing
  // "Makinemiz" and "ustamız" may be of the shop, and not for sale.
  if (/\p{L}{3}m[ıiuü]z[ıi]?$/u.test(thing)) return ''
  if (AFTER_OWN_N.test(thing)) return isAlone ? thing.replace(AFTER_OWN_N, '') : thing
  if (isAlone && /[ıiuü]n[ıiuü]$/.test(thing)) return ''
  if (AFTER_OWN_VOWEL.test(thing)) return thing.slice(0, -2)
  if (/[ıiuü]n$/.test(thing)) return withoutGenitive(thing)
  return isAlone && /[^aeıioöuü][ıiuü]$/.test(thing) ? harden(thing.slice(0, -1)) : withoutEnding(thing)
}

/** What the shop paid for it, in `plainLetters`. */
const ITS_COST = new RegExp(
  String.raw`(?<=[iu]n) (?=(?:(?:bana|bize) )?(?:gelis|alis|maliyet)i (?:${NUMBER_WORD}|\d))`,
  'u',
)

/** "Kupanın gelişi 80 TL" gives "kupa, gelişi 80 TL": its cost is for nobody, but the thing is what all is about. */
export function apartFromCost(said: string): string {
  const found = ITS_COST.exec(plainLetters(said))
  return found ? `${withoutGenitive(said.slice(0, found.index))}, ${said.slice(found.index + 1)}` : said
}

/** Of "Elif hanımın gelinliği" and "Can’ın pastası", "gelinlik" and "pasta" remain where the owner is left out. */
export function withoutOwner(thing: string): string {
  if (thing.includes(' ')) return thing
  const own = thing.replace(/(?<=[aeıioöuü])s[ıiuü]$/u, '')
  return own === thing ? withoutEnding(thing) : own
}
