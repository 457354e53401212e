import { isUsable } from '#connections/expiry.ts'
import { defineTexts } from '#core/config/locale.ts'
import type { PlatformId } from '#core/config/platforms.ts'
import { daysBetween, turkeyDay } from '#locale/dates.ts'
import type { ByPlatform } from '#platforms/caption/sections.ts'
import { platformDisplayName } from '#platforms/names.ts'
import { livePlatforms } from '#posts/post.ts'
import { queueTitle } from '#posts/queue/repost-queue.ts'
import { listConnections } from '#service/connections/connections.ts'
import { notify, withdraw } from '#service/notifications/notify.ts'
import { ownerOf, type WorkspaceId } from '#service/store/owner.ts'
import { transaction } from '#service/store/store.ts'
import { postsInTurn, type Queue, queues } from './stored-queues.ts'

const MOST_DAYS_OF_REST = 30
const NOTICE = 'queue-accounts'

const TEXTS = defineTexts({
  tr: {
    title: (names: string) => `Tekrarlayan planlarda eksik hesap: ${names}`,
    goesOn: 'Planlar öteki hesaplarla sürüyor.',
    rests: (plans: string) =>
      `Bekleyen: ${plans}. Aynı hesabı ${MOST_DAYS_OF_REST} gün içinde bağlarsan kendiliğinden sürer, yoksa “Başlat”a basman gerekir.`,
  },
  en: {
    title: (names) => `Repeating plans lack an account: ${names}`,
    goesOn: 'The plans go on with the others.',
    rests: (plans) =>
      `Waiting: ${plans}. If you connect the same account within ${MOST_DAYS_OF_REST} days, it goes on by itself. Otherwise, press “Başlat”.`,
  },
})

/** With their user names. */
export const usableAccounts = (workspaceId: WorkspaceId): ByPlatform =>
  Object.fromEntries(
    listConnections(workspaceId)
      .filter((account) => isUsable(account))
      .map(({ platform, handle }) => [platform, handle]),
  )

/** As the plan stands with these accounts. One that lacked them all goes on only if one of its own is back in time. */
function lookedOver(workspaceId: WorkspaceId, queue: Queue, accounts: ByPlatform): Queue {
  const today = turkeyDay(Date.now())
  const platforms = [...new Set(postsInTurn(workspaceId, queue).flatMap(livePlatforms))]
  const lacks = platforms.filter((platform) => accounts[platform] === undefined)
  const { restsSince = today } = queue
  if (lacks.length > 0 && lacks.length === platforms.length)
    return { ...queue, lacks, restsSince, active: daysBetween(restsSince, today) <= MOST_DAYS_OF_REST }

  const isAsBefore = (platform: PlatformId) =>
    !lacks.includes(platform) && (queue.accounts[platform] ?? accounts[platform]) === accounts[platform]
  if (queue.restsSince && !platforms.some(isAsBefore)) return { ...queue, active: false }
  return { ...queue, lacks, restsSince: undefined, accounts }
}

function tellOfLacks(workspaceId: WorkspaceId, lacks: Iterable<PlatformId>, running: Queue[]): void {
  const names = [...lacks].map(platformDisplayName).join(', ')
  const resting = running.filter(({ restsSince }) => restsSince)
  const plans = resting.map((queue) => `“${queueTitle(queue)}”`).join(', ')
  const body = ({ rests, goesOn }: (typeof TEXTS)['tr']) => (plans ? rests(plans) : goesOn)
  notify(ownerOf(workspaceId), {
    product: 'pelora',
    title: { tr: TEXTS.tr.title(names), en: TEXTS.en.title(names) },
    body: { tr: body(TEXTS.tr), en: body(TEXTS.en) },
    path: '/connect',
    tag: NOTICE,
  })
}

/** Notes which accounts the shop's plans lack. Each is told once for all plans, until none waits for any. */
export function checkAccounts(workspaceId: WorkspaceId): void {
  transaction(() => {
    const accounts = usableAccounts(workspaceId)
    const before = queues.list(workspaceId, { where: { active: true } })
    const running = before.map((queue) => lookedOver(workspaceId, queue, accounts))
    for (const queue of running) queues.put(workspaceId, queue.id, queue)
    const known = new Set(before.flatMap(({ lacks }) => lacks))
    const lacks = new Set(running.flatMap((queue) => queue.lacks))
    const isWaiting = lacks.size > 0 || queues.list(workspaceId).some(({ restsSince }) => restsSince)
    if (!lacks.isSubsetOf(known)) tellOfLacks(workspaceId, lacks, running)
    else if (known.size > 0 && !isWaiting) withdraw(ownerOf(workspaceId), NOTICE)
  })
}
