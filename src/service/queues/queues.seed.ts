import { randomUUID } from 'node:crypto'
import type { Seed } from '#service/feature.ts'
import { keepQueue } from './turns.ts'

/** Paused, so that nothing is repeated that nobody has asked for. */
export const seed: Seed = ({ people, shops, now }) => {
  keepQueue(shops.shop, {
    id: randomUUID(),
    name: 'Haftanın klasikleri',
    postIds: ['sesame-rings-published', 'nigella-buns-published-without-location'],
    everyDays: 7,
    hour: 8,
    active: false,
    savedBy: people.shop,
    createdAt: now.toISOString(),
    accounts: {},
    lacks: [],
  })
}
