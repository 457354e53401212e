import type { ProfileRead, ProfileSettingsUpdate } from '#business/business-profile.ts'
import {
  customizationOf,
  type TemplateChoices,
  type TemplateCustomization,
} from '#business/templates/template-customization.ts'
import { verdictIn } from '#core/session/rights.ts'
import type { SharedBusinessProfile } from './business/shared-profile.ts'

export interface SettingsFields {
  businessName: string
  location: string
  hashtagTopics: string
  phone: string
  address: string
  /** One for each slot, without the sign; a free slot is empty. */
  pinnedHashtags: string[]
  n8nWebhookUrl: string
  closeComments: boolean
}

/** One form for the business popup, the connections popup and the templates. */
export interface SettingsForm extends SettingsFields {
  look: TemplateCustomization
}

export interface FormSources {
  read: ProfileRead
  choices: TemplateChoices
  shared?: SharedBusinessProfile
  /** Only then does the shared profile replace a stored value: nobody is to save a name that they never saw. */
  isBusinessShown?: boolean
}

export const withoutSign = (tag: string) => tag.replace(/^#/, '')

export function settingsFormOf({ read, choices, shared, isBusinessShown }: FormSources): SettingsForm {
  const { profile, entitlement } = read
  const mayFill = shared?.durum === 'var' && verdictIn(entitlement, 'manage') === 'yes'
  const details = mayFill ? shared.profil : undefined
  const filled = (stored: string | null, sharedValue = '') =>
    (isBusinessShown ? sharedValue || stored : stored || sharedValue) ?? ''
  const slots = entitlement.pinnedHashtagLimit ?? profile.pinnedHashtags.length
  const { autoColor: _, ...look } = customizationOf(choices, profile)

  return {
    businessName: filled(profile.businessName, details?.name),
    phone: filled(profile.phone, details?.phone),
    address: filled(profile.address, details?.address),
    location: profile.location,
    hashtagTopics: profile.hashtagTopics,
    pinnedHashtags: Array.from({ length: slots }, (_slot, at) =>
      withoutSign(profile.pinnedHashtags[at] ?? ''),
    ),
    n8nWebhookUrl: profile.n8nWebhookUrl ?? '',
    closeComments: Boolean(profile.closeComments),
    look,
  }
}

export function updateOf(
  { look, ...fields }: SettingsForm,
  { entitlement }: ProfileRead,
): ProfileSettingsUpdate {
  return {
    ...fields,
    n8nWebhookUrl: entitlement.isStaff ? fields.n8nWebhookUrl : '',
    selectedTemplateLayout: look.layoutId,
    templateLineColor: look.lineColor,
    templateBandColor: look.bandColor,
    templateTextColor: look.textColor,
  }
}
