/*
 * Hands out a short reference code for a tagged visit to a shop's page, and later turns a typed
 * code back into that visit's tags. Codes are stored per workspace, so one shop's code means
 * nothing in another.
 */
import { newCode } from '#service/secrets.ts'
import type { WorkspaceId } from '#service/store/owner.ts'
import { collection } from '#service/store/store.ts'
import {
  type BioAttributionParams,
  isCampaignVisit,
  normalizeRefCode,
  readAttributionParams,
  REF_CODE_ALPHABET,
  REF_CODE_LENGTH,
  REF_CODE_LIFE_MS,
} from '#site/bio/attribution.ts'
import { findVisiblePage } from './bio-settings.ts'

const KEPT_VISITS = 20_000

/** By reference code. */
const visits = collection<{ at: string; tags: BioAttributionParams }>('bio-visit', { sortBy: ({ at }) => at })

/**
 * Draws again while the shop already holds the code, so a new visit does not overwrite an older
 * one.
 */
function unusedCode(workspaceId: WorkspaceId): string {
  const code = newCode(REF_CODE_ALPHABET, REF_CODE_LENGTH)
  return visits.get(workspaceId, code) ? unusedCode(workspaceId) : code
}

export function recordVisit(
  { slug, search }: { slug: string; search: string },
  now = new Date(),
): { ref: string | null } {
  const shop = findVisiblePage(slug)?.owner
  const tags = readAttributionParams(search)
  // A page that is not visible, or a visit without tags, stores nothing.
  if (!shop || !tags) return { ref: null }
  const ref = unusedCode(shop)
  visits.put(shop, ref, { at: now.toISOString(), tags })
  visits.keepLatest(shop, KEPT_VISITS)
  return { ref }
}

/** The tags of the campaign that a typed code leads back to, in this shop and while the code is good. */
export function findCampaignVisit(
  workspaceId: WorkspaceId,
  typed: string | undefined,
  now: Date,
): BioAttributionParams | undefined {
  const visit = visits.get(workspaceId, normalizeRefCode(typed) ?? '')
  // Age is measured at lookup, and a code of exactly the full life still counts.
  if (!visit || now.getTime() - Date.parse(visit.at) > REF_CODE_LIFE_MS) return undefined
  return isCampaignVisit(visit.tags) ? visit.tags : undefined
}
