import { Refusal } from '#core/operations/refusal.ts'
import { anyOf, plainLetters } from '#locale/letters.ts'
import { sortNotes } from '#service/writer/notes/sort-notes.ts'
import { hasVerb } from './verbs.ts'

const NO_POST = {
  tr: 'Paylaşma dediğin için bir şey hazırlamadım.',
  en: 'You said not to post, so nothing was prepared.',
}

const PLACE = String.raw`(?:post|story|hikaye|gonderi|paylasim|yayin|insta|facebook|profil|sayfa|site)\p{L}*(?:'\p{L}+)?`
const POST = `(?:${PLACE} )?(?:paylas|duyur|yayi[nm]la)|${PLACE} (?:yap|at|koy|ac|yukle|ekle|hazirla)`
const BESIDE = 'bunu|sakin|lutfen|daha|henuz|simdi|bugun|yarin|artik|it|this|that|yet'
/** "Paylaşma zamanı" is a noun, and whoever says "sormadan paylaşma" wants a post. */
const REFUSED = new RegExp(
  String.raw`(?<!\p{L}|(?:s[iu]z|m[ae]d[ae]n|kimseyle) )(?:(?:${BESIDE}) )*(?:(?:${POST})m[ae](?:y[iu]n(?:[iu]z)?|y[ae]l[iu]m|s[iu]n)?|(?:do not|don't|never) (?:post|share|publish))(?= ?(?:$|[.,;:!?\n])| (?:${BESIDE})(?!\p{L}))`,
  'u',
)
const WANTED = anyOf(POST)

/** "Bitti, paylaşma", but "alışı 300, paylaşma" keeps only the cost from customers, and "hikâye atma, gönderi yap" asks for one. */
export function refusesPost(said: string): boolean {
  const plain = plainLetters(said).trim()
  const found = REFUSED.exec(plain)
  if (!found || WANTED.test(plain)) return false
  const before = plain.slice(0, found.index).trim()
  const isOfAll = !/\d/.test(before) && (/(?:^|[.,;:!?\n])$/.test(before) || hasVerb(/\S+$/.exec(before)![0]))
  return isOfAll || ['', said].includes(sortNotes(said).told)
}

export function requirePostWanted(said: string): void {
  if (refusesPost(said)) throw new Refusal(NO_POST)
}
