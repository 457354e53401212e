import { beforeEnding, plainLetters } from '#locale/letters.ts'
import { withoutEnding } from '#service/words/noun-endings.ts'
import { replacePlain } from '#service/words/number-words.ts'
import { findKind } from '#service/writer/own/find-kind.ts'

const ENDINGS = '(?:l[ae]r)?(?:[iu]?m[iu]z)?(?: ?(?:[yn]?[aeiu]|n?[dt][ae]n?|n?[iu]n))?'

const wordsOf = (text: string) =>
  plainLetters(text)
    .match(/[\p{L}\d]+/gu)
    ?.join(' ') ?? ''

/** Finds a name with any ending: "simide", "simitleri". */
const inflected = (name: string) => beforeEnding(wordsOf(name)) + ENDINGS

/** The cards whose whole names are said. Words that belong to a longer name name no second card. */
export function cardsSaidIn<Card extends { name: string }>(cards: Card[], order: string): Card[] {
  let said = wordsOf(order)
  return cards
    .filter(({ name }) => wordsOf(name))
    .sort((one, other) => other.name.length - one.name.length)
    .filter(({ name }) => {
      const before = said
      said = said.replace(new RegExp(`(?<=^| )${inflected(name)}(?= |$)`, 'g'), ',')
      return said !== before
    })
}

/** A day in a name, as in "Pazar kahvaltısı", says nothing of when. */
export const withoutName = (order: string, name: string): string =>
  replacePlain(order, new RegExp(`(?<!\\p{L})${inflected(name)}(?!\\p{L})`, 'gu'), () => '')

const IN_PLURAL = /\p{L}{2}l[ae]r(?:[iu]n)?[dt]?[ae]?n?$/u

/** The only card whose name ends in what was said. "Lastiklere" means each that has the word. */
export function cardEndingIn<Card extends { name: string }>(
  cards: Card[],
  subject: string,
): Card | undefined {
  const meant = wordsOf(subject)
  if (!meant) return undefined
  function endsInIt(name: string): boolean {
    const lastWords = wordsOf(name).split(' ').slice(-meant.split(' ').length).join(' ')
    return new RegExp(`^${inflected(lastWords)}$`).test(meant)
  }
  // Nobody says the "20 jant" of the only "katlanır bisiklet 20 jant".
  const withoutSize = (name: string) => name.replace(/(?<=\p{L})[\s(–-]+\d.*$/u, '')
  const alike = cards.filter(({ name }) => endsInIt(name) || endsInIt(withoutSize(name)))
  const thing = meant.replace(IN_PLURAL, (ending) => ending.slice(0, 2))
  const others =
    thing === meant ? [] : cards.filter(({ name }) => ` ${wordsOf(name)} `.includes(` ${thing} `))
  return new Set([...alike, ...others]).size === 1 ? alike[0] : undefined
}

/** As in "öğrencilere simit", "çarşıda simit". */
const WHOM_OR_WHERE = /(?:[dt]|l[ae]r|[aeiu]y)[ae] /

/** Whoever writes the post knows what this is: "keten gömleğe", but not "öğrenciye". "Tatlılarda" means several. */
export const namesThing = (subject: string) =>
  ![IN_PLURAL, WHOM_OR_WHERE].some((words) => words.test(plainLetters(subject))) &&
  findKind(withoutEnding(subject), 'tr') !== undefined
