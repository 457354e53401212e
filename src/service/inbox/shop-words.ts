import { anyOf, plainLetters } from '#locale/letters.ts'
import { publicPlaceOf } from '#service/bio/public-page.ts'
import type { WorkspaceId } from '#service/store/owner.ts'
import { brandFor } from '#service/voice/brands.ts'
import { readAhead } from '#service/writer/notes/read-marks.ts'
import { sortNotes } from '#service/writer/notes/sort-notes.ts'
import { withoutSecrets } from '#service/writer/truth/told.ts'
import { autoRulesOf } from './auto-rules.ts'

export interface ShopWords {
  name: string
  /** Empty where no page of the shop shows it to strangers. */
  address: string
  /** The shop's whole instruction, since "fiyat verme" is an order to whoever writes. */
  rule: string
  /** What of it customers may read. */
  told: string
  /** Then the cards' prices are for nobody either. */
  hidesPrices: boolean
}

/** All that the AI can answer from, beside the cards. */
export function withAddress(workspaceId: WorkspaceId, rule: string): string {
  const address = publicPlaceOf(workspaceId)
  return address ? `${rule}\nAdres: ${address}` : rule
}

/** "Fiyat verme", but not "toptan fiyatı söyleme", which speaks of one price alone. */
const forbidsPrices = (sentence: string) => sortNotes(sentence).without.includes('price')

/** "Fiyat sorana DM'den yaz de" keeps them out of the comments. */
const IN_PRIVATE = anyOf(String.raw`fiyat\p{L}*[^,]* (?:dm|mesaj\p{L}*|özelden)`)

/**
 * Sentence by sentence, since one request would hide the figures of all. But "bunu söyleme" speaks of the sentence before
 * it, so one of which the next hides anything is left out.
 */
async function openPartOf(sentences: string[]): Promise<string> {
  const open: string[] = []
  for (const [place, sentence] of sentences.entries()) {
    const next = sentences[place + 1] ?? ''
    const withNext = forbidsPrices(next) ? sentence : `${sentence} ${next}`
    await readAhead(sentence, withNext)
    const told = withoutSecrets(sentence)
    if (withoutSecrets(withNext).includes(told)) open.push(told)
  }
  return open.join('\n')
}

export async function shopWordsOf(workspaceId: WorkspaceId, isPublic: boolean): Promise<ShopWords> {
  const { rule } = autoRulesOf(workspaceId)
  const sentences = rule.split(/(?<=[.!?])\s+|\n/)
  return {
    name: brandFor(workspaceId).name,
    address: publicPlaceOf(workspaceId),
    rule,
    told: await openPartOf(sentences),
    hidesPrices:
      sentences.some(forbidsPrices) ||
      (isPublic && sentences.some((sentence) => IN_PRIVATE.test(plainLetters(sentence)))),
  }
}
