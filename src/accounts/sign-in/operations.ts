/*
 * Answers with the sign-in options, for the route's loader on the server and for the query.
 */
import { open } from '#core/operations/guards.ts'
import { signInOptions } from '#service/accounts/providers/stand-in.ts'

export const getSignInOptions = open().handler(() => signInOptions())
