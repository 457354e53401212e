/*
 * Reads and saves the content strategy of whoever is signed in. A save is checked against the
 * strategy input first, and its workspace comes from the actor in the context.
 */
import { checked } from '#core/operations/checked.ts'
import { signedIn } from '#core/operations/guards.ts'
import * as input from '#service/planning/inputs.ts'
import { readStrategy, saveStrategy } from '#service/planning/strategy.ts'
import { TOO_MANY_PILLARS } from './strategy.ts'

export const getContentStrategy = signedIn().handler(({ context }) => readStrategy(context.actor))

export const saveContentStrategy = signedIn({ method: 'POST' })
  .validator(checked(input.strategy, TOO_MANY_PILLARS))
  .handler(({ context, data }) => saveStrategy(context.actor.workspaceId, data))
