/*
 * Holds the shapes of the automation dashboard and the plain rules for reading it: which items are
 * webhooks, which status counts, which events are samples and which tabs are open. The functions
 * keep no state and leave their input unchanged.
 */
import type { AppSettings } from '#core/settings/app-settings.ts'

export type AutomationType =
  | 'meta_webhook'
  | 'shopify_webhook'
  | 'ikas_webhook'
  | 'xml_feed'
  | 'stock_guard'
  | 'dead_stock'
  | 'weather_campaign'

export type AutomationStatusCode = 'active' | 'degraded' | 'off'

export interface AutomationStatus {
  /**
   * A plain string, so an item of a type not listed in `AutomationType` still fits.
   */
  type: string
  name: string
  description: string
  active: boolean
  statusCode?: AutomationStatusCode
  /** Explains a status other than `active`. */
  statusLabel: string
  lastRunAt: string | null
  lastResult?: 'success' | 'error'
  itemsCount: number
  lastError: string | null
}

export interface WebhookEvent {
  id: string
  /** `comments`, `messages`, `mentions`, `feed`, or whatever else Meta sends. */
  eventType: string
  objectType: string
  senderId: string | null
  senderName: string | null
  summary: string | null
  receivedAt: string | null
}

export interface AutomationDashboard {
  items: AutomationStatus[]
  webhookEvents: WebhookEvent[]
}

/** What guards the stock comes first. Webhooks speak to whoever sets up the server, not to the shop. */
export function divideAutomations(items: AutomationStatus[]) {
  // Goes by the ending, so another type ending in `_webhook` is sorted in without a change here.
  const isWebhook = ({ type }: AutomationStatus) => type.endsWith('_webhook')
  const isGuard = ({ type }: AutomationStatus) => type === 'stock_guard'
  const own = items.filter((item) => !isWebhook(item))
  return {
    own: [...own.filter(isGuard), ...own.filter((item) => !isGuard(item))],
    webhooks: items.filter(isWebhook),
  }
}

/**
 * An item without a status code gets one from `active`, which can tell only `active` from `off`;
 * `degraded` has to be sent.
 */
export const statusCodeOf = ({ statusCode, active }: AutomationStatus): AutomationStatusCode =>
  statusCode ?? (active ? 'active' : 'off')

const SAMPLE_SENDERS = ['232323232', '123123123', '0']

/** What the Test button of Meta's developer dashboard sends. */
export function isSampleWebhookEvent({ summary, senderId, senderName }: WebhookEvent): boolean {
  if (/this is an example/i.test(summary ?? '')) return true
  // An id alone is not enough, the name must be "test" as well. A missing sender becomes "", which
  // is not in the list.
  return SAMPLE_SENDERS.includes(senderId ?? '') && senderName?.toLowerCase() === 'test'
}

/**
 * The order of the keys is the order of the tabs, and so decides which one `pickAutomationTab`
 * falls back to.
 */
const TAB_SWITCHES = {
  webhooks: 'feature_auto_draft_webhook',
  dead_stock: 'feature_dead_stock',
  weather: 'feature_weather_campaign',
} as const

export type AutomationTab = keyof typeof TAB_SWITCHES

export function openAutomationTabs(settings: AppSettings): AutomationTab[] {
  return (Object.keys(TAB_SWITCHES) as AutomationTab[]).filter((tab) => settings[TAB_SWITCHES[tab]])
}

/**
 * Falls back to the first open tab when the chosen one is switched off; undefined means that none
 * is open.
 */
export function pickAutomationTab(chosen: AutomationTab, open: AutomationTab[]): AutomationTab | undefined {
  return open.includes(chosen) ? chosen : open[0]
}
