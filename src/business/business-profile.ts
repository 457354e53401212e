import { HOSTS } from '#core/config/hosts.ts'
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

/** What the strip on a photo says. */
export const ON_PHOTOS = ['businessName', 'phone', 'address'] as const

export const BIO_MAX = 280
export const HASHTAG_TOPICS_MAX = 800
export const PINNED_HASHTAG_LIMIT = 3

/** A ready-made layout in its colours. */
export interface TemplateLook {
  layoutId: number
  lineColor: string
  bandColor: string
  textColor: string
}

/** What a shop has saved to be laid over its photos. */
export interface PostTemplate {
  id: string
  name: string
  imageData: string
  isDefault: boolean
  /** Made from a ready-made layout. It is drawn anew each time: its picture holds the details of its first day. */
  customLook?: boolean
  /** Read it with `lookOf`: earlier templates have none, nor have pictures of the shop's own. */
  look: TemplateLook | null
}

export const MAX_TEMPLATE_NAME = 60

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

/** Whether posts end with a line that names the product. */
export interface ShareCreditSetting {
  /** On Facebook, LinkedIn and X. */
  enabled: boolean
  /** Also on Instagram, without the link. It counts only while `enabled` is on. */
  instagram: boolean
}

export const SHARE_CREDIT = 'Pelora ile paylaşıldı'
export const SHARE_CREDIT_WITH_LINK = `${SHARE_CREDIT}: ${HOSTS.pelora}`

export interface GrowthAccess {
  /** The shop's topic words, by which special days are chosen. */
  topics: string
  /** Whether the hashtags of an Instagram post go into its first comment. */
  firstCommentOn: boolean
}
