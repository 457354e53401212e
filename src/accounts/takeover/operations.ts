/*
 * Reads the takeover of whoever is signed in, taking the actor from the context and no input.
 */
import { signedIn } from '#core/operations/guards.ts'
import { readTakeover } from '#service/accounts/takeover/take-over.ts'

export const getTakeover = signedIn().handler(({ context }) => readTakeover(context.actor))
