import type {
  BusinessProfile,
  GrowthAccess,
  PostTemplate,
  ProfileRead,
  ProfileSettingsUpdate,
} from '#business/business-profile.ts'
import { Refusal } from '#core/operations/refusal.ts'
import { isPhoneNumber } from '#core/session/phone.ts'
import { DEFAULT_TEMPLATE_COLORS } from '#media/templates/catalog.ts'
import { readAccount, updateAccount, type Account } from '#service/accounts/account.ts'
import type { Actor } from '#service/accounts/actor.ts'
import { entitlementOf, requireFreeNames } from '#service/accounts/profile.ts'
import { ownerOf, type WorkspaceId } from '#service/store/owner.ts'
import { collection, transaction } from '#service/store/store.ts'
import { requireRight } from '#service/team/rights.ts'

/** The part of the profile that is not in the owner's account. */
interface ShopSettings extends Omit<BusinessProfile, keyof Account> {
  /** The id of a sector; the writer reads it. */
  sector: string
  firstCommentOn: boolean
}

const NEW_SHOP: ShopSettings = {
  sector: '',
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
const OWNER_FIELDS = ['businessName', 'location', 'phone', 'address', 'bio', 'n8nWebhookUrl'] as const

const OWNER_ONLY = {
  tr: 'İşletme bilgilerini yalnızca işletme sahibi değiştirebilir.',
  en: 'Only the owner of the business can change its details.',
}

const NO_PHONE_NUMBER = {
  tr: 'Telefon numarasını 0XXX XXX XX XX biçiminde yaz.',
  en: 'Write the phone number as 0XXX XXX XX XX.',
}

const settings = collection<Partial<ShopSettings>>('shop-settings')
const templates = collection<PostTemplate>('post-template')

export function readShopSettings(workspaceId: WorkspaceId): ShopSettings {
  return { ...NEW_SHOP, ...settings.get(workspaceId, 'own') }
}

/** Fields that are missing or undefined stay as they are. */
export function updateShopSettings(workspaceId: WorkspaceId, changes: Partial<ShopSettings>): void {
  const given = Object.entries(changes).filter(([, value]) => value !== undefined)
  settings.put(workspaceId, 'own', { ...settings.get(workspaceId, 'own'), ...Object.fromEntries(given) })
}

function businessProfileOf(workspaceId: WorkspaceId): BusinessProfile {
  const { businessName, location, phone, avatarData } = readAccount(ownerOf(workspaceId))
  return { ...readShopSettings(workspaceId), businessName, location, phone: phone || null, avatarData }
}

export function readProfile(actor: Actor): ProfileRead {
  return {
    profile: businessProfileOf(actor.workspaceId),
    templates: templates.list(actor.workspaceId),
    entitlement: entitlementOf(actor),
  }
}

export function readGrowthAccess(workspaceId: WorkspaceId): GrowthAccess {
  const { hashtagTopics, firstCommentOn } = readShopSettings(workspaceId)
  return { topics: hashtagTopics, firstCommentOn }
}

export function updateProfileSettings(actor: Actor, changes: ProfileSettingsUpdate): { ok: true } {
  const { workspaceId } = actor
  const stored = businessProfileOf(workspaceId)
  const isChanged = (field: (typeof OWNER_FIELDS)[number]) =>
    changes[field] !== undefined && (changes[field] ?? '') !== (stored[field] ?? '')
  if (OWNER_FIELDS.some(isChanged)) requireRight(actor, 'manage', OWNER_ONLY)

  const { businessName, location, phone, n8nWebhookUrl, ...rest } = changes
  requireFreeNames(ownerOf(workspaceId), { businessName })
  if (phone?.trim() && isChanged('phone') && !isPhoneNumber(phone)) throw new Refusal(NO_PHONE_NUMBER)
  transaction(() => {
    updateAccount(ownerOf(workspaceId), { businessName, location, phone: phone === null ? '' : phone })
    updateShopSettings(workspaceId, actor.staffRole ? { ...rest, n8nWebhookUrl } : rest)
  })
  return { ok: true }
}
