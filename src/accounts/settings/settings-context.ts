/*
 * Shares the settings screen's profile, open popup and unsaved fields through React context.
 */
import { createContext, use } from 'react'
import type { ProfileRead } from '#business/business-profile.ts'
import type { SettingsFields } from './settings-form.ts'

export type SettingsPopupId =
  | 'tour'
  | 'team'
  | 'connections'
  | 'channels'
  | 'business'
  | 'preferences'
  | 'theme'
  | 'language'
  | 'notify'
  | 'community'
  | 'telegram'
  | 'whatsapp'
  | 'byok'
  | 'video'
  | 'planner'
  | 'review'
  | 'aivideo'
  | 'score'
  | 'merchant'
  | 'voice'
  | 'templates'
  | 'privacy'
  | 'ads'

export interface Settings {
  /**
   * Absent while no popup is open; the form then treats the template look as shown.
   */
  popup?: SettingsPopupId
  openPopup?: (id: SettingsPopupId) => void
  read: ProfileRead
  /** What was typed and not saved on an earlier visit. */
  earlier: Partial<SettingsFields>
}

export const SettingsContext = createContext<Settings | null>(null)

/**
 * The context starts as null, so a part rendered outside the provider throws here and not later at
 * some missing field.
 */
export function useSettings(): Settings {
  const settings = use(SettingsContext)
  if (!settings) throw new Error('This part belongs inside the settings screen')
  return settings
}
