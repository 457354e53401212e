import type { Bilingual, Locale } from '#core/config/locale.ts'
import type { Outcome } from '#core/operations/answers.ts'
import { Refusal } from '#core/operations/refusal.ts'
import { transaction } from './store/store.ts'

/** Does the work whole or not at all, and answers with its sentence or with that of its refusal. */
export function outcomeOf(locale: Locale, work: () => Bilingual): Outcome {
  try {
    return { ok: true, message: transaction(work)[locale] }
  } catch (error) {
    if (error instanceof Refusal) return { ok: false, message: error.sentence[locale] }
    throw error
  }
}
