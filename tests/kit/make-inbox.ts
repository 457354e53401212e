import { randomUUID } from 'node:crypto'
import type { Actor } from '#service/accounts/actor.ts'
import { linkAccount } from '#service/connections/connections.ts'
import { features } from '#service/features.ts'
import { handlers } from '#service/inbox/inbox.handlers.ts'
import { copies, type Copy } from '#service/sandbox/copies.ts'
import { type CustomerForm, exchangesOf, writeAsCustomer } from '#service/sandbox/customer.ts'
import { makeActor } from './make-actor.ts'

/** A new shop on Instagram and Facebook, and the customers' side of it. */
export function makeInbox() {
  if (!features.includes(handlers)) features.push(handlers)
  const shop: Actor = makeActor()
  const handle = randomUUID()
  linkAccount(shop.workspaceId, 'instagram', handle)
  linkAccount(shop.workspaceId, 'facebook', handle)

  return {
    shop,
    handle,
    /** Answers the id of the message. */
    write: (text: string, form: Partial<CustomerForm> = {}): string => {
      const { id = randomUUID() } = form
      writeAsCustomer({ to: `instagram:${handle}`, name: 'Elif', text, ...form, id })
      return id
    },
    /** What the sandbox shows the customer under that message. */
    answersTo: (id: string, name = 'Elif') =>
      exchangesOf(name).flatMap((exchange) =>
        exchange.id === id ? exchange.replies.map(({ text }) => text) : [],
      ),
    /** Answers the id of the copy. */
    publish: (changes: Partial<Copy> = {}): string => {
      const id = randomUUID()
      const post = { title: 'Simit', text: '', pictureId: '', publishedAt: new Date().toISOString() }
      copies.put(shop.workspaceId, id, {
        id,
        reference: id,
        platform: 'instagram',
        handle,
        ...post,
        ...changes,
      })
      return id
    },
  }
}
