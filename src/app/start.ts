import { createStart } from '@tanstack/react-start'
import { refusals } from '#core/operations/refusals.ts'
import { serverFnFetch } from '#core/operations/transport.ts'

export const startInstance = createStart(() => ({
  functionMiddleware: [refusals],
  // The shop desk calls the product's origin, and the router sends no cookies across origins by itself.
  serverFns: { fetch: (address, options) => serverFnFetch(address, { ...options, credentials: 'include' }) },
}))
