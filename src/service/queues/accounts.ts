import { isUsable } from '#connections/expiry.ts'
import { defineTexts, type Locale } from '#core/config/locale.ts'
import type { PlatformId } from '#core/config/platforms.ts'
import { addDays, formatDay, turkeyDay } from '#locale/dates.ts'
import type { ByPlatform } from '#platforms/caption/sections.ts'
import { platformDisplayName } from '#platforms/names.ts'
import { livePlatforms } from '#posts/post.ts'
import { queueTitle } from '#posts/queue/repost-queue.ts'
import { listConnections, lossTag } from '#service/connections/connections.ts'
import { isTold, notify, withdraw } from '#service/notifications/notify.ts'
import { ownerOf, type WorkspaceId } from '#service/store/owner.ts'
import { transaction } from '#service/store/store.ts'
import { postsInTurn, type Queue, queues } from './stored-queues.ts'

const MOST_DAYS_OF_REST = 30
const NOTICE = 'queue-accounts'

const TEXTS = defineTexts({
  tr: {
    title: (names: string) => `Tekrarlayan planlarda eksik hesap: ${names}`,
    goesOn: 'Planlar öteki hesaplarla sürüyor.',
    until: (day: string) => `son gün ${day}`,
    rests: (plans: string) =>
      `Bekleyen: ${plans}. Aynı hesabı o güne kadar bağlarsan kendiliğinden sürer, yoksa “Başlat”a basman gerekir.`,
  },
  en: {
    title: (names) => `Repeating plans lack an account: ${names}`,
    goesOn: 'The plans go on with the others.',
    until: (day) => `until ${day}`,
    rests: (plans) =>
      `Waiting: ${plans}. If you connect the same account by then, it goes on by itself. Otherwise, press “Başlat”.`,
  },
})

/** With their user names. */
export const usableAccounts = (workspaceId: WorkspaceId): ByPlatform =>
  Object.fromEntries(
    listConnections(workspaceId)
      .filter((account) => isUsable(account))
      .map(({ platform, handle }) => [platform, handle]),
  )

/** The account that sets a resting plan going again may come back until the end of this day. */
const lastDayOfRest = (restsSince: string) => addDays(restsSince, MOST_DAYS_OF_REST)

/** As the plan stands with these accounts. One that lacked them all goes on only if one of its own is back in time. */
function lookedOver(workspaceId: WorkspaceId, queue: Queue, accounts: ByPlatform): Queue {
  const today = turkeyDay(Date.now())
  const platforms = [...new Set(postsInTurn(workspaceId, queue).flatMap(livePlatforms))]
  const reached = platforms.filter((platform) => accounts[platform] !== undefined)
  const lacks = platforms.filter((platform) => !reached.includes(platform))
  const { restsSince = today } = queue
  if (lacks.length > 0 && reached.length === 0)
    return { ...queue, lacks, restsSince, active: today <= lastDayOfRest(restsSince) }

  const isAsBefore = (platform: PlatformId) =>
    (queue.accounts[platform] ?? accounts[platform]) === accounts[platform]
  if (queue.restsSince && reached.length > 0 && !reached.some(isAsBefore))
    return { ...queue, lacks, active: false }
  return { ...queue, lacks, restsSince: undefined, accounts: { ...queue.accounts, ...accounts } }
}

function tellOfLacks(workspaceId: WorkspaceId, running: Queue[], resting: Queue[]): void {
  const lacking = [...new Set(running.flatMap(({ lacks }) => lacks))]
  // Whoever has just heard that an account is lost is only told, without a ring, until when its plans wait for it.
  const isKnown = lacking.every((platform) => isTold(ownerOf(workspaceId), lossTag(platform)))
  if (isKnown && resting.length === 0) return
  const names = lacking.map(platformDisplayName).join(', ')
  const body = (locale: Locale) => {
    const { until, rests, goesOn } = TEXTS[locale]
    const byStart = Map.groupBy(resting, ({ restsSince = '' }) => restsSince)
    const plans = [...byStart].map(([restsSince, list]) => {
      const titles = list.map((queue) => `“${queueTitle(queue)}”`).join(', ')
      return `${titles} (${until(formatDay(lastDayOfRest(restsSince), locale))})`
    })
    return plans.length > 0 ? rests(plans.join(', ')) : goesOn
  }
  notify(ownerOf(workspaceId), {
    product: 'pelora',
    title: { tr: TEXTS.tr.title(names), en: TEXTS.en.title(names) },
    body: { tr: body('tr'), en: body('en') },
    path: '/connect',
    isOpen: true,
    ...(isKnown && { isSilent: true }),
    tag: NOTICE,
  })
}

/** The accounts that plans lack, and the plans that rest for it. */
const troublesOf = (list: Queue[]) =>
  new Set(list.flatMap(({ id, lacks, restsSince }): string[] => (restsSince ? [...lacks, id] : lacks)))

/** Notes which accounts the shop's plans lack. Each is told once for all plans, until none waits for any. */
export function checkAccounts(workspaceId: WorkspaceId): void {
  transaction(() => {
    const accounts = usableAccounts(workspaceId)
    const before = queues.list(workspaceId, { where: { active: true } })
    const running = before.map((queue) => lookedOver(workspaceId, queue, accounts))
    for (const queue of running) queues.put(workspaceId, queue.id, queue)
    const resting = queues.list(workspaceId).filter(({ restsSince }) => restsSince)
    const troubles = troublesOf(running)
    if (!troubles.isSubsetOf(troublesOf(before))) tellOfLacks(workspaceId, running, resting)
    else if (troubles.size === 0 && resting.length === 0) withdraw(ownerOf(workspaceId), NOTICE)
  })
}
