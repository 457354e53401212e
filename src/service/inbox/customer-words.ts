// Patterns for what customers write, as `anyOf` takes them.

/** Asks for a price. The same words also ask until when, how long or how large: "uzunluğu ne kadar". */
export const HOW_MUCH = String.raw`kaça(?! kadar)|kaç (?:para|lira|tl)\p{L}*|(?<!(?:l[ıu]ğ[ıu]|çapı|süresi|tarihi) )ne ?kadar(?:dı|dır)?(?! (?:sür|dayan|zaman|güzel|büyük|küçük))`

export const PRAISE = String.raw`(?:harika|mükemmel|enfes|nefis|lezzetli|bayıld|beğendi|muhteşem|şahane|teşekkür)\p{L}*|çok güzel\p{L}*|(?:ellerinize|elinize) sağlık|delicious|amazing|great|loved?|thanks?`
