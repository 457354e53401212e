/*
 * Offers `endForeignAccess` to the service as its `takeOver` handler.
 */
import type { Handlers } from '#service/feature.ts'
import { endForeignAccess } from './take-over.ts'

export const handlers: Handlers = { takeOver: endForeignAccess }
