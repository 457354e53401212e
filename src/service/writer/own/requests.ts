// Notes are also where people tell an AI how to write. That is followed, and no customer reads it.
import { anyOf, plainLetters } from '#locale/letters.ts'
import type { Style } from '#service/writer/assignment.ts'
import { MANNER, styleAskedIn } from './style-words.ts'
import { sortTurkish } from './turkish-requests.ts'
import { withoutWithheld } from './withheld.ts'

export type Wishes = Pick<Style, 'tone' | 'length'>

/** English begins with the verb, so that a request goes on to the end of its piece. */
const ENGLISH = anyOf(
  `(?:(?:please|just|but|and|can you|could you) )*(?:${[
    `(?:make|keep) (?:it|this) (?:sound|look|more|very|really|cute|cool|elegant|classy|fancy|festive|romantic|playful|pop$|${MANNER})`,
    `(?:be|sound|use an?) (?:more |very )?${MANNER}`,
    "write(?! (?:to )?us| your)|mention|emphasi[sz]e|highlight|say (?:that|something|it(?:'?s| is))|tell (?:them|people)|thank our",
    '(?:use|add) (?:\\S+ ){0,2}(?:emoji|hashtag)s?|(?:ask|end with|start with) (?:them |people )?an? (?:question|joke)',
    "(?:don't|dont|do not) (?:mention|say|write|use|make it)|i (?:don't|dont) know what",
  ].join('|')})`,
)
const ENGLISH_FACT =
  /^(?:please )?(?:(?:mention|emphasi[sz]e|highlight|say|tell (?:them|people)) that|say(?= it)) (.+)/iu

function withoutEnglish(piece: string, requests: string[]): string {
  const found = ENGLISH.exec(plainLetters(piece))
  if (!found) return piece
  const request = piece.slice(found.index)
  requests.push(plainLetters(request))
  return `${piece.slice(0, found.index)}${ENGLISH_FACT.exec(request)?.[1] ?? ''}`.trim()
}

/** Parts the notes, each sentence as its pieces, into what is for customers and what is asked of the writer. */
export function takeRequests(sentences: string[][]): { told: string[][]; wishes: Wishes } {
  const requests: string[] = []
  const told = sentences.map((sentence) => {
    const pieces = sentence.map((piece) => withoutEnglish(piece, requests))
    const sorted = sortTurkish(pieces.filter(Boolean))
    requests.push(...sorted.requests)
    return sorted.told
  })
  return { told, wishes: styleAskedIn(requests) }
}

const NEGATION = anyOf('değil|olmayan|not|never')

/** What the known words in the description of a tone ask for: "samimi, kısa cümleler, emoji yok". */
export function styleNamedIn(description: string): Style {
  const pieces = plainLetters(description).split(/[,;.\n]/)
  const wanted = pieces.filter((piece) => !NEGATION.test(piece))
  const aboutEmoji = pieces.find((piece) => piece.includes('emoji'))
  return {
    ...styleAskedIn(wanted),
    usesEmoji:
      aboutEmoji === undefined
        ? undefined
        : !withoutWithheld(aboutEmoji).without.includes('emoji') && !NEGATION.test(aboutEmoji),
  }
}
