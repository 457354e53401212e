import type { Locale } from '#core/config/locale.ts'
import { anyOf, lowerCase, plainLetters } from '#locale/letters.ts'
import { MEASURED, MONEY } from '#locale/units.ts'

/** Names whose I has a dot, though small Turkish letters have none for it: IZMIR, IPHONE. */
const DOTTED = new Map(
  [
    'istanbul, izmir, inegöl, iznik, denizli, diyarbakır, edirne, eskişehir, giresun, kayseri, manisa, mersin, nilüfer, rize, sivas',
    'vip, instagram, iphone, ipad, imac, icloud, airpods, fiat, kia, nissan, mini, citroen, clio, civic, michelin, pirelli, lassa',
    'nike, air, adidas, asics, fila, levis, ikea, philips, siemens, miele, sinbo, nivea, gillette, dior, intel, vivo',
  ].flatMap((names) => names.split(', ').map((name) => [plainLetters(name), name] as const)),
)

function inSmallLetters(word: string, locale: Locale): string {
  const letters = lowerCase(word, locale).replace(/[^\p{L}\p{N}]/gu, '')
  return DOTTED.get(plainLetters(letters)) ?? (/[qwx]/.test(letters) ? letters.replaceAll('ı', 'i') : letters)
}

/** "2 al 1 öde", "%20 indirim", "15 TL", "5 kg", "kodu 4587". */
const FIGURES = new RegExp(
  String.raw`(?<!\d)\d+ al(?:ana)? \d+ \p{L}+|%\s?\d+(?: indirim\p{L}*)?|${MONEY}|${MEASURED}|(?:ürün |stok )?kodu:? \S+`,
  'giu',
)
/** "FB-2204", "KÇ204", "38-42", "XL" and the "kg" of a price, but neither "A4" nor "13". */
const CODE =
  /\p{L}[-_/.]?\d{3,}|\p{L}[-_/.]\d|^(?!(?:1[4-9]|20)\d\d$)\d{3,}$|^\d+[^\p{L}\d]\d+$|^(?:[sml]|x+[sl]|kg|gr|lt)$/iu

const VERB = anyOf(
  // "Fındık", "sandık" and "ortopedik" only end like verbs.
  '(?:gel|getir|çıkar|bitir|başla|in(?:dir)?|açıl|ol|kal|taşın|yenile|hazırla|ekle)d[iu]k?',
  '(?:çık|bit|düş|aç|yap)t[iu]k?|var',
  '\\p{L}{2,}(?:yor|yoruz|yorum|[iuae][yğ][iu]z|m[ae]y[iu]n)',
)
/** "Bugün", "yeni" and "fırından" belong to the verb. */
const OF_VERB = anyOf('bugün|yarın|şimdi|yeni|artık|sonunda|tüm|bütün|\\p{L}{3,}[dt][ae]n?')

/** "Bugün fırından çıktı sıcacık simit" and "simit fırından çıktı" are both about simit. */
function withoutVerbs(words: string[]): string[] {
  const isVerb = (word: string) => VERB.test(plainLetters(word))
  const first = words.findIndex(isVerb)
  if (first < 0) return words
  const after = words.slice(words.findLastIndex(isVerb) + 1)
  return after.length > 0 ? after : words.slice(0, first).filter((word) => !OF_VERB.test(plainLetters(word)))
}

/** The words of a product's name or a place that people search for, as they stand in a tag. */
export function tagWords(name: string, locale: Locale): string[] {
  const words = name.replace(FIGURES, ' ').split(/[\s,;#]+/)
  return withoutVerbs(words.filter((word) => !CODE.test(word)))
    .map((word) => inSmallLetters(word, locale))
    .filter(Boolean)
}
