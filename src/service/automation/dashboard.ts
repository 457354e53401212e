/*
 * Builds the automation page for one shop: a tile for each automation and the list of its latest
 * webhook events. Each row of a fixed table names its type, its texts and, where it has them, a
 * switch and a check of what the shop still lacks. For a tile, the switch and the check are joined
 * with the last run recorded under the same type, and the texts are picked in the actor's
 * language. Nothing is written here, so a tile shows the state at the moment of reading.
 */
import type { Bilingual } from '#core/config/locale.ts'
import type { FeatureSwitch } from '#core/settings/app-settings.ts'
import type { Actor } from '#service/accounts/actor.ts'
import { findConnection } from '#service/connections/connections.ts'
import { isSwitchedOn, SWITCHED_OFF } from '#service/settings-file.ts'
import type { WorkspaceId } from '#service/store/owner.ts'
import { storesOf } from '#service/stores/stores.ts'
import type {
  AutomationDashboard,
  AutomationStatus,
  AutomationType,
} from '#shopdesk/automation/automation.ts'
import { listWebhookEvents } from './meta-events.ts'
import { lastRun } from './runs.ts'
import { hasSecret } from './signatures.ts'
import { readWeather } from './weather.ts'

/**
 * Without a `feature` no switch can turn the tile off, and without `lacks` nothing can be missing.
 * Stock guard has neither, so its tile is never `off`, though a failed run makes it `degraded`.
 */
interface Automation {
  type: AutomationType
  name: Bilingual
  description: Bilingual
  feature?: FeatureSwitch
  /** What it lacks to run for this shop. */
  lacks?: (workspaceId: WorkspaceId) => Bilingual | undefined
}

const REASONS = {
  noAccount: {
    tr: 'Instagram ya da Facebook bağlı değil.',
    en: 'Neither Instagram nor Facebook is connected.',
  },
  noStore: { tr: 'Mağaza bağlı değil.', en: 'No store is connected.' },
  noSecret: {
    tr: 'Kurulum bekliyor: sunucuda webhook anahtarı yok.',
    en: 'Waiting for setup: the server has no webhook secret.',
  },
  noWeather: { tr: 'Hava verisi bağlı değil.', en: 'Weather data is not connected.' },
  failed: { tr: 'Son çalışma başarısız oldu.', en: 'The last run failed.' },
}

/**
 * The type made here, such as `shopify_webhook`, must be the one under which the store's events
 * record their runs, or the tile would never show one.
 */
function storeWebhook(platform: 'shopify' | 'ikas', name: Bilingual): Automation {
  return {
    type: `${platform}_webhook`,
    name,
    description: {
      tr: 'Mağazada açılan ürünü kart olarak kaydeder.',
      en: 'Saves a product that is added in the store as a card.',
    },
    feature: 'feature_auto_draft_webhook',
    lacks(workspaceId) {
      // The store is asked for first: a shop without one reads that, and not that the server lacks
      // a secret, which it could not change.
      if (!storesOf(workspaceId).some(({ storeId }) => storeId === platform)) return REASONS.noStore
      return hasSecret(platform) ? undefined : REASONS.noSecret
    },
  }
}

/**
 * The tiles appear in this order. A type is also the key of the last run, so two rows with one
 * type would show the same run.
 */
const AUTOMATIONS: Automation[] = [
  {
    type: 'xml_feed',
    name: { tr: 'XML akışı', en: 'XML feed' },
    description: { tr: 'Akıştaki ürünleri kart olarak kaydeder.', en: 'Saves the feed’s products as cards.' },
    feature: 'feature_auto_draft_webhook',
  },
  {
    type: 'stock_guard',
    name: { tr: 'Stok koruması', en: 'Stock guard' },
    description: {
      tr: 'Tükenen ürünün planlı paylaşımını göndermez, taslağa geri alır.',
      en: 'Holds back the scheduled post of a sold-out product and makes it a draft again.',
    },
  },
  {
    type: 'meta_webhook',
    name: { tr: 'Meta webhook', en: 'Meta webhook' },
    description: {
      tr: 'Instagram ve Facebook’tan gelen yorum ve mesajları alır.',
      en: 'Takes comments and messages from Instagram and Facebook.',
    },
    lacks(workspaceId) {
      // One of the two accounts is enough.
      if (!findConnection(workspaceId, 'instagram') && !findConnection(workspaceId, 'facebook'))
        return REASONS.noAccount
      return hasSecret('meta') ? undefined : REASONS.noSecret
    },
  },
  storeWebhook('shopify', { tr: 'Shopify webhook', en: 'Shopify webhook' }),
  storeWebhook('ikas', { tr: 'İkas webhook', en: 'ikas webhook' }),
  {
    type: 'dead_stock',
    name: { tr: 'Ölü stok eritme', en: 'Slow-stock clearance' },
    description: {
      tr: 'Uzun süredir satılmayan ürün için kampanya metni yazar.',
      en: 'Writes a campaign for a product that has not sold for long.',
    },
    feature: 'feature_dead_stock',
  },
  {
    type: 'weather_campaign',
    name: { tr: 'Hava durumu kampanyası', en: 'Weather campaign' },
    description: {
      tr: 'Günün havasına göre paylaşım metni yazar.',
      en: 'Writes a post for the day’s weather.',
    },
    feature: 'feature_weather_campaign',
    // The weather comes from the settings file and is the same for all shops, so the workspace is
    // not needed.
    lacks: () => (readWeather() ? undefined : REASONS.noWeather),
  },
]

function statusOf({ workspaceId, locale }: Actor, automation: Automation): AutomationStatus {
  const { type, name, description, feature, lacks } = automation
  const run = lastRun(workspaceId, type)
  // The switch goes first, and `lacks` is not even asked when it is off.
  const offBecause = feature && !isSwitchedOn(feature) ? SWITCHED_OFF : lacks?.(workspaceId)
  // A failed run gives the reason only when nothing keeps the automation off. With the switch off
  // after a failure, the code is `off` and the label tells of the switch, while `lastResult` still
  // says `error`.
  const reason = offBecause ?? (run?.error && REASONS.failed)
  return {
    type,
    name: name[locale],
    description: description[locale],
    active: !offBecause,
    statusCode: offBecause ? 'off' : reason ? 'degraded' : 'active',
    statusLabel: reason?.[locale] ?? '',
    lastRunAt: run?.at ?? null,
    lastResult: run && (run.error ? 'error' : 'success'),
    itemsCount: run?.itemsCount ?? 0,
    lastError: run?.error?.[locale] ?? null,
  }
}

export function readDashboard(actor: Actor): AutomationDashboard {
  return {
    items: AUTOMATIONS.map((automation) => statusOf(actor, automation)),
    webhookEvents: listWebhookEvents(actor.workspaceId),
  }
}
