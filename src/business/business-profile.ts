import type { Entitlement } from '#core/session/account.ts'

/** The shop behind the posts. A team works with its owner's. */
export interface BusinessProfile {
  businessName: string
  bio: string
  /** Town or district. */
  location: string
  phone: string | null
  address: string | null
  /** Subjects for hashtags, separated by commas. */
  hashtagTopics: string
  pinnedHashtags: string[]
  n8nWebhookUrl: string
  closeComments: boolean
  /** The writing template of every new post; null for the automatic choice. */
  fixedSchemaId: string | null
  selectedTemplateLayout: number | null
  templateLocked: boolean
  templateLineColor: string
  templateBandColor: string
  templateTextColor: string
  avatarData: string
}

/** A saved picture that is laid over a post's photo. */
export interface PostTemplate {
  id: string
  name: string
  imageData: string
  isDefault: boolean
}

export interface ProfileRead {
  profile: BusinessProfile
  templates: PostTemplate[]
  entitlement: Entitlement
}

/** Fields that are left out stay as they are. */
export type ProfileSettingsUpdate = Partial<Omit<BusinessProfile, 'avatarData'>>

/** A writing template. */
export interface PromptSchema {
  id: string
  name: string
}

export interface GrowthAccess {
  /** The shop's topic words, by which special days are chosen. */
  topics: string
  /** Whether the hashtags of an Instagram post go into its first comment. */
  firstCommentOn: boolean
}
