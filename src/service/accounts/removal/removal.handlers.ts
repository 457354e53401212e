import type { Handlers } from '#service/feature.ts'
import { sweepRemovedAccount } from './remove-account.ts'

export const handlers: Handlers = { jobs: [sweepRemovedAccount] }
