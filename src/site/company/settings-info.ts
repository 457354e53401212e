/** The texts that can be read inside the settings, in the order of their rows, with the keys of their titles. */
export const SETTINGS_INFO_TITLES = {
  privacy: 'settings.privacyPolicy',
  terms: 'settings.terms',
  distance: 'settings.distance',
  preinfo: 'settings.preinfo',
  refund: 'settings.refunds',
  kvkk: 'settings.kvkk',
  consent: 'settings.consent',
  cookies: 'settings.cookies',
  deletion: 'settings.deletion',
  about: 'settings.about',
  seller: 'settings.seller',
  contact: 'settings.contact',
} as const

export type SettingsInfoId = keyof typeof SETTINGS_INFO_TITLES

export const SETTINGS_INFO_IDS = Object.keys(SETTINGS_INFO_TITLES) as SettingsInfoId[]
