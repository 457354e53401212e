/*
 * Reads tone, length and the use of emoji out of free text by known words, both from requests
 * found in notes and from a described tone.
 */
import { anyOf, plainLetters } from '#locale/letters.ts'
import type { CaptionLength, CaptionTone } from '#posts/rewrite-options.ts'
import type { Style } from '#service/writer/assignment.ts'
import { refuses } from '#service/writer/notes/sort-notes.ts'

const TONES: [CaptionTone, string][] = [
  ['profesyonel', 'resmi|ciddi|kurumsal|profesyonel|formal|serious|professional'],
  ['eglenceli', 'komik|esprili|eğlenceli|neşeli|mizahi|funny|fun|playful|witty'],
  ['satis', 'satış odaklı|ikna edici|persuasive'],
  ['samimi', 'samimi|duygusal|içten|sıcak|romantik|warm|friendly|emotional|heartfelt'],
]
const LENGTHS: [CaptionLength, string][] = [
  ['kisa', 'kısa(?:ca|cık)?|öz|short|brief'],
  ['uzun', 'uzun(?:ca)?|detaylı|ayrıntılı|long|detailed'],
]

function chosenIn<Key>(options: [Key, string][], requests: string[]): Key | undefined {
  const wanted = requests.filter((request) => !/(?:ma|me|masin)\P{L}*$|^do(?:n't| not)/u.test(request))
  // The order of the table decides, not that of the text: "samimi ama komik yaz" gives eglenceli,
  // which stands above samimi. Without a known word the wish stays undefined.
  return options.find(([, words]) => anyOf(words).test(wanted.join(' ')))?.[0]
}

export const styleAskedIn = (requests: string[]): Pick<Style, 'tone' | 'length'> => ({
  tone: chosenIn(TONES, requests),
  length: chosenIn(LENGTHS, requests),
})

const NEGATION = anyOf('değil|olmayan|not|never')

/** What the known words in the description of a tone ask for: "samimi, kısa cümleler, emoji yok". */
export function styleNamedIn(description: string): Style {
  const pieces = plainLetters(description).split(/[,;.\n]/)
  const wanted = pieces.filter((piece) => !NEGATION.test(piece))
  // Looked for among all pieces, as a negated one is missing from those wanted yet still says
  // something about emoji. If none mentions them the answer is undefined, which is not the same as
  // a no.
  const aboutEmoji = pieces.find((piece) => piece.includes('emoji'))
  return {
    ...styleAskedIn(wanted),
    usesEmoji: aboutEmoji === undefined ? undefined : !refuses(aboutEmoji) && !NEGATION.test(aboutEmoji),
  }
}
