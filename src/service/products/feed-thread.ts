/*
 * Gives `readFeed` itself to `answerInThread`, to be called with the request.
 */
import { answerInThread } from '#service/in-thread.ts'
import { readFeed } from './read-feed.ts'

await answerInThread(readFeed)
