import { answerInThread } from '#service/in-thread.ts'
import { readCsv } from './read-csv.ts'

await answerInThread(readCsv)
