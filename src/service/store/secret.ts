import { createHmac, randomBytes } from 'node:crypto'
import { SERVICE, type ServiceId } from './owner.ts'
import { collection } from './store.ts'

const installation = collection<string, ServiceId>('installation', { secret: true })

const secret =
  installation.get(SERVICE, 'secret') ?? installation.put(SERVICE, 'secret', randomBytes(32).toString('hex'))

/** A key of this installation alone, the same after every restart and different for each purpose. */
export function deriveSecret(purpose: string): string {
  return createHmac('sha256', secret).update(purpose).digest('hex')
}
