import { parseAddress } from '#core/config/safe-href.ts'

const ADDRESS_MAX = 2000

/** What a card may point to outside: its photo, or its page in a store. */
export const isHttpsAddress = (address: string) =>
  address.length <= ADDRESS_MAX && /^https:\/\//i.test(address) && parseAddress(address) !== undefined
