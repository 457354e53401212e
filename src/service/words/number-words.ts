import { plainLetters } from '#locale/letters.ts'
import { SIZE_UNIT, SOLD_BY } from '#locale/units.ts'

const VALUES: Record<string, number> = {
  bir: 1,
  iki: 2,
  uc: 3,
  dort: 4,
  // As in "dörde".
  dord: 4,
  bes: 5,
  alti: 6,
  yedi: 7,
  sekiz: 8,
  dokuz: 9,
  on: 10,
  yirmi: 20,
  otuz: 30,
  kirk: 40,
  elli: 50,
  altmis: 60,
  yetmis: 70,
  seksen: 80,
  doksan: 90,
}
export const NUMBER_WORD = [...Object.keys(VALUES), 'yuz', 'bin', 'bucuk', 'bucug'].join('|')

// The patterns are for a text of `plainLetters`.

/** Words, apart or joined, and digits around "bin", as a phone writes them down: "2 bin 500". */
const PIECE = String.raw`(?:${NUMBER_WORD}|\d{1,3}(?= bin)|(?<=bin )\d{1,3})`
const NUMBER = String.raw`(?<![\p{L}\d]|\d[.,])(?:${PIECE}(?: ?${PIECE}){0,9}|\d+(?:[.,]\d+)*(?: bucuk)?)`
const END = String.raw`(?![\p{L}\d])`

/** "Iki yuz elli liraya", "250 tl", "5 lira 50 kurus" and "₺250". */
const LIRA = String.raw`(?:(?:turk )?lira(?:si)?(?<ending>dan|ya|dir)?|tl(?:'?(?<ending>den|ye|dir))?|₺)`
const MONEY = new RegExp(
  String.raw`(?<lira>${NUMBER}) ?${LIRA}(?: (?<cents>${NUMBER}) kurus\p{L}*)?${END}|₺ ?(?<lira>${NUMBER})`,
  'gu',
)
/** What "son" may say of anything else: "son 3 adet", "son gün", "son model". */
export const NOT_OF_PRICE =
  '(?:\\d|adet|tane|g[uü]n|hafta|model|par[cç]a|[uü]r[uü]n|seri|sezon|kalan|sipari[sş]|kullan)'
/** "Sekiz yuzden bes yuz elliye" and "dokuz bin son", but not "36'dan 42'ye kadar". */
const WITHOUT_LIRA = new RegExp(
  String.raw`(?<!(?:yuzde|saat) )(?<lira>${NUMBER})(?:'?(?:(?<to>y?[ae])(?! ?\d)|(?<from>[dt][ae]n))${END}(?!(?: \S+){0,2} (?:kadar|beri|sonra|once))|(?= son${END}(?! ${NOT_OF_PRICE})| (?:yaz|di|isti)\p{L}*yoru[mz]${END}))`,
  'gu',
)
/** Less is an hour or a count. "Bu yüzden" is a reason, and "2027’ye" a year. */
const LEAST_WITHOUT_LIRA = 25
/** "Yuzde on" and "10 %", but not the 3 of "3 %10". */
const PERCENTAGE = new RegExp(
  String.raw`(?<!\p{L})yuzde (?<percent>${NUMBER})${END}|(?<percent>${NUMBER}) ?%(?! ?\d)`,
  'gu',
)
/** What may be counted or measured. */
const COUNTED = `${SOLD_BY}|gram|gun|hafta|ay|yil|saat|dakika|dk|tepsi|kisi|sube|musteri`
const SIZED = `${SIZE_UNIT}|inc|jant|vites|watt|beden`
const MEASURED = `${SIZED}|km|kilometre|ayar|derece|numara|yas|kat|renk|cesit|model|parca|sayfa|al|ocak|subat|mart|nisan|mayis|haziran|temmuz|agustos|eylul|ekim|kasim|aralik`
export const UNIT_WORD = `${COUNTED}|${MEASURED}`
/** "Bir" is also an article, unless it is "bir buçuk". */
const NO_ARTICLE = '(?!bir (?!bucu))'
/** "Yirmi yedi buçuk jant", but not "bir metre". */
const SIZE = new RegExp(String.raw`(?<!\p{L})${NO_ARTICLE}(?<size>${NUMBER}) (?=(?:${SIZED})${END})`, 'gu')
/** "Aylık 600 yıllık 6000 lira" has a price for each, but "günlük 20 kişilik tur" has none of 20. */
const PERIOD = '(?:saat|gun|gece|hafta|ay|yil|sezon)l[iu]k'
/** The number behind these belongs to a name. */
export const NUMBERED = 'iphone|galaxy|redmi|note|no'
/**
 * A number that measures and counts nothing, so that it may be a price: "ayran küçüğü yirmi beş", and the 300 of "bir
 * araç 300 iki araç 500". Three in a row are a phone's, or sizes.
 */
const BARE = new RegExp(
  String.raw`(?<!(?:(?<!(?:\d|${NUMBER_WORD}) )saat|sabah|aksam|oglen?|gece|yuzde|\d(?:'?y?[ae])?|${NUMBERED}) |[%:/-])(?<bare>${NUMBER})(?![\p{L}'%:/-]|[.,]?\d| ?(?:tl|%|kurus)| (?:bin|yuz|bucuk|\d+(?: \d|$)|(?:\d+ )?aras|(?!(?<=${PERIOD} \S+ )${PERIOD}|kiralik|satilik)\p{L}+l[iu]k(?!\p{L})|(?:[dt][ae](?:n(?= \d))?|y?[ae]|(?!hafta (?:ici|sonu))(?:${UNIT_WORD})(?:(?:[iu]n)?[dt][ae]n?|y?[ae]|d[iu]r)?)(?!\p{L})))`,
  'gu',
)
/** In an order a time of day needs no ending, and a day no "saat": "aksam yedi bucuk", "cumartesi on ikiye". */
const ORDERED_HOUR = new RegExp(
  [
    String.raw`(?<=(?:sabah|aksam|oglen?|gece) )(?<hour>${NUMBER})(?<!\d)${END}`,
    String.raw`(?<=(?:bugun|yarin|gunu|pazartesi|sali|carsamba|persembe|cuma|cumartesi|pazar) )(?<hour>${NUMBER})'? ?(?:[dt][ae]|y?[ae])${END}`,
  ].join('|'),
  'gu',
)
/** "Son üç adet", but not "bir tane". */
const COUNT = new RegExp(
  String.raw`(?<!\p{L})${NO_ARTICLE}(?<count>${NUMBER}) (?=(?:${COUNTED})(?:l[iu]k?|d[iu]r|de|da|te|ta|ya|ye)?${END})`,
  'gu',
)
/** "Bir saatte" and "en az bir hafta", but not "bir gün". */
const ONE =
  /(?<!\p{L})(?:(?<=en (?:az|cok|gec|fazla) )bir(?= (?:saat|gun|hafta|ay|yil))|bir(?= saatte| dakikada| (?:saat|dakika|gun|hafta|ay|yil) (?:icinde|boyunca|garanti)))/gu
const HALF = /(?<!\p{L})yarim(?= (?:saat|kilo|litre))/gu
/** "Saat beş", "akşam altıya kadar" and "yedide", but not "akşam bir çay" or "ikide bir". */
const SAID_HOUR = new RegExp(
  [
    String.raw`(?<=saat )(?<hour>${NUMBER})(?!:)(?:'?(?:[dt][ae]n?|y?[ae]))?${END}`,
    String.raw`(?<=(?:sabah|aksam|oglen?|gece) )(?<hour>${NUMBER})'?(?:[dt][ae]n?|y?[ae])${END}`,
    String.raw`(?<!\p{L}|(?:${NUMBER_WORD}) )(?<hour>(?:on bir|(?:on )?(?:iki|uc|dort|bes|alti|yedi|sekiz|dokuz))(?: bucuk)?)[dt][ae]${END}(?! (?:${NUMBER_WORD}))`,
  ].join('|'),
  'gu',
)

/** With what people take back what they have just said. */
const SLIP = String.raw`(?:,? (?:yok|hayir|yani|degil|pardon|daha dogrusu)(?!\p{L}))+,? `
const CORRECTED = new RegExp(
  [
    String.raw`%\d+ degil,? (?=%\d)`,
    // "400 tl yani 800 degil 400" only says it again.
    String.raw`(?<=\d tl'?\p{L}{0,3}),?(?: yani)? ${NUMBER}(?: tl)? degil,? ${NUMBER}(?: tl(?!\p{L}))?`,
    // "15 tl degil 20 tl" and "600 tl yok pardon 500".
    String.raw`${NUMBER} tl\S*${SLIP}(?<sum>${NUMBER})(?!\p{L}| (?:degil|${PIECE}))(?: tl(?<ending>\S*))?`,
    // "1250 degil 990" and "altmis degil yetmis tl".
    String.raw`${NUMBER},? degil,? (?=${NUMBER})`,
    // "Kirk beden pardon kirk iki beden" and "cam pardon kristal".
    String.raw`(?<!\S)(?:\S+ )?(?<unit>\p{L}+),?(?: yok)* pardon,? (?=(?:\S+ ){1,2}\k<unit>)|(?<!\S)\S+(?: yok)* pardon,? `,
  ].join('|'),
  'gu',
)

/** "Yuz" and "bin" multiply what stands before them, and count as 100 and 1000 where nothing does. */
export function valueOf(words: string): number {
  let thousands = 0
  let rest = 0
  for (const word of words.match(new RegExp(`${NUMBER_WORD}|\\d+`, 'g')) ?? []) {
    if (word === 'bin') {
      thousands = (rest || 1) * 1000
      rest = 0
    } else if (word === 'yuz') rest = (rest || 1) * 100
    else if (word.startsWith('bucu')) rest += 0.5
    else rest += VALUES[word] ?? Number(word)
  }
  return thousands + rest
}

function inDigits(number: string, cents?: string): string {
  if (!cents && /^[\d.,]+$/.test(number)) return number
  const value = valueOf(number.replaceAll('.', '')) + valueOf(cents ?? '') / 100
  return Number.isInteger(value) ? String(value) : value.toFixed(2).replace('.', ',')
}

/** "On yedi otuz" and "dokuz on bes", but not "on bes". */
const HOUR_AND_MINUTES =
  /^(?<hour>(?:on |yirmi )?(?:bir|iki|uc|dort|bes|alti|yedi|sekiz|dokuz)|on|yirmi) (?<minutes>(?:on|yirmi|otuz|kirk|elli)(?: bes)?)$/

function asTime(number: string): string {
  if (/\d[.,]\d/.test(number)) return number
  const { hour, minutes } = HOUR_AND_MINUTES.exec(number)?.groups ?? {}
  if (hour && minutes) return `${valueOf(hour)}:${valueOf(minutes)}`
  const hours = valueOf(number)
  return `${Math.floor(hours)}:${Number.isInteger(hours) ? '00' : '30'}`
}

/** Looks for the pattern in the plain letters, and replaces it in the text as it was written. */
export function replacePlain(
  text: string,
  pattern: RegExp,
  replace: (found: RegExpExecArray) => string,
): string {
  let read = 0
  // Put together once: a long text of nothing but prices would be copied for each of them.
  const pieces = [...plainLetters(text).matchAll(pattern)].map((found) => {
    const before = text.slice(read, found.index)
    read = found.index + found[0].length
    return before + replace(found)
  })
  return pieces.join('') + text.slice(read)
}

/** "Bin liradan" gives "1000 TL’den", for "from 1000 TL" is another price than "1000 TL". */
function withMoneyInDigits(spoken: string): string {
  const text = spoken.replace(/[^\S\n]+/g, ' ').trim()
  const priced = replacePlain(text, MONEY, ({ groups }) => {
    const { lira, cents, ending } = groups!
    return `${inDigits(lira!, cents)} TL${ending ? `’${ending.replace('a', 'e')}` : ''}`
  })
  return replacePlain(priced, PERCENTAGE, ({ groups }) => `%${inDigits(groups!.percent!)}`)
}

/**
 * Writes spoken amounts as "250 TL", "%10" and "26 jant". Other number words stay, for "bir" is also an article and
 * "yüz" a face.
 */
export function withAmountsInDigits(spoken: string): string {
  const text = replacePlain(
    withMoneyInDigits(spoken),
    SIZE,
    ({ groups }) => `${inDigits(groups!.size!).replace(/(,\d)0$/, '$1')} `,
  )
  return replacePlain(text, WITHOUT_LIRA, ({ groups, index, 0: { length } }) => {
    const { lira, to, from } = groups!
    const isPrice = !/^(?:yuz|bin|20[23]\d|\d\d?\.\d\d)$/.test(lira!) && valueOf(lira!) >= LEAST_WITHOUT_LIRA
    return isPrice
      ? `${inDigits(lira!)} TL${to ? '’ye' : from ? '’den' : ''}`
      : text.slice(index, index + length)
  })
}

/** Leaves out what somebody corrects, in a text whose amounts are in digits: "15 TL değil 20 TL". */
export const withoutCorrected = (text: string) =>
  replacePlain(text, CORRECTED, ({ groups }) => {
    const { sum, ending } = groups!
    return sum ? `${inDigits(sum)} TL${(ending ?? '').replace("'", '’')}` : ''
  })

/** Numbers that may be prices though nobody said "lira". Model numbers seldom end in 0 or 5. */
export const bareNumbersIn = (text: string): RegExpExecArray[] =>
  [...plainLetters(text).matchAll(BARE)].filter(({ groups }) => {
    const value = valueOf(groups!.bare!.replaceAll('.', ''))
    return value > 10 && value % 5 === 0 && !/^(?:yuz|bin)$/.test(groups!.bare!)
  })

const withSaidHours = (text: string) => replacePlain(text, SAID_HOUR, ({ groups }) => asTime(groups!.hour!))

/** Writes "akşam yedi buçuk" as "akşam 7:30", in what is an order. */
export const withHoursInDigits = (text: string) =>
  replacePlain(withSaidHours(text), ORDERED_HOUR, ({ groups }) => asTime(groups!.hour!))

/** As `withAmountsInDigits`, and with the hours and counts that can be told from other words: "yedide", "üç adet". */
export function withFiguresInDigits(text: string): string {
  const counted = replacePlain(
    withSaidHours(withMoneyInDigits(text)),
    COUNT,
    ({ groups }) => `${inDigits(groups!.count!)} `,
  )
  return replacePlain(
    replacePlain(counted, ONE, () => '1'),
    HALF,
    () => '0,5',
  )
}
