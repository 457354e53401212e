import type { Bilingual, Locale } from '#core/config/locale.ts'
import { formatAmount } from '#locale/numbers.ts'
import { type CardFacts, type Fact, FACTS, factsOf, type FlaggedFacts, withFlags } from './product-card.ts'
import { isNumberFact, NUMBER_FACTS, readFact } from './typed-facts.ts'

/** A card's facts as they are typed. One that is switched off keeps its text, and is not saved. */
export type CardForm = Partial<Record<Fact, { on: boolean; text: string }>>

export const entryOf = (form: CardForm, fact: Fact) =>
  form[fact] ?? { on: false, text: fact === 'brandVoice' ? 'samimi' : '' }

export function factFaultOf(form: CardForm, fact: Fact): Bilingual | undefined {
  const { on, text } = entryOf(form, fact)
  const isWrong = on && text.trim() !== '' && isNumberFact(fact) && readFact(fact, text) === undefined
  return isWrong ? NUMBER_FACTS[fact].fault : undefined
}

export const firstFault = (form: CardForm) => FACTS.map((fact) => factFaultOf(form, fact)).find(Boolean)

export function factsToSave(form: CardForm): FlaggedFacts {
  const entries = FACTS.flatMap((fact) => {
    const { on, text } = entryOf(form, fact)
    return on ? [[fact, isNumberFact(fact) ? (readFact(fact, text) ?? null) : text.trim() || null]] : []
  })
  return withFlags(Object.fromEntries(entries) as CardFacts)
}

/** What has become another, as it is to be saved. Undefined is a fact that the card had. */
export function changedFacts(before: CardForm, after: CardForm): CardFacts {
  const [had, has] = [factsOf(factsToSave(before)), factsOf(factsToSave(after))]
  return Object.fromEntries(FACTS.flatMap((fact) => (has[fact] === had[fact] ? [] : [[fact, has[fact]]])))
}

/** The facts that a card has, switched on. */
export function cardFormOf(card: FlaggedFacts, locale: Locale): CardForm {
  const textOf = (value: string | number | null) =>
    typeof value === 'number' ? formatAmount(value, locale) : value
  const given = Object.entries(factsOf(card)).filter(([, value]) => value !== null && value !== '')
  return Object.fromEntries(given.map(([fact, value]) => [fact, { on: true, text: textOf(value) }]))
}
