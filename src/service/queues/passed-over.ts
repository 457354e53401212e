/*
 * Decides whether a repeating plan may send a post again now, and explains it when a whole plan
 * has nothing left to send. passedOverReader gathers what holds for the shop today, then judges
 * posts one at a time, and the first reason found wins: held, ended, feast, off season.
 * whyAllOutdated takes such a reader and turns its answers into a note in both languages, but only
 * if each post is out for an old price or a passed date.
 */
import { type Bilingual, defineTexts, type Locale } from '#core/config/locale.ts'
import { turkeyDay } from '#locale/dates.ts'
import { anyOf, plainLetters } from '#locale/letters.ts'
import { heldWordsOf } from '#posts/held-words.ts'
import type { Held, Post } from '#posts/post.ts'
import type { PassedOver } from '#posts/queue/repost-queue.ts'
import { readAccount } from '#service/accounts/account.ts'
import { daysToName } from '#service/inbox/feasts.ts'
import { offSeasonReader } from '#service/planning/special-days.ts'
import { requireDetails } from '#service/posts/posts.ts'
import { holdReader } from '#service/products/held-posts.ts'
import { ownerOf, type WorkspaceId } from '#service/store/owner.ts'
import { passedDateIn } from './passed-dates.ts'

/**
 * Words for a place that customers enter. They let CALLS_IN take “Dükkanı dokuzda açıyoruz” for
 * opening hours while “Yufkayı elde açıyoruz” stays out.
 */
const DOOR = 'dükkan|mağaza|şube|kafe|restoran|salon|atölye|kapı|tezgah'
/** Whoever writes, calls or orders stays outside: "siparişlerinizi mesajla bekleriz", "aramanızı bekleriz". */
const FROM_AFAR = String.raw`(?<!hepi|aile|çocukları|dostları|misafirleri)n[ıiuü]z[ıiuü](?!\p{L})|mesaj|sipariş|yorum|(?<!\p{L})dm(?!\p{L})|whatsapp|telefon`
/** "9–18 açığız", "pazar kapalıyız", "bekleriz" and "uğrayın", but not "açık mavi" or "yufkayı elde açıyoruz". */
const CALLS_IN = anyOf(
  String.raw`(?:açığ|kapalıy|hizmetinizdey|buraday)ız|(?:açıl|kapan)ıyoruz|(?<=(?:\d\S*|gün[ıiuü]?|(?:${DOOR})\p{L}*) )(?:açıl|kapan)ıyor|çalışma saat\p{L}*|kapı(?:mız|larımız) (?:herkese |size )?açık`,
  String.raw`(?:aç|kapat)ıyoruz(?<!(?<!\p{L})(?!${DOOR}|gün)\p{L}+(?:[ıiuü]|elde|yufka|hamur) (?:\p{L}+ ){0,3}\p{L}+)`,
  String.raw`\d\d?(?:[.:]\d\d)? ?[-–] ?\d\d?[.:]\d\d`,
  String.raw`(?:gün(?:ü|leri)?|içi|sonu|arası(?:nda)?|d[ae]|24|kadar) açı[kğ](?:tır)?(?= ?(?:[.,;!\n]|$))`,
  String.raw`bekl(?:er|iyor)(?:iz|uz)(?<!(?:${FROM_AFAR})[^,.;!?\n]*)|(?<=(?:${DOOR}|almay)\p{L}* )bekl(?:er|iyor)(?:iz|uz)`,
  String.raw`davetlisiniz|uğra(?:(?:yın|manız)\p{L}*)?|(?:buyu?run|gelin)(?= ?(?:[.,;!\n]|$))`,
  "we(?:'re| are) open|(?:come|stop|drop) by|visit us",
)

/**
 * Without a why the post may go out.
 */
export interface Passed extends Omit<Held, 'heldBy'> {
  why?: PassedOver
}

/** Tells why a plan passes over a post for now, for its turns and for whoever looks at the plan. */
export function passedOverReader(workspaceId: WorkspaceId): (post: Post) => Passed {
  // Shop, day and feasts are read once and kept for all posts of this reader. Make a new one for
  // each turn or page: one kept past midnight would go on judging by yesterday.
  const hold = holdReader(workspaceId)
  const isOffSeason = offSeasonReader(workspaceId)
  const today = turkeyDay(Date.now())
  const feasts = daysToName('')
  const shopName = readAccount(ownerOf(workspaceId)).businessName
  return (post) => {
    const { heldBy, ...held } = hold(post)
    if (heldBy) return { why: heldBy, ...held }
    // The platforms may still show other words than the post has now, so both are read, along with
    // the words on the picture. Line breaks between them keep a date in one from running into the
    // next.
    const sent = post.publishRefs.flatMap(({ texts }) => texts?.caption ?? [])
    const written = [post.caption, ...sent, requireDetails(workspaceId, post.id).pictureWords].join('\n')
    // "Haziran Kafe" is open all year.
    const text = shopName ? written.replaceAll(shopName, '') : written
    // A date without a year is read from the day of publication, not from today: “14 Şubat” in a
    // post of 5 February is over by March.
    const { words, occasions } = passedDateIn(text, turkeyDay(new Date(post.publishedAt ?? 0)), today)
    // This comes before the passing reasons below, because whyAllOutdated counts “ended” as final
    // but not a feast or a season.
    if (words) return { why: 'ended', heldWords: words }
    const letters = plainLetters(text)
    // On a feast, a post that calls people in is held unless it names each of the day’s feasts, as
    // “Yılbaşında da açığız” does on 1 January. With no feasts the list is empty, every is true
    // and nothing is held here.
    if (!feasts.every((name) => name.test(letters)) && CALLS_IN.test(letters)) return { why: 'feast' }
    // The names of special days go along with the text, so that a bare “29 Ekim” is also judged by
    // the season of its holiday.
    return isOffSeason([text, ...occasions].join('\n')) ? { why: 'offSeason' } : {}
  }
}

const NAMED_AT_MOST = 3
const TEXTS = defineTexts({
  tr: {
    unknown: 'Paylaşımlarında eski bir fiyat ya da geçmiş bir tarih yazıyor',
    next: 'Güncel hâliyle bir kez paylaş, sonra o gönderiyi planda işaretle.',
  },
  en: {
    unknown: 'Its posts tell an old price, or a date that has passed',
    next: 'Share it once as it holds now, then tick that post in the plan.',
  },
})

/**
 * Where none of these posts will ever go out again, the words that no longer hold, and the way on: what has been published
 * keeps its text.
 */
export function whyAllOutdated(posts: Post[], whyPassedOver: (post: Post) => Passed): Bilingual | undefined {
  const passed = posts.map((post) => ({ ...whyPassedOver(post), productName: post.productName }))
  // One post that is merely sold out, off season or free to go is enough for no note, since the
  // plan can still go on later. An empty list passes this check and gets the unknown wording.
  if (!passed.every(({ why }) => why === 'oldPrice' || why === 'ended')) return undefined
  const note = (locale: Locale) => {
    const { unknown, next } = TEXTS[locale]
    // Sorted, so the note does not depend on whose turn is next. Of four posts with words, the
    // first three are named.
    const words = passed
      .map((post) => heldWordsOf(post, locale, true))
      .filter(Boolean)
      .sort()
    return `${words.slice(0, NAMED_AT_MOST).join('. ') || unknown}. ${next}`
  }
  return { tr: note('tr'), en: note('en') }
}
