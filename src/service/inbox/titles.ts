import { capitalise, plainLetters } from '#locale/letters.ts'
import { isEnglish } from '#service/writer/own/is-english.ts'

// Nobody knows from a name whether Deniz is a man, and a provider is not told the name at all.

const GREETING =
  '(?:Merhaba|Selam|Günaydın|İyi (?:günler|akşamlar)|Hoş ?geldiniz|Teşekkür|Tabii|Elbette|Evet|Hayır|Hello|Hi)'
const TO_FILL_IN = String.raw`[[{][^\]}\n]{1,40}[\]}]`
const NAME = String.raw`(?:(?<!\p{L})(?!${GREETING})\p{Lu}\p{L}+|${TO_FILL_IN})`
const TITLED = String.raw`(?:${NAME} ){0,2}(?:(?:Bey|Hanım|bey|hanım)(?:efendi)?|[Aa]bi|[Aa]bla)(?![\p{L}'’])`
const TITLED_ABROAD = String.raw`(?:Mr|Mrs|Ms|Miss)\b\.?(?: \p{Lu}\p{L}+){0,2}|(?:[Ss]ir|[Mm]adam)(?!\p{L})`
const PERSON = String.raw`(?:(?:Sayın|Sevgili|Dear) )?(?:${TITLED}|${TITLED_ABROAD})`
const END = String.raw`(?= ?(?:$|[,.!?\n]|\p{Extended_Pictographic}))`

/** "Deniz Bey, siparişiniz …" */
const AT_START = new RegExp(
  String.raw`(?<=^|(?:[.!?\n]|\p{Extended_Pictographic}\uFE0F?) ?)(${PERSON})(?:[,!.] ?| (?=[Mm]erhaba))(\p{L}?)`,
  'gu',
)
/** "Merhaba Deniz Bey", "teşekkür ederiz, Deniz Bey!" */
const ADDRESSED = new RegExp(
  String.raw`(?:(?<=${GREETING}\p{L}*),? (${PERSON}|${TO_FILL_IN})|(?:, ?| )(${PERSON})${END})`,
  'gu',
)
const SPOKEN_OF = new RegExp(String.raw`${NAME} (?:Bey|Hanım)(?!\p{L})`, 'gu')

/**
 * A reply that calls nobody "Bey" or "Hanım", unless the shop does so itself, as a colleague or a cake. Nothing is left of
 * one that speaks of somebody whom nobody knows.
 */
export function withoutTitles(reply: string, told: string): string {
  const plainTold = plainLetters(told)
  const isTold = (person: string) => plainTold.includes(plainLetters(person).split(' ').slice(-2).join(' '))
  const locale = isEnglish(reply) ? 'en' : 'tr'
  const untitled = reply
    .replace(AT_START, (found, person: string, next: string) =>
      isTold(person) ? found : capitalise(next, locale),
    )
    .replace(ADDRESSED, (found, greeted?: string, called?: string) =>
      isTold(greeted ?? called!) ? found : '',
    )
  return untitled.match(SPOKEN_OF)?.every(isTold) === false ? '' : untitled
}
