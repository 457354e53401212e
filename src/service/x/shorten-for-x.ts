import { shortenToFit, splitClosingTags } from '#platforms/rules/shorten.ts'
import { X_MAX_LENGTH } from '#platforms/rules/x-limit.ts'
import type { WorkspaceId } from '#service/store/owner.ts'
import { amountsIn } from '#service/writer/amounts.ts'
import { fitsPlatform, shortenForPlatform } from '#service/writer/fits-platform.ts'
import { shorterWords } from '#service/writer/short-texts.ts'

/** A web address, also without "https://" when it stands at the start of a word: "pelora.example/simit". */
const LINK = /(?:https?:\/\/|(?<!\S)(?=[\w-]+(?:\.[\w-]+)*\.[a-z]{2,}(?![\p{L}])))\S*[^\s.,!?]/gu
/** How much of its length a provider is asked to leave of a text. */
const ASKED_SHARE = 0.75

const essentialsIn = (text: string) => [...amountsIn(text), ...(text.match(LINK) ?? [])]

function essentialsLost(whole: string, shortened: string): string[] {
  return [...new Set(essentialsIn(whole)).difference(new Set(essentialsIn(shortened)))]
}

/** Leaves out, from the end, the sentences that hold neither an amount nor a link. */
function withoutSpareSentences(text: string, fits: (text: string) => boolean): string {
  let sentences = text.split(/(?<=[.!?…]\s|\n)/)
  const joined = (pieces: string[]) => pieces.join('').trim()
  for (const [index, sentence] of [...sentences.entries()].reverse()) {
    if (fits(joined(sentences))) break
    if (essentialsIn(sentence).length > 0) continue
    const withStart = (start: string) => sentences.with(index, start && `${start.trimEnd()} `)
    // Where too little would be left without the sentence, its beginning stays.
    const isNeeded = joined(withStart('')).length < X_MAX_LENGTH / 2
    sentences = withStart(isNeeded ? shortenToFit(sentence, (start) => fits(joined(withStart(start)))) : '')
  }
  return joined(sentences)
}

function cutKeepingEssentials(text: string): string {
  const { body, tags } = splitClosingTags(text)
  const completed = (start: string) =>
    [start, ...essentialsLost(body, start), ...tags.slice(0, 1)].join(' ').trim()
  const fits = (start: string) => fitsPlatform(completed(start), 'x')
  return shortenForPlatform(completed(shortenToFit(withoutSpareSentences(body, fits), fits)), 'x')
}

/** Within X's length and with its amounts and links. Only a provider can make a text shorter that fits already. */
export async function shortenForX(text: string, shop: WorkspaceId): Promise<string> {
  const limit = Math.ceil(Math.min(text.length, X_MAX_LENGTH) * ASKED_SHARE)
  const reworded = await shorterWords(text, limit, shop)
  const isFaithful = reworded && essentialsLost(text, reworded).length === 0
  const shortest = isFaithful && reworded.length < text.length ? reworded : text
  return fitsPlatform(shortest, 'x') ? shortest : cutKeepingEssentials(shortest)
}
