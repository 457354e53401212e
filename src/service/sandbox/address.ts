import type { Address, OpenAddress } from '#service/feature.ts'

/** The sandbox plays the outside world: it exists on development hosts only, and knows no accounts. */
export const sandboxAddress = (
  method: Address['method'],
  path: string,
  answer: OpenAddress['answer'],
): Address => ({
  host: 'sandbox',
  devOnly: true,
  method,
  path,
  guard: 'open',
  answer,
})
