/** The tools that the staff can turn off one by one, and how each stands until they do. */
const FEATURE_DEFAULTS = {
  feature_voice_to_post: true,
  feature_batch_sprint: true,
  feature_reel_script: true,
  feature_auto_draft_webhook: true,
  feature_smart_boost: true,
  feature_esnaf_analytics: true,
  feature_price_dm_assistant: true,
  feature_price_dm_autosend: false,
  feature_dead_stock: true,
  feature_weather_campaign: true,
  feature_competitor_radar: true,
  feature_cross_sell: true,
  feature_influencer_outreach: true,
}

export type FeatureSwitch = keyof typeof FEATURE_DEFAULTS

/** How many ads a page holds and how often one stands between pages; 0 switches a part off. */
export interface AdRule {
  slots: number
  everyPages: number
  everyMinutes: number
}

/** What the staff set for the whole site. */
export interface AppSettings extends Record<FeatureSwitch, boolean> {
  adsEnabled: boolean
  adGraceMinutes: number
  connectPublic: boolean
  announcementEnabled: boolean
  announcement: string
  maintenanceEnabled: boolean
  maintenanceMessage: string
  copyPrompt: string
  /** The staff's changes to the rule of public pages. */
  adRules: Partial<AdRule> | undefined
}

export function defaultAppSettings(): AppSettings {
  return {
    adsEnabled: true,
    adGraceMinutes: 30,
    connectPublic: false,
    announcementEnabled: false,
    announcement: '',
    maintenanceEnabled: false,
    maintenanceMessage: '',
    copyPrompt: '',
    adRules: undefined,
    ...FEATURE_DEFAULTS,
  }
}

/** Sending without a person's look at it needs an explicit yes; everything else is on until turned off. */
export function isFeatureEnabled(settings: Partial<AppSettings> | undefined, name: FeatureSwitch): boolean {
  return !settings || (settings[name] ?? FEATURE_DEFAULTS[name])
}
