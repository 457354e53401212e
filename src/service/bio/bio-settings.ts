import type { Locale } from '#core/config/locale.ts'
import { updateAccount } from '#service/accounts/account.ts'
import type { Actor } from '#service/accounts/actor.ts'
import { shopOwnedBy, type WorkspaceId } from '#service/store/owner.ts'
import { collection, type Stored, transaction } from '#service/store/store.ts'
import { requireRight } from '#service/team/rights.ts'
import {
  type BioSaveAnswer,
  type BioSettings,
  checkBioSlug,
  normalizeBioSlug,
  SLUG_FAULTS,
} from '#site/bio/bio-settings.ts'
import { bioLinkFor } from '#site/bio/bio-taps.ts'
import { isKeptFrom, keepLeftNames, takeBackName } from './left-names.ts'

const TAKEN = { tr: 'Bu ad alınmış, başka bir ad seç.', en: 'This name is taken. Pick another one.' }
const LEFT = {
  tr: 'Bu ad, hesabını silen bir işletmeye ayrılmış. Senin idiyse o hesabın e-posta adresiyle gir ve adresini Hesap sayfasında doğrula.',
  en: 'This name is kept for a business that deleted its account. If it was yours, sign in with that account’s email address and confirm it on the Account page.',
}

interface StoredPage extends BioSettings {
  /** Since when the shop has this name. A page of an earlier release does not tell. */
  since?: string
  /** Since when the shop has another name. A former name of an earlier release lacks it, and stays. */
  leftAt?: string
}

/** A hidden page keeps its name. */
export const bioPages = collection<StoredPage>('bio-page', { keyBy: (page) => page.slug })

export function readBioSettings(workspaceId: WorkspaceId): BioSettings {
  const { slug = '', enabled = false, whatsapp = '' } = bioPages.get(workspaceId, 'own') ?? {}
  return { slug, enabled, whatsapp }
}

/** Ample for a shop that is renamed now and then, and too few to keep good names from others. */
const FORMER_NAMES_KEPT = 5

const formerPageId = (slug: string) => `former/${slug}`

/** Printed codes and links elsewhere still hold the name that a visible page had, so the last ones go to nobody else. */
function keepPage(workspaceId: WorkspaceId, page: BioSettings): void {
  const before = bioPages.get(workspaceId, 'own')
  const now = new Date().toISOString()
  const known = before?.slug === page.slug ? before : bioPages.get(workspaceId, formerPageId(page.slug))
  transaction(() => {
    bioPages.remove(workspaceId, formerPageId(page.slug))
    bioPages.put(workspaceId, 'own', { ...page, since: known ? known.since : now })
    if (before?.enabled && before.slug !== page.slug)
      bioPages.put(workspaceId, formerPageId(before.slug), { ...before, leftAt: now })
    const newestFirst = bioPages
      .list(workspaceId)
      .filter(({ leftAt }) => leftAt)
      .sort((one, other) => other.leftAt!.localeCompare(one.leftAt!))
    for (const { slug } of newestFirst.slice(FORMER_NAMES_KEPT))
      bioPages.remove(workspaceId, formerPageId(slug))
  })
}

export function updateBioSettings(actor: Actor, input: BioSettings & { locale: Locale }): BioSaveAnswer {
  requireRight(actor, 'manage')
  const { enabled, whatsapp, locale } = input
  const slug = normalizeBioSlug(input.slug)
  const fault = checkBioSlug(slug)
  if (fault) return { ok: false, message: SLUG_FAULTS[fault][locale] }
  const holder = bioPages.findByKey(slug)?.owner
  if (holder && holder !== actor.workspaceId) return { ok: false, message: TAKEN[locale] }
  if (!holder && isKeptFrom(actor, slug)) return { ok: false, message: LEFT[locale] }
  keepPage(actor.workspaceId, { slug, enabled, whatsapp: whatsapp.trim() })
  takeBackName(slug)
  updateAccount(actor.userId, { wasSignUpPhoneShown: false })
  return { ok: true }
}

/** Call it before the account goes. A hidden page's name and the former ones are kept too. */
export function leavePages({ userId, email }: Actor): void {
  keepLeftNames(bioPages.list(shopOwnedBy(userId)), email)
}

/** By its name or a former one. People write it with capitals and their own letters: `/@Taşfırın`. */
export function findVisiblePage(slug: string): Stored<BioSettings> | undefined {
  const found = bioPages.findByKey(normalizeBioSlug(slug))
  if (!found) return undefined
  const value = readBioSettings(found.owner)
  return value.enabled ? { ...found, value } : undefined
}

/** Undefined while the shop has no page that a stranger could open. */
export function visibleBioLink(workspaceId: WorkspaceId, source?: string): string | undefined {
  const { slug, enabled } = readBioSettings(workspaceId)
  return enabled ? bioLinkFor(slug, source) : undefined
}
