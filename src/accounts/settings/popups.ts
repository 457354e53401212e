/*
 * Holds the table of the settings popups, with a title and lazily loaded content for each id, and
 * a second table that turns URL fragments into those ids. A caller with a fragment looks up the id
 * first and then the popup. The table is a full record over `SettingsPopupId`, so a new id doesn't
 * compile until it has an entry. Fragments are plain strings: an unknown one gives undefined, and
 * several may lead to the same popup, as `isletme`, `etiket` and `bio` do to `business`.
 */
import type { ComponentType, ReactNode } from 'react'
import { lazyPart } from '#core/ui/lazy-part.tsx'
import type { SettingsPopupId } from './settings-context.ts'
import type { SettingsLabel } from './use-label.ts'

/**
 * One entry of the table. The imports stand inside functions, so a bundler can split the code of
 * each popup off, and merely reading titles from the table loads no content. Two entries may name
 * the same module, as `tour` and `language` do, and it is then loaded once. An import path must
 * stay a literal for the bundler to find it, which is why the entries repeat the pattern and don't
 * share a helper that takes a path.
 */
interface Popup {
  /**
   * Either a text key such as `settings.rowTeam` or a pair of texts written on the spot. It also
   * names the rows in the settings list that bring no label, so a change here shows in both
   * places.
   */
  title: SettingsLabel
  /**
   * Gets no data from the table, just an optional `fallback` to show while the code loads. A panel
   * used here must therefore fetch what it needs by itself and work without props.
   * `OwnChannelsCard` does so in two places, as the popup `channels` and folded into the popup for
   * connections.
   */
  Content: ComponentType<{ fallback?: ReactNode }>
  /**
   * Most entries that hold a larger panel set this. Left out it is undefined, so code that reads
   * it has to take a missing value as not wide.
   */
  isWide?: boolean
  /** The popup that shows again when this one is closed. */
  returnsTo?: SettingsPopupId
}

/** A popup's code comes when it is opened. Its content has no title of its own. */
export const SETTINGS_POPUPS: Record<SettingsPopupId, Popup> = {
  tour: {
    title: 'settings.replayGuide',
    Content: lazyPart<object>(async () => (await import('./SmallPopups.tsx')).TourPopup),
  },
  team: {
    title: 'settings.rowTeam',
    Content: lazyPart<object>(async () => (await import('#accounts/team/TeamPopup.tsx')).TeamPopup),
    isWide: true,
  },
  connections: {
    title: 'settings.rowLinks',
    Content: lazyPart<object>(
      async () => (await import('./connections/ConnectedAccountsPopup.tsx')).ConnectedAccountsPopup,
    ),
    isWide: true,
  },
  channels: {
    title: { tr: 'Kendi kanalların', en: 'Your own channels' },
    Content: lazyPart<object>(
      async () => (await import('#connections/channels/OwnChannelsCard.tsx')).OwnChannelsCard,
    ),
    isWide: true,
  },
  business: {
    title: 'settings.rowBusiness',
    Content: lazyPart<object>(async () => (await import('./business/BusinessPopup.tsx')).BusinessPopup),
    isWide: true,
  },
  preferences: {
    title: { tr: 'Görünüm, dil, bildirim', en: 'Appearance, language, notifications' },
    Content: lazyPart<object>(async () => (await import('./PreferencesPopup.tsx')).PreferencesPopup),
  },
  theme: {
    title: 'settings.rowTheme',
    Content: lazyPart<object>(async () => (await import('#core/theme/ThemeSegmented.tsx')).ThemeSegmented),
  },
  language: {
    title: 'settings.language',
    Content: lazyPart<object>(async () => (await import('./SmallPopups.tsx')).LanguagePopup),
  },
  notify: {
    title: 'settings.rowNotify',
    Content: lazyPart<object>(
      async () => (await import('#connections/notify/NotifySettingsPanel.tsx')).NotifySettingsPanel,
    ),
  },
  community: {
    title: 'community.title',
    Content: lazyPart<object>(
      async () => (await import('#shopdesk/community/CommunityConsentSwitch.tsx')).CommunityConsentSwitch,
    ),
  },
  telegram: {
    title: { tr: 'Telegram', en: 'Telegram' },
    Content: lazyPart<object>(
      async () => (await import('#connections/channels/TelegramLinkPanel.tsx')).TelegramLinkPanel,
    ),
  },
  whatsapp: {
    title: { tr: 'WhatsApp', en: 'WhatsApp' },
    Content: lazyPart<object>(
      async () => (await import('#connections/channels/WhatsAppLinkPanel.tsx')).WhatsAppLinkPanel,
    ),
  },
  byok: {
    title: { tr: 'Kendi AI anahtarın', en: 'Your own AI key' },
    Content: lazyPart<object>(
      async () => (await import('#accounts/own-keys/OwnAiKeysCard.tsx')).OwnAiKeysCard,
    ),
  },
  video: {
    title: { tr: 'Video şablonları', en: 'Video templates' },
    Content: lazyPart<object>(
      async () => (await import('#composer/video/VideoTemplatesPanel.tsx')).VideoTemplatesPanel,
    ),
    isWide: true,
  },
  planner: {
    title: { tr: 'Tekrarlayan plan', en: 'Repeating plan' },
    Content: lazyPart<object>(
      async () => (await import('#posts/queue/RepostQueuePanel.tsx')).RepostQueuePanel,
    ),
    isWide: true,
  },
  review: {
    title: { tr: 'Yorum kartı', en: 'Review card' },
    Content: lazyPart<object>(
      async () => (await import('#composer/review-card/ReviewCardPanel.tsx')).ReviewCardPanel,
    ),
    isWide: true,
  },
  aivideo: {
    title: { tr: 'Şablon video', en: 'Template video' },
    Content: lazyPart<object>(async () => (await import('#composer/video/AiVideoPanel.tsx')).AiVideoPanel),
    isWide: true,
  },
  score: {
    title: { tr: 'Vuzav Eveva', en: 'Vuzav Eveva' },
    Content: lazyPart<object>(async () => (await import('#shopdesk/score/ShopScoreCard.tsx')).ShopScoreCard),
    isWide: true,
  },
  merchant: {
    title: { tr: "Google'da ücretsiz listele", en: 'List free on Google' },
    Content: lazyPart<object>(
      async () => (await import('#shopdesk/merchant/MerchantFeedCard.tsx')).MerchantFeedCard,
    ),
    isWide: true,
  },
  voice: {
    title: 'settings.rowVoice',
    Content: lazyPart<object>(
      async () => (await import('#accounts/voice/CaptionVoiceCard.tsx')).CaptionVoiceCard,
    ),
    isWide: true,
  },
  templates: {
    title: 'settings.rowLooks',
    Content: lazyPart<object>(
      async () => (await import('#accounts/templates/TemplatesSection.tsx')).TemplatesSection,
    ),
    isWide: true,
  },
  privacy: {
    title: 'settings.privacy',
    Content: lazyPart<object>(async () => (await import('./PrivacyPopup.tsx')).PrivacyPopup),
  },
  ads: {
    title: 'settings.adsPrivacy',
    Content: lazyPart<object>(async () => (await import('#consent/AdsPrivacyChoice.tsx')).AdsPrivacyChoice),
    returnsTo: 'privacy',
  },
}

/** The fragments with which other screens link to a popup. */
export const SETTINGS_HASH_POPUPS = new Map<string, SettingsPopupId>([
  ['ekip', 'team'],
  ['isletme', 'business'],
  ['baglantilar', 'connections'],
  ['kanallar', 'channels'],
  ['etiket', 'business'],
  ['bio', 'business'],
  ['skor', 'score'],
  ['gorunum', 'preferences'],
  ['anahtar', 'byok'],
  ['gizlilik', 'privacy'],
  ['tekrar', 'planner'],
])
