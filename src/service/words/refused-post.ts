import { Refusal } from '#core/operations/refusal.ts'
import { plainLetters } from '#locale/letters.ts'
import { sortNotes } from '#service/writer/notes/sort-notes.ts'
import { withoutCase } from './noun-endings.ts'
import { hasVerb } from './verbs.ts'

export const NO_POST = {
  tr: 'Paylaşma dediğin için bir şey hazırlamadım.',
  en: 'You said not to post, so nothing was prepared.',
}

// "Postaya atma" and "site yapma" speak of other things.
const PLACE = String.raw`(?:insta|facebook|profil|sayfa|site)[\p{L}']*[ae]`
const POST = String.raw`paylas|duyur|yayi[nm]la|(?:(?:post(?!a)|story|hikaye|gonderi|paylasim|yayin)[\p{L}']*|${PLACE}) (?:yap|at|koy|ac|yukle|ekle|hazirla)`
const CALL = 'bunu|sakin|lutfen'
const BESIDE = `${CALL}|hicbirini|(?:bu|hicbir) (?:urunu?|resmi|fotografi|videoyu|seyi?)|(?:bir )?daha|henuz|simdi(?:lik)?|bugun|yarin|artik|vazgectim|it|this|that|yet`
const REFUSAL = String.raw`(?:${POST})m[ae](?:y[iu]n(?:[iu]z)?|y[ae](?:l[iu]m|s[iu]n)|s[iu]n)?|(?:at|koy|yukle)ma (?:bunu )?${PLACE}|(?:do not|don't) (?:post|share|publish)`
/** At the end, since "paylaşma, dayanışma" and "kahveni paylaşma, ikincisi bizden" are for customers. */
const REFUSED = new RegExp(
  String.raw`(?<!\p{L}|(?:s[iu]z|m[ae]d[ae]n|nl[ae]|kimseyle) )(?:(?:(?:${BESIDE}) )*(?:${REFUSAL})(?=[\s.!]*$|,? (?:${BESIDE})(?!\p{L}))|(?:(?:${CALL}) )+(?:${REFUSAL})(?=[.,;:!\n]))`,
  'u',
)
/** "Yarın paylaşırız", but neither "dün paylaştık" nor "paylaşım" and "duyuru". */
const WANTED = new RegExp(String.raw`(?<!\p{L})(?:${POST})(?!m[ae]|[iu]m|[dt]|u(?!n))`, 'u')

/** "Bitti, paylaşma", but "alışı 300, paylaşma" and "yüzümü paylaşma" keep only that from customers. */
export function refusesPost(said: string): boolean {
  const plain = plainLetters(said)
  const found = REFUSED.exec(plain)
  if (!found || WANTED.test(plain)) return false
  const beside = said.slice(0, found.index)
  const before = beside.replace(/(?<![\s,.;:!?])[\s,.;:!?]+$/, '')
  const last = /\S*$/.exec(before)![0]
  // "Satıldı" and "beğenmedim" tell why, but "pahalıya aldık" a secret, and "kazak geldi, siyahı paylaşma" is of another.
  if (hasVerb(before)) return hasVerb(last) && /(?:[dt][ıiuü]|m[ae]d[ıi][km])$/.test(last)
  const isOwned = !withoutCase(last) || /[ıiuü]m[ıiuü]$/.test(last)
  return !last || (!isOwned && sortNotes(`${beside}paylaşma`).told.includes(before))
}

export function requirePostWanted(said: string): void {
  if (refusesPost(said)) throw new Refusal(NO_POST)
}
