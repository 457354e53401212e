/** A shop's public page. Whoever reads it is the shop's customer, and none of ours. */
export const isShopPage = (path: string) => path.startsWith('/@')
