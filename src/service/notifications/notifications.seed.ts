/*
 * Fills the bells of the seeded people through notify, with times counted back from the seed's
 * now, so that read and unread items of different ages are there from the start.
 */
import { HOUR_MS } from '#locale/dates.ts'
import { PERSON_NAMES } from '#service/accounts/people.ts'
import type { Seed } from '#service/feature.ts'
import { tellOfAnswer } from '#service/team/invitations.ts'
import { markRead, type Message, notify } from './notify.ts'

const WELCOME: Message = {
  product: 'pelora',
  title: { tr: 'Hoş geldin', en: 'Welcome' },
  body: { tr: 'Bir fotoğraf seç, açıklamasını biz yazalım.', en: 'Pick a photo and we write its caption.' },
  path: '/create',
  isOpen: false,
}

const SHOP_DESK_READY: Message = {
  product: 'tarvik',
  title: { tr: 'Dükkan masan hazır', en: 'Your shop desk is ready' },
  body: { tr: 'Aynı hesapla, yeniden giriş yapmadan açılır.', en: 'It opens with the same account.' },
  path: '/bugun',
  isOpen: false,
}

export const seed: Seed = ({ people, shops, now }) => {
  const hoursAgo = (hours: number) => new Date(now.getTime() - hours * HOUR_MS)
  for (const name of PERSON_NAMES) {
    const welcome = notify(people[name], WELCOME, hoursAgo(name === 'newcomer' ? 3 : 240))
    // The newcomer's welcome, three hours old, stays unread; the others' is ten days old and read.
    // markRead gets the one id, because an empty list would mean all.
    if (name !== 'newcomer') markRead(people[name], [welcome], now)
    notify(people[name], SHOP_DESK_READY, hoursAgo(2))
  }
  tellOfAnswer(shops.shop, people.member, 'Can Aksoy', hoursAgo(26))
}
