import { createContext, type Dispatch, type SetStateAction, use } from 'react'
import type { ProfileRead } from '#business/business-profile.ts'
import type { SettingsFields } from './settings-form.ts'

export type SettingsPopupId =
  | 'tour'
  | 'team'
  | 'connections'
  | 'business'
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

/** A template that has been picked and not uploaded yet. */
interface TemplateUpload {
  name?: string
  image?: string
}

/** What outlives a popup. */
export interface Settings {
  popup?: SettingsPopupId
  openPopup?: (id: SettingsPopupId) => void
  read: ProfileRead
  edits: Partial<SettingsFields>
  setEdits: Dispatch<SetStateAction<Partial<SettingsFields>>>
  upload: TemplateUpload
  setUpload: Dispatch<SetStateAction<TemplateUpload>>
}

export const SettingsContext = createContext<Settings | null>(null)

export function useSettings(): Settings {
  const settings = use(SettingsContext)
  if (!settings) throw new Error('This part belongs inside the settings screen')
  return settings
}
