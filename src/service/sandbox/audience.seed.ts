/*
 * Fills the demo shops with an audience: figures and comments for the copies they already hold,
 * older Instagram posts, and six weeks of follower counts. The loop works on copies that are in
 * the store, so those must be sown before this seed runs. The older posts are added after the loop
 * and bring their own figures. Times are reckoned from the given now, so the data looks recent
 * whenever it is sown.
 */
import { DAY_MS, MINUTE_MS, turkeyDay } from '#locale/dates.ts'
import { parseMediaRef } from '#media/upload/media-ref.ts'
import type { Seed } from '#service/feature.ts'
import { checkPicture } from '#service/posts/pictures.ts'
import { seedPhoto } from '#service/posts/seed-photos.ts'
import type { WorkspaceId } from '#service/store/owner.ts'
import { setFollowers } from './audience.ts'
import { comments, senderIdOf } from './comments.ts'
import { copies, type Copy, newRemoteId } from './copies.ts'

/**
 * The order matters: figuresOf turns the places into names, and the tables below are written in
 * this order.
 */
type Row = [reach: number, views: number, likes: number, saves: number, shares: number]

const figuresOf = ([reach, views, likes, saves, shares]: Row) => ({ reach, views, likes, saves, shares })

/**
 * The key is the platform, a space and the exact title. A copy whose title is changed elsewhere no
 * longer matches, and simply gets no figures.
 */
const FIGURES: Record<string, Row> = {
  'instagram Susamlı simit': [2140, 3020, 268, 41, 27],
  'facebook Susamlı simit': [640, 810, 38, 2, 9],
  'instagram Fıstıklı baklava': [1380, 1790, 84, 19, 6],
  'facebook Fıstıklı baklava': [410, 520, 21, 1, 3],
  'instagram Çörek otlu poğaça': [920, 1150, 47, 6, 2],
  'instagram Lale buketi': [560, 700, 44, 8, 3],
}

/** What the bakery shared on Instagram before it came here: photo, days ago, hour, text, figures. */
const OLDER: [string, number, string, string, Row][] = [
  ['sourdough-loaf', 13, '08:00', 'İlk tepsi çıktı, kabuğu hâlâ çıtırdıyor.', [1010, 1260, 58, 9, 4]],
  ['lemon-cake', 17, '16:00', 'Beş çayına limonlu kek.', [760, 900, 33, 5, 1]],
  ['spinach-borek', 20, '12:30', 'Öğlene börek yetişti.', [880, 1080, 41, 7, 2]],
  ['sugar-cookies', 25, '18:00', 'Misafirliğe eli boş gidilmez.', [1120, 1400, 66, 12, 5]],
  ['coffee-cup', 31, '10:00', 'Kahve makinemiz geldi.', [690, 820, 29, 2, 1]],
  ['nigella-buns', 38, '08:30', 'Poğaçalar her sabah yedide tezgâhta.', [830, 990, 39, 4, 3]],
]

/** Under the Instagram copy of that title: minutes after it, who, what, and the bakery's answer. */
const COMMENTS: [string, number, string, string, string?][] = [
  ['Susamlı simit', 12, 'ayse.moda', 'Kokusu iskeleye kadar geliyor 😍', 'Afiyet olsun, yine bekleriz!'],
  ['Susamlı simit', 48, 'mert_kdky', 'Pazar günleri de açık mısınız?'],
  ['Susamlı simit', 190, 'zeynepgezer', 'Ofise 30 tane istesek fiyat ne olur?'],
  ['Fıstıklı baklava', 75, 'hakan.oz', 'Şehir dışına kargo var mı?', 'Şimdilik yalnız dükkândan veriyoruz.'],
]

async function sowOlderCopies(bakery: WorkspaceId, now: Date): Promise<void> {
  for (const [photo, daysAgo, time, text, row] of OLDER) {
    const picture = await checkPicture(bakery, seedPhoto(photo), 'variant')()
    const id = newRemoteId()
    // The new id also serves as the reference. The hour is Turkish time: for 13 days ago at 08:00,
    // the Turkish day is found first, then joined with +03:00, which is stored as 05:00 UTC of
    // that day.
    copies.put(bakery, id, {
      id,
      reference: id,
      platform: 'instagram',
      handle: 'tasfirin',
      title: text,
      text,
      pictureId: parseMediaRef(picture)!.id,
      publishedAt: new Date(`${turkeyDay(now.getTime() - daysAgo * DAY_MS)}T${time}+03:00`).toISOString(),
      figures: figuresOf(row),
    })
  }
}

function sowComments(shop: WorkspaceId, copy: Copy, now: Date): void {
  // Capped at now, so that no comment comes from the future. Under a copy published an hour ago, a
  // comment due after 190 minutes is dated now.
  const after = (minutes: number) =>
    new Date(Math.min(Date.parse(copy.publishedAt) + minutes * MINUTE_MS, now.getTime())).toISOString()
  for (const [title, minutes, author, text, answer] of COMMENTS) {
    // A title can exist on both platforms. The Facebook copy of "Susamlı simit" gets figures but
    // none of these comments.
    if (title !== copy.title || copy.platform !== 'instagram') continue
    const id = newRemoteId()
    // The shop answers 20 minutes after the comment: one written at minute 12 is answered at
    // minute 32, under the same cap.
    const replies = answer
      ? [{ id: newRemoteId(), author: copy.handle, text: answer, at: after(minutes + 20) }]
      : []
    // Built with the shared helper, as in "instagram:ayse.moda", so that two comments by one
    // author belong to one customer.
    const senderId = senderIdOf(copy.platform, author)
    comments.put(shop, id, { id, copyId: copy.id, senderId, author, text, at: after(minutes), replies })
  }
}

export const seed: Seed = async ({ shops, now }) => {
  for (const shop of [shops.shop, shops.owner]) {
    for (const copy of copies.list(shop)) {
      const row = FIGURES[`${copy.platform} ${copy.title}`]
      // Writing under the same id replaces the copy, hence the spread that keeps its other fields.
      if (row) copies.put(shop, copy.id, { ...copy, figures: figuresOf(row) })
      sowComments(shop, copy, now)
    }
  }
  await sowOlderCopies(shops.shop, now)

  // The weekly counts run from oldest to newest; the last one is today's.
  const accounts = [
    [shops.shop, 'instagram', 'tasfirin', [1712, 1736, 1749, 1781, 1802, 1846]],
    [shops.shop, 'facebook', 'tasfirin', [604, 606, 611, 612, 618, 623]],
    [shops.owner, 'instagram', 'selincicek', [905, 911, 910, 924, 931, 940]],
  ] as const
  for (const [shop, platform, handle, weekly] of accounts) {
    // Reversed so that the index tells how many weeks back a count lies: 1846 gets index 0, today,
    // and 1712 gets index 5, 35 days ago. toReversed makes a new array, as these constant ones are
    // read-only.
    weekly.toReversed().forEach((count, weeksAgo) => {
      setFollowers(shop, { platform, handle }, count, now.getTime() - weeksAgo * 7 * DAY_MS)
    })
  }
}
