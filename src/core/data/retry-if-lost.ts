import { isUnanswered } from '#core/errors/failure-text.ts'
import { retryOnce } from './client.ts'

/** For a change that the service takes once, however often it is sent: after a lost answer it is sent again. */
export const retryIfLost = (failures: number, error: unknown) =>
  isUnanswered(error) && retryOnce(failures, error)
