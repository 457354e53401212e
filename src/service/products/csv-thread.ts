import type { Locale } from '#core/config/locale.ts'
import { answerInThread } from '#service/in-thread.ts'
import { readCsv } from './read-csv.ts'

await answerInThread(({ csv, locale }: { csv: string; locale: Locale }) => readCsv(csv, locale))
