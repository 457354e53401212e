/*
 * Joins two stores into one business profile: name, location, phone and avatar live in the owner's
 * account, the rest in the shop's settings. Reading merges both and fills gaps with defaults.
 * Saving first compares the changes with the stored profile to decide whether the owner's right is
 * needed, then splits them between the two stores. Other modules write single settings through
 * updateShopSettings, which checks no rights itself.
 */
import {
  type BusinessProfile,
  type GrowthAccess,
  PINNED_HASHTAG_LIMIT,
  type ProfileRead,
  type ProfileSettingsUpdate,
} from '#business/business-profile.ts'
import { parseAddress } from '#core/config/safe-href.ts'
import { Refusal } from '#core/operations/refusal.ts'
import { isPhoneNumber } from '#core/session/phone.ts'
import { DEFAULT_TEMPLATE_COLORS } from '#media/templates/catalog.ts'
import type { CaptionTone } from '#posts/rewrite-options.ts'
import { readAccount, updateAccount, type Account } from '#service/accounts/account.ts'
import type { Actor } from '#service/accounts/actor.ts'
import { entitlementOf, requireFreeNames } from '#service/accounts/profile.ts'
import { ownerOf, type WorkspaceId } from '#service/store/owner.ts'
import { collection, transaction } from '#service/store/store.ts'
import { may, requireRight } from '#service/team/rights.ts'
import { listTemplates } from './templates.ts'

/** The part of the profile that is not in the owner's account. */
interface ShopSettings extends Omit<BusinessProfile, keyof Account> {
  /** The id of a sector; the writer reads it. */
  sector: string
  /** Chosen at onboarding; the writer takes it where nothing else names a tone. */
  tone: CaptionTone | null
  firstCommentOn: boolean
}

/**
 * Laid under the stored settings at reading and not saved with them, so a field the shop has not
 * set follows the default given here.
 */
const NEW_SHOP: ShopSettings = {
  sector: '',
  tone: null,
  firstCommentOn: false,
  bio: '',
  address: null,
  hashtagTopics: '',
  pinnedHashtags: [],
  n8nWebhookUrl: '',
  closeComments: false,
  fixedSchemaId: null,
  selectedTemplateLayout: null,
  templateLocked: false,
  templateLineColor: DEFAULT_TEMPLATE_COLORS.lineColor,
  templateBandColor: DEFAULT_TEMPLATE_COLORS.bandColor,
  templateTextColor: DEFAULT_TEMPLATE_COLORS.textColor,
}

/** Who the shop is. How its posts look is for the whole team to choose. */
const OWNER_FIELDS = ['businessName', 'location', 'phone', 'address', 'bio'] as const

const OWNER_ONLY = {
  tr: 'İşletme bilgilerini yalnızca işletme sahibi değiştirebilir.',
  en: 'Only the owner of the business can change its details.',
}

const NO_PHONE_NUMBER = {
  tr: 'Telefon numarasını 0XXX XXX XX XX biçiminde yaz.',
  en: 'Write the phone number as 0XXX XXX XX XX.',
}

const NO_SECURE_ADDRESS = {
  tr: 'Bildirim adresi https:// ile başlamalı.',
  en: 'A notification address begins with https://.',
}

const settings = collection<Partial<ShopSettings>>('shop-settings')

export function readShopSettings(workspaceId: WorkspaceId): ShopSettings {
  return { ...NEW_SHOP, ...settings.get(workspaceId, 'own') }
}

/** Fields that are missing or undefined stay as they are. */
export function updateShopSettings(workspaceId: WorkspaceId, changes: Partial<ShopSettings>): void {
  // Undefined has to be filtered out, since spreading it would overwrite the stored value. Null
  // passes, and that is how a field such as fixedSchemaId is cleared.
  const given = Object.entries(changes).filter(([, value]) => value !== undefined)
  settings.put(workspaceId, 'own', { ...settings.get(workspaceId, 'own'), ...Object.fromEntries(given) })
}

function businessProfileOf(workspaceId: WorkspaceId): BusinessProfile {
  // Reads the account of the workspace's owner, not of whoever is asking, so a member sees the
  // shop's name and phone too.
  const { businessName, location, phone, avatarData } = readAccount(ownerOf(workspaceId))
  return { ...readShopSettings(workspaceId), businessName, location, phone: phone || null, avatarData }
}

export function readProfile(actor: Actor): ProfileRead {
  return {
    profile: businessProfileOf(actor.workspaceId),
    templates: listTemplates(actor.workspaceId),
    entitlement: { ...entitlementOf(actor), pinnedHashtagLimit: PINNED_HASHTAG_LIMIT },
  }
}

export function readGrowthAccess(workspaceId: WorkspaceId): GrowthAccess {
  const { hashtagTopics, firstCommentOn } = readShopSettings(workspaceId)
  return { topics: hashtagTopics, firstCommentOn }
}

export function setFirstComment(workspaceId: WorkspaceId, firstCommentOn: boolean): { ok: true } {
  updateShopSettings(workspaceId, { firstCommentOn })
  return { ok: true }
}

/** The form sends its empty slots too. */
function pinnedOf(slots: string[]): string[] {
  // Blanks go before the cut, so empty slots do not use up the limit: "taş fırın", "" and "#moda"
  // count as two.
  return slots
    .map((slot) => slot.trim())
    .filter(Boolean)
    .slice(0, PINNED_HASHTAG_LIMIT)
}

/** Everybody else's form sends an empty address, which must not replace a stored one. */
function notificationAddressOf(actor: Actor, typed: string | undefined): string | undefined {
  // Undefined means "leave it", so what others send is ignored without an error. From someone who
  // may set it, an empty address does clear the stored one.
  if (!actor.staffRole || !may(actor, 'manage')) return undefined
  const address = typed?.trim()
  // An empty address skips this check; anything else must parse as https.
  if (address && parseAddress(address)?.protocol !== 'https:') throw new Refusal(NO_SECURE_ADDRESS)
  return address
}

export function updateProfileSettings(actor: Actor, changes: ProfileSettingsUpdate): { ok: true } {
  const { workspaceId } = actor
  const stored = businessProfileOf(workspaceId)
  // Null and an empty string count as the same, so a form that sends "" for a phone stored as null
  // has changed nothing. An undefined field was not sent.
  const isChanged = (field: (typeof OWNER_FIELDS)[number]) =>
    changes[field] !== undefined && (changes[field] ?? '') !== (stored[field] ?? '')
  // One changed owner field refuses the whole update, before anything is written, including the
  // fields a member may edit.
  if (OWNER_FIELDS.some(isChanged)) requireRight(actor, 'manage', OWNER_ONLY)

  const { businessName, location, phone, n8nWebhookUrl, pinnedHashtags, ...rest } = changes
  requireFreeNames(ownerOf(workspaceId), { businessName })
  // An unchanged number is not checked again, so one already stored cannot block a save of other
  // fields. A blank one passes, as that is how a phone is removed.
  if (phone?.trim() && isChanged('phone') && !isPhoneNumber(phone)) throw new Refusal(NO_PHONE_NUMBER)
  // notificationAddressOf can still refuse after the account has been updated, so both writes must
  // share one transaction.
  transaction(() => {
    // The account gets an empty string for a removed phone, which businessProfileOf turns back
    // into null.
    updateAccount(ownerOf(workspaceId), { businessName, location, phone: phone === null ? '' : phone })
    // Address and bio are owner fields too, but they travel in rest and are stored here. Pinned
    // tags that were not sent stay undefined and are left alone, while an empty list clears them.
    updateShopSettings(workspaceId, {
      ...rest,
      pinnedHashtags: pinnedHashtags && pinnedOf(pinnedHashtags),
      n8nWebhookUrl: notificationAddressOf(actor, n8nWebhookUrl),
    })
  })
  return { ok: true }
}
