import { Refusal } from '#core/operations/refusal.ts'

const GENERAL_FAILURE = {
  tr: 'Bir sorun oluştu. Lütfen yeniden dene.',
  en: 'Something went wrong. Please try again.',
}

/** What a person may be told of an error. Anything but a refusal is logged and stays in the log. */
export function asRefusal(error: unknown): Refusal {
  if (error instanceof Refusal) return error
  console.error(error)
  return new Refusal(GENERAL_FAILURE, 500)
}
