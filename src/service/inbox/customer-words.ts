/** Asks for a price, as `anyOf` takes it. The same words also ask until when, how long or how large. */
export const HOW_MUCH = String.raw`kaça(?! kadar)|kaç (?:para|lira|tl)\p{L}*|ne ?kadar(?:dı|dır)?(?! (?:sür|dayan|zaman|güzel|büyük|küçük))`
