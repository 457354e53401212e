import { turkeyDay } from '#locale/dates.ts'
import { replacePlain } from '#service/words/number-words.ts'

// The patterns are for a text of `plainLetters`.

/** A year in front of one of these is the product's. */
const OF_PRODUCT = String.raw`(?: \p{L}+){0,2} (?:model|hasa[dt]|mahsul|rekolte|uret|urun|koleksiyon|sezon|kreasyon|seri|kasa|yapim|basim|baski|surum|topla|cikis|harvest|vintage|edition|collection|season|version)`
const GREETING = String.raw`merhaba|selam|ho[sş] ?geldin|elveda|gule gule|mutlu yillar|iyi (?:yillar|seneler)|happy(?: new year)?|hello|hi|welcome|goodbye|bye|into|in|for`

/** "2027'ye", "2027'de", but neither "2027'ye kadar" nor "2026'dan beri". */
const AS_TIME = String.raw`'?(?:y?[ae](?! kadar)|y[iu]|[dt][ae](?!${OF_PRODUCT})|n[iu]n(?!${OF_PRODUCT})|[dt][ae]n(?! (?:beri|bu yana|itibaren)))(?!\p{L})`
const COMES = String.raw` (?:gel(?:iyor|di|sin|irken|meden)|bit(?:er|iyor|ti|sin)|basl|kapida|yaklas|is here)| (?:\p{L}+ )?(?:hedef|plan|dile[kg]|karar|umut|hayal)`
const WISHED = String.raw`(?:,? \p{L}+){0,5} (?:\p{L}+s[iu]n(?:lar)?|kutlu|mutlu)(?!\p{L})`

/** Without this year and the next where a text greets them: "2027’ye merhaba". A hashtag may be nothing but the year. */
export function withoutGreetedYears(text: string): string {
  const year = Number(turkeyDay(Date.now()).slice(0, 4))
  const either = `(?:${year}|${year + 1})`
  const greeted = [
    `(?<![\\d.,])${either}(?:(?=${AS_TIME})|(?=${COMES})|(?!${OF_PRODUCT})(?=${WISHED}))`,
    `(?<=(?<!\\p{L})(?:${GREETING})[ ,!]{1,2})${either}(?![\\d.,]*\\d|${OF_PRODUCT})`,
    `^#?${either}$`,
  ]
  return replacePlain(text, new RegExp(greeted.join('|'), 'gu'), () => '')
}
