import { createHmac, randomBytes } from 'node:crypto'
import { collection, SERVICE } from './store.ts'

const installation = collection<string>('installation')

const secret =
  installation.get(SERVICE, 'secret') ?? installation.put(SERVICE, 'secret', randomBytes(32).toString('hex'))

/** A key of this installation alone, the same after every restart and different for each purpose. */
export function deriveSecret(purpose: string): string {
  return createHmac('sha256', secret).update(purpose).digest('hex')
}
