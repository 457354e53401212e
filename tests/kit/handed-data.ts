import type { Actor } from '#service/accounts/actor.ts'
import { ownDataOf } from '#service/accounts/own-data.ts'
import type { Owner } from '#service/store/owner.ts'
import { recordsJsonOf } from '#service/store/store.ts'

const parse = (pieces: Iterable<string>) => JSON.parse([...pieces].join(''))

/** All of an owner's records that may be handed to them, by kind. */
export const recordsOf = (owner: Owner): Record<string, unknown[]> => parse(recordsJsonOf(owner))

interface Download {
  files: string[]
  sessions: unknown[]
  records: Record<string, unknown[]>
}

/** What somebody downloads of themselves. */
export const downloadOf = async (actor: Actor): Promise<Download> => parse(await ownDataOf(actor))
