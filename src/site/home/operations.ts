/*
 * Offers listPlatformSoon as an operation under the open guard, with no input passed on.
 */
import { open } from '#core/operations/guards.ts'
import { listPlatformSoon } from '#service/family/platform-statuses.ts'

export const getPlatformSoon = open().handler(() => listPlatformSoon())
