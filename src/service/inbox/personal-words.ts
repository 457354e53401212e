import { WEEKDAYS } from '#locale/dates.ts'
import { allOf, plainLetters } from '#locale/letters.ts'
import { NUMBER_WORD, replacePlain } from '#service/words/number-words.ts'
import { HOURS, PRICE, STOCK, WHEN } from './customer-words.ts'

// No provider needs to know who asks, where they live or how to reach them. The patterns are for `plainLetters`.

/** E-mail addresses, names behind an "@", places on a map, and the numbers of accounts, cards and telephones. */
const CONTACT = new RegExp(
  [
    String.raw`(?<![\p{L}\d._%+-])[\p{L}\d._%+-]+@[\p{L}\d-]+(?:\.[\p{L}\d-]+)+|@[\p{L}\d._]+`,
    String.raw`https?:\/\/(?=\S{0,200}(?:maps|konum|location))\S+|(?<!\d)\d\d\.\d{4,}, ?\d\d\.\d{4,}`,
    String.raw`(?<![\p{L}\d])tr ?\d\d(?: ?\d{2,4}){4,6}(?: ?\d\d?)?(?!\d)|(?<!\d)\d{4}(?:[ -]?\d{4}){3}(?!\d)|\d{10,}`,
    String.raw`(?<!\d)(?:(?:\+?90|0)[ -]?)?\(?5\d\d\)?(?:[ ./-]{0,2}\d){7}(?!\d)`,
    String.raw`(?<!\d)(?:\+?90|0)[ -]?\(?[2-48]\d\d\)?(?:[ ./-]{0,2}\d){7}(?!\d)|\+\d(?:[ .-]?\d){8,}`,
    // "0 5 3 2 …" and "beş yüz otuz iki …": no price has as many words.
    String.raw`(?<!\d[ .-]{0,3})\d(?:[ .-]{1,3}\d(?!\d)){8,}|(?<!\p{L})(?:(?:sifir|${NUMBER_WORD}) ?){8,}(?!\p{L})|(?:cvv|cvc)2?[ :]{0,2}\d+`,
  ].join('|'),
  'gu',
)

const STREET = String.raw`(?:mah|mh|cad|cd(?=\.| no| \d)|sok|sk|blv|bulv|apt)(?!\p{L})|(?:mahalle|cadde|soka[kg](?! (?:kedi|kop|hayvan|lezzet))|bulvar|apartman)\p{L}*|(?<!web |internet )sitesi\p{L}*|(?:\p{L}\d?|\d)[ -]?blok(?!\p{L})|(?:plaza|rezidans|residence|bina|kule|han|is merkezi|(?:konut|ev)leri)(?:s?i)?(?!\p{L})`
const DOOR = String.raw`(?:(?:kapi |bina |ev )?no|(?:kapi |bina )?numara(?:si)?|kapi sifresi|daire|kat|[dk](?=[ .]?:)|(?<=\d ?)[dk])[ .:]{0,3}\d+(?:[/-]\d+)?(?:\/?\p{L}(?!\p{L}))?|\d+\. ?kat`
const ABROAD = String.raw`\d+ (?:\p{L}+ ){1,2}(?:street|st|avenue|ave|road|rd|lane)|(?:flat|apartment) \d+`
const ENDING = String.raw`(?:[' ]?(?:y?[ae]|[dt][ae]n?))?(?!\p{L})`
/** "Gül sok. no 5/3'e", "daire 4". One kind alone may tell the size of a shoe, or name a whole quarter. */
const ADDRESS_PART = new RegExp(
  String.raw`(?<![\p{L}\d])(?:(?:${STREET})(?<street>[ .,:]{0,3}(?:${DOOR}|\d+(?:[/-]\d+)?(?! ?(?:tl|lira|ade|tane|kilo|kisi))))?|${DOOR}|${ABROAD})${ENDING}`,
  'gu',
)
/** In a text as it was written: "adresim Bostancı, parkın yanı", but not "adresimi değiştirebilir miyim". */
const OWN_ADDRESS = /(?<!\p{L})(?:[Aa]dres(?:im)?(?: şu| şöyle)?:|[Aa]dresim(?= \p{Lu})|[Mm]y address is)/gu

const ASKED = allOf(
  String.raw`\p{L}*m[ıiuü](?:y[ıiuü][mz]|s[ıiuü]n(?:[ıiuü]z)?)|(?:\p{L}+(?:r|k|yo))?m[ıiuü](?:yd[ıi])?`,
  String.raw`ne|neden|nedir|nasıl\p{L}*|kaç\p{L}*|hangi\p{L}*|nere\p{L}*|kim(?:e|in|den)?`,
  'what|when|where|how|which|who|why|can|could|do|does|is there',
  ...[WHEN, HOURS, PRICE, STOCK].map(({ source }) => source),
)

const SENTENCE_END = /(?<=[!?\n])|[.,;](?!\d)/
/** Of whom they speak beside an address: "Elif Demir'e", "Elif Demir adına". */
const OTHER_NAME = /(?<!\p{L})\p{Lu}\p{Ll}+(?: \p{Lu}\p{Ll}+){1,2}(?=['’]| adına)/gu
/** Stand where something was cut out. */
const [CUT, CUT_ADDRESS] = ['\u0001', '\u0002']

/** "Ben Ayşe Yılmaz", "adım ayşe", but not "Ben Çankaya'dayım". */
const INTRODUCED =
  /(?<!\p{L})(?:(?:[Bb]en|[Aa]dıma|[Aa]lıcı:?|I am|I['’]m|[Tt]his is)(?: \p{Lu}\p{L}+){1,3}|(?:[Aa]dım|[İi]smim|[Mm]y name is) \p{L}+(?: \p{Lu}\p{L}+){0,2})(?![\p{L}'’])/gu

/** The first name alone may also be a product, unless it stands by itself as under a letter. */
function withoutName(message: string, name: string): string {
  const names = plainLetters(name).match(/\p{L}{2,}/gu) ?? []
  if (names.length === 0) return message
  const whole = names.length > 1 ? [String.raw`(?<!\p{L})${names.join(' ')}(?:'\p{L}+)?(?!\p{L})`] : []
  const any = String.raw`(?:${names.join('|')})(?: (?:${names.join('|')}))*`
  const told = String.raw` ?(?<!\p{L})(?:ben|i'm|i am|this is) ${any}(?![\p{L}'])`
  const signed = String.raw`(?<=^|[\n,.!] ?)${any}(?= ?(?:$|[\n,.!]))`
  return replacePlain(message, new RegExp([told, ...whole, signed].join('|'), 'gu'), () => '')
}

/** Where an address or a contact stood, the question that stands beside it. */
function askedIn(piece: string): string[] {
  const parts = piece.split(new RegExp(`(?<=${CUT_ADDRESS})|${CUT}`))
  return parts.flatMap((part) => {
    const words = part.replace(CUT_ADDRESS, '')
    const last = [...plainLetters(words).matchAll(ASKED)].at(-1)
    const start = words.search(/\p{L}{2}/u)
    if (!last) return start >= 0 && words.includes('?', start) ? words : []
    // What leads to a street is its name.
    return part === words ? words : words.slice(0, last.index + last[0].length)
  })
}

/** Each contact and each part of an address cut out. */
function withoutReach(text: string): string {
  const unreachable = replacePlain(text, CONTACT, () => CUT).replace(OWN_ADDRESS, CUT)
  const parts = [...plainLetters(unreachable).matchAll(ADDRESS_PART)]
  const kinds = new Set(parts.map(([part]) => /\p{L}+/u.exec(part)?.[0]))
  const hasAddress = kinds.size > 1 || parts.some(({ groups }) => groups?.street)
  return hasAddress ? replacePlain(unreachable, ADDRESS_PART, () => CUT_ADDRESS) : unreachable
}

const NO_NAME = [...WEEKDAYS.tr, 'Dün', 'Bugün', 'Yarın', 'Benim', 'Bizim'].join('|')
const NAMES = String.raw`(?:(?!(?:${NO_NAME}) )\p{Lu}\p{L}+ ){1,2}`
/**
 * "Ayşe Hanım", "Ayşe teyzeye", "merhaba Ali amca", but neither "siyah hanım çanta", "Simit abla" nor "Kırmızı abiye".
 * Without a title nothing tells a person from a brand: "kızım Defne için", "babam Fiat için".
 */
const TITLED = new RegExp(
  [
    String.raw`(?<!\p{L})${NAMES}(?=(?:Hanım|Bey|hanım(?:a|ın|la|dan)|bey(?:e|le|den)|(?!abiye)(?:teyze|amca|dayı|abla|abi|yenge|hoca)(?:[ym]l?[ea]|[nm][ıi]n|m?d[ea]n))(?!\p{L}))`,
    String.raw`(?<=[\p{L}\d],? )${NAMES}(?=(?:hanım|bey|(?:teyze|amca|dayı|abla|abi|yenge)m?)(?!\p{L}))`,
  ].join('|'),
  'gu',
)
/** `kept` are names of the shop's own: its people, or a "Deri Hanım Çanta". */
function withoutTitled(text: string, kept: string, mark = ''): string {
  const own = plainLetters(kept)
  return text.replace(TITLED, (name) => (own.includes(plainLetters(name)) ? name : mark))
}

/**
 * A customer's message without their name and titled ones. Where it holds an address, a number or the like, only what it
 * asks is left, and nothing where it asks nothing.
 */
export function withoutPersonal(message: string, name: string, kept = ''): string {
  const untitled = withoutTitled(message.replace(INTRODUCED, ''), kept)
  const nameless = withoutName(untitled, name).replace(/^[\s,]+/, '')
  const cut = withoutReach(nameless)
  if (cut === nameless) return nameless.trim()
  return cut
    .replace(OTHER_NAME, '')
    .split(SENTENCE_END)
    .flatMap(askedIn)
    .map((asked) => asked.trim())
    .join('\n')
}

/** What a shopkeeper writes or pastes, without the numbers, addresses and names in it. `kept` are the shop's own names. */
export function withoutContacts(text: string, kept = ''): string {
  const unreachable = withoutReach(text).replace(
    new RegExp(`(?:\\p{Lu}\\p{L}+ ){0,3}${CUT_ADDRESS}|${CUT}`, 'gu'),
    '…',
  )
  return withoutTitled(unreachable, kept, '… ')
}
