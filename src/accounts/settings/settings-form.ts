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
  n8nWebhookUrl: string
  closeComments: boolean
}

/** One for each place, without the sign. A free place is empty. */
type PinnedTags = Record<`tag${number}`, string>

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

export const pinnedPlaces = ({ profile, entitlement }: ProfileRead): string[] =>
  Array.from({ length: entitlement.pinnedHashtagLimit ?? profile.pinnedHashtags.length }, (_place, at) =>
    withoutSign(profile.pinnedHashtags[at] ?? ''),
  )

export function settingsFormOf({
  read,
  choices,
  shared,
  isBusinessShown,
}: FormSources): SettingsForm & PinnedTags {
  const { profile, entitlement } = read
  const mayFill = shared?.durum === 'var' && verdictIn(entitlement, 'manage') === 'yes'
  const details = mayFill ? shared.profil : undefined
  const filled = (stored: string | null, sharedValue = '') =>
    (isBusinessShown ? sharedValue || stored : stored || sharedValue) ?? ''
  const { autoColor: _, ...look } = customizationOf(choices, profile)

  return {
    businessName: filled(profile.businessName, details?.name),
    phone: filled(profile.phone, details?.phone),
    address: filled(profile.address, details?.address),
    location: profile.location,
    hashtagTopics: profile.hashtagTopics,
    n8nWebhookUrl: profile.n8nWebhookUrl ?? '',
    closeComments: Boolean(profile.closeComments),
    look,
    ...Object.fromEntries(pinnedPlaces(read).map((tag, at) => [`tag${at}`, tag])),
  }
}

/**
 * The typed tags among those that are stored by now. The stored list has no gaps, so another device may have moved its
 * tags: each typed one replaces the tag that it was typed over, wherever that stands, and takes nobody else's place.
 */
export function pinnedAfter(typed: Partial<PinnedTags>, shown: string[], stored: string[]): string[] {
  const isTyped = (_tag: string, at: number) => `tag${at}` in typed
  const replaced = shown.filter(isTyped)
  const places = stored.map((tag) => (replaced.includes(tag) ? '' : tag))
  for (const at of places.keys()) {
    const tag = typed[`tag${at}`]?.trim()
    if (!tag || places.includes(tag)) continue
    const free = places[at] ? places.indexOf('') : at
    places[free < 0 ? at : free] = tag
  }
  return places
}

export function updateOf(form: SettingsForm, { entitlement }: ProfileRead): ProfileSettingsUpdate {
  const { businessName, location, phone, address, hashtagTopics, closeComments, look } = form
  return {
    businessName,
    location,
    phone,
    address,
    hashtagTopics,
    closeComments,
    n8nWebhookUrl: entitlement.isStaff ? form.n8nWebhookUrl : '',
    selectedTemplateLayout: look.layoutId,
    templateLineColor: look.lineColor,
    templateBandColor: look.bandColor,
    templateTextColor: look.textColor,
  }
}
