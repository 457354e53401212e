/*
 * Leads a signed-in person from the handoff path to the ad draft on the ads host. The first
 * address only redirects, and the second finds the session again and draws the page.
 */
import { ADS_HANDOFF_PATH, ADS_SIBLING_TODAY_URL } from '#core/config/family-links.ts'
import { PRODUCT_ORIGIN } from '#core/config/hosts.ts'
import { findActor } from '#service/accounts/actor.ts'
import type { Call, Handlers } from '#service/feature.ts'
import { openAddress } from '#service/http/address.ts'
import { redirectTo } from '#service/http/answers.ts'
import { adDraftPage } from './ad-draft.ts'

/**
 * The query travels along unchanged, since it holds the draft's subject, budget and language.
 */
async function handOn({ request, url }: Call): Promise<Response> {
  return redirectTo((await findActor(request.headers)) ? ADS_SIBLING_TODAY_URL + url.search : '/login')
}

/** The family's sites share the session. */
async function showDraft({ request, url, locale }: Call): Promise<Response> {
  const actor = await findActor(request.headers)
  return actor ? adDraftPage(actor.workspaceId, url, locale) : redirectTo(`${PRODUCT_ORIGIN}/login`)
}

export const handlers: Handlers = {
  addresses: [
    openAddress('GET', ADS_HANDOFF_PATH, handOn),
    openAddress('GET', '/bugun', showDraft, { host: 'ads' }),
  ],
}
