import type { BetterAuthPlugin } from 'better-auth'
import { createAuthMiddleware, getIP } from 'better-auth/api'
import { hashPassword, verifyPassword } from 'better-auth/crypto'
import { knownDeviceOf } from './guessing.ts'

/** Of Node's four worker threads. Each session check needs one too, and a hash keeps its own for a long while. */
const AT_ONCE = 2
const HASHING_PATHS = ['/sign-in/email', '/sign-up/email', '/reset-password']

interface Attempt {
  hash: string
  password: string
  /** The network address or the known device that it comes from. */
  from?: string
}

let free = AT_ONCE
const waiting: (() => void)[] = []
/** The last hash that each address has asked for. */
const lastOf = new Map<string, Promise<void>>()

async function whenFree<T>(work: () => Promise<T>): Promise<T> {
  if (free > 0) free--
  else await new Promise<void>((resolve) => waiting.push(resolve))
  try {
    return await work()
  } finally {
    const next = waiting.shift()
    if (next) next()
    else free++
  }
}

/** One address has one hash at a time, however many it asks for: so those of others go between. */
export async function inTurn<T>(from: string, work: () => Promise<T>): Promise<T> {
  const before = lastOf.get(from)
  const { promise: ended, resolve: end } = Promise.withResolvers<void>()
  lastOf.set(from, ended)
  try {
    await before
    return await whenFree(work)
  } finally {
    end()
    if (lastOf.get(from) === ended) lastOf.delete(from)
  }
}

export const verifyInTurn = ({ from = '', ...attempt }: Attempt): Promise<boolean> =>
  inTurn(from, () => verifyPassword(attempt))

const takeTurns = createAuthMiddleware(async ({ path, body, headers, context }) => {
  // A whole shop may share an address with whoever tries passwords there. Its own devices do not wait for them.
  const from = knownDeviceOf(headers, body) ?? ((headers && getIP(headers, context.options)) || '')
  const { verify } = context.password
  const hash = (password: string) => inTurn(from, () => hashPassword(password))
  // The library would hash it inside a transaction, for whose end all others who use the connection wait.
  const ready = path === '/sign-up/email' && typeof body?.password === 'string' && (await hash(body.password))
  const password = {
    hash: ready ? () => Promise.resolve(ready) : hash,
    verify: (password: Attempt) => verify(Object.assign(password, { from })),
  }
  return { context: { context: { password } } }
})

/** Passwords wait for their turn to be hashed, and nobody else waits for them. */
export const hashingTurns = {
  id: 'hashing-turns',
  hooks: {
    before: [{ matcher: ({ path }) => HASHING_PATHS.includes(path ?? ''), handler: takeTurns }],
  },
} satisfies BetterAuthPlugin
