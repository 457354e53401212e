import { deviceStorage } from '#core/browser/storage.ts'
import { isRecord } from '#core/config/is-record.ts'
import type { Entitlement } from '#core/session/account.ts'
import { turkeyDay } from '#locale/dates.ts'

const AD_GATE_STORAGE_KEY = 'pelora-ad-gate'

/** Only a `pause` screen may carry an ad that comes by itself. The first pattern that fits decides. */
const BUSY_SCREENS = [
  ['write', /^\/(create|compose|edit|new|olustur|yaz|caption|studio)(\/|$)|\/(edit|duzenle)(\/|$)/],
  ['payment', /^\/(checkout|odeme|pay|payment|billing)(\/|$)/],
  ['login', /^\/(login|signup|register|giris|kayit|auth|reset-password|verify|onboarding)(\/|$)/],
  ['connect', /^\/(connect|oauth|baglan)(\/|$)|^\/api\//],
  ['error', /^\/(error|hata|404|500)(\/|$)/],
] as const

type AdScreenKind = (typeof BUSY_SCREENS)[number][0] | 'pause'

export type PacedAccount = Partial<
  Pick<
    Entitlement,
    'isOwner' | 'adMode' | 'adIntervalMin' | 'adEveryN' | 'sharesTotal' | 'postsUsed' | 'aiTextUsed'
  >
>

/** When the last ad was allowed, and how many things the account had done by then. */
interface AdGateState {
  at: number | null
  actions: number | null
}

export function classifyAdScreen(path: string): AdScreenKind {
  return BUSY_SCREENS.find(([, pattern]) => pattern.test(path.toLowerCase()))?.[0] ?? 'pause'
}

/** The instant at which this month began in Turkey. */
function adGateMonthKey(now: number): string {
  return new Date(`${turkeyDay(new Date(now)).slice(0, 7)}-01T00:00+03:00`).toISOString()
}

/** The server counts actions by the month, so a count from an earlier month says nothing. */
function readAdGateState(now: number): AdGateState {
  const stored = deviceStorage.readJson(AD_GATE_STORAGE_KEY)
  const { at, actions, month } = isRecord(stored) ? stored : {}
  return {
    at: typeof at === 'number' ? at : null,
    actions: typeof actions === 'number' && month === adGateMonthKey(now) ? actions : null,
  }
}

const actionsOf = ({ postsUsed = 0, aiTextUsed = 0 }: PacedAccount) => Math.max(0, postsUsed + aiTextUsed)

function adGateRule(account: PacedAccount, last: AdGateState, now: number): boolean {
  const { adMode, adIntervalMin = 5, adEveryN = 3, sharesTotal = 0 } = account
  if (adMode === 'timed') {
    return sharesTotal >= 1 && (last.at === null || now - last.at >= Math.max(1, adIntervalMin) * 60_000)
  }
  return adMode === 'per_actions' && actionsOf(account) - (last.actions ?? 0) >= Math.max(1, adEveryN)
}

let lastDecision: { path: string; allows: boolean } | undefined

/** A path gets one decision, however many ask. An ad counts as shown from the moment it is allowed. */
export function adGateAllows(account: PacedAccount, path: string, now = Date.now()): boolean {
  if (account.isOwner || !account.adMode) return false
  if (lastDecision?.path === path) return lastDecision.allows

  const allows = classifyAdScreen(path) === 'pause' && adGateRule(account, readAdGateState(now), now)
  lastDecision = { path, allows }
  if (allows) {
    const state = { at: now, actions: actionsOf(account), month: adGateMonthKey(now) }
    deviceStorage.write(AD_GATE_STORAGE_KEY, JSON.stringify(state))
  }
  return allows
}
