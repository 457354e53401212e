/*
 * Hands the text, the locale and the looks of one request on to `readCsv` and answers with its
 * result.
 */
import type { Locale } from '#core/config/locale.ts'
import { answerInThread } from '#service/in-thread.ts'
import { readCsv } from './read-csv.ts'

interface Given {
  csv: string
  locale: Locale
  /** Those of the shop's cards. */
  looks: string[]
}

await answerInThread(({ csv, locale, looks }: Given) => readCsv(csv, locale, looks))
