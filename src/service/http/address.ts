import type { Address, GuardedAddress, OpenAddress } from '#service/feature.ts'

/** Where it is not on both sites. */
type Place = Partial<Pick<Address, 'host' | 'devOnly'>>

/** Anybody may call it. */
export const openAddress = (
  method: Address['method'],
  path: string,
  answer: OpenAddress['answer'],
  place?: Place,
): Address => ({ host: 'sites', ...place, method, path, guard: 'open', answer })

export const signedInAddress = (
  method: Address['method'],
  path: string,
  answer: GuardedAddress['answer'],
): Address => ({ host: 'sites', method, path, guard: 'signedIn', answer })

/** The sandbox plays the outside world: it exists on development hosts only, and knows no accounts. */
export const sandboxAddress = (...address: Parameters<typeof openAddress>): Address => ({
  ...openAddress(...address),
  host: 'sandbox',
  devOnly: true,
})
