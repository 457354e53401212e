/*
 * Answers with the customers of the actor's own workspace for a search of up to 200 characters;
 * the workspace comes from the guard's context and can't be chosen by the caller.
 */
import { z } from 'zod'
import { checked } from '#core/operations/checked.ts'
import { signedIn } from '#core/operations/guards.ts'
import { json } from '#service/http/answers.ts'
import * as people from '#service/inbox/customers.ts'

export const listCustomers = signedIn()
  .validator(checked(z.object({ q: z.string().max(200) })))
  .handler(({ context, data }) =>
    json({ customers: people.listCustomers(context.actor.workspaceId, data.q) }),
  )
