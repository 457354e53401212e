import { AsyncLocalStorage } from 'node:async_hooks'
import { type Owner, SERVICE } from './store/owner.ts'

/** Where a failure arose, for the log. Ids and names of our own only, and nothing of people. */
interface Work {
  /** An operation, an address or a job. */
  name?: string
  /** The shop that it is done for. */
  shop?: Owner
}

const current = new AsyncLocalStorage<Work>()

export const duringWork = <Result>(work: Work, run: () => Result): Result => current.run({ ...work }, run)

/** Adds what has only now become known. Whoever goes through all shops names each. */
export function noteWork(known: Work): void {
  Object.assign(current.getStore() ?? {}, known)
}

export function tellWork(): string {
  const { name, shop } = current.getStore() ?? {}
  return [name, shop && shop !== SERVICE && `shop ${shop}`].filter(Boolean).join(', ')
}
