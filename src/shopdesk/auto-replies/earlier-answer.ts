import { anyOf, plainLetters } from '#locale/letters.ts'
import { holdsKeyword, type KeywordRule, type KeywordRuleInput, keywordsOf, wordsOf } from './keyword-rule.ts'

/** A rule that seems to answer the same as one that is being added, and the keyword that finds both. */
export interface EarlierAnswer {
  earlier: KeywordRule
  keyword: string
}

const GREETING_OR_MONEY = anyOf(
  String.raw`(?:merhaba|selam|teşekkür)\p{L}*|iyi|günler|günaydın|akşamlar|hello|hi|thanks|tl|lira\p{L}*|\d+\p{L}*`,
)
const subjectsOf = ({ reply }: Pick<KeywordRule, 'reply'>) =>
  wordsOf(reply)
    .split(' ')
    .filter((word) => !GREETING_OR_MONEY.test(plainLetters(word)))

const holds = (text: string, word: string) => holdsKeyword(plainLetters(text), [plainLetters(word)])

/**
 * Such as "Kargo 60 TL" where "Kargo 90 TL" is added. They say the same but for the sums, or share a word that no other
 * reply has.
 */
export function findEarlierAnswer(added: KeywordRuleInput, rules: KeywordRule[]): EarlierAnswer | undefined {
  if (rules.some(({ keywords, reply }) => keywords === added.keywords && reply === added.reply))
    return undefined

  const alike = rules.flatMap((earlier) => {
    const isShared = (keyword: string) =>
      keywordsOf(added).some((other) => holds(other, keyword) || holds(keyword, other))
    const keyword = keywordsOf(earlier).find(isShared)
    return keyword ? [{ earlier, keyword }] : []
  })
  const subjects = subjectsOf(added)
  const sharesSubject = ({ earlier }: EarlierAnswer) =>
    [
      ...subjects.filter((word) => holds(earlier.reply, word)),
      ...subjectsOf(earlier).filter((word) => holds(added.reply, word)),
    ].some((word) => !rules.some((rule) => rule !== earlier && holds(rule.reply, word)))
  return (
    alike.find(({ earlier }) => subjectsOf(earlier).join() === subjects.join()) ?? alike.find(sharesSubject)
  )
}

/** The new reply takes the earlier one's place, and is found by the keywords of both. */
export function inPlaceOf(earlier: KeywordRule, added: KeywordRuleInput): KeywordRuleInput {
  const known = keywordsOf(earlier)
  const others = keywordsOf(added).filter((keyword) => !known.includes(keyword))
  return { ...added, id: earlier.id, keywords: [earlier.keywords, ...others].join(', ') }
}
