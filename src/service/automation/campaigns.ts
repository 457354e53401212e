/*
 * Starts the clearance and weather campaigns, and does the writing in jobs. A start function
 * checks the switch and what the campaign needs, then starts a job with the actor's locale. The
 * job first writes a complete campaign of its own and then lets a provider reword it. That first
 * version remains the result whenever no accepted rewording comes back.
 */
import { z } from 'zod'
import type { TaggedCaption } from '#platforms/caption/hand-over.ts'
import type { Actor } from '#service/accounts/actor.ts'
import { defineJob, type Job } from '#service/jobs/jobs.ts'
import { requireSwitchedOn } from '#service/settings-file.ts'
import { ask } from '#service/writer/ask.ts'
import { campaignPrompt } from '#service/writer/prompts.ts'
import { textsFrom } from '#service/writer/truth/written.ts'
import type { DeadStockRequest, WeatherRequest } from '#shopdesk/automation/campaign.ts'
import { requireFact } from '#shopdesk/products/typed-facts.ts'
import { ownClearance } from './clearance-text.ts'
import { ownWeatherCampaign } from './weather-text.ts'
import { readWeather, type Weather } from './weather.ts'

const AIMS = {
  clearance:
    'a last-chance clearance that does not cheapen the product: we are making room, these are the last pieces',
  weather: 'a warm, timely post about today’s weather',
}
/** A clearance may say so, in whichever words the own writer did. */
const LAST = 'son kalanlar, son şans'

/** A provider may put the own writer's campaign into better words, but add nothing to it. */
async function polished<Campaign extends TaggedCaption>(
  own: Campaign,
  aim: string,
  { owner, locale }: Job<unknown>,
) {
  // The own caption is the measure for the provider's words. For a clearance LAST is added to it,
  // so that talk of last pieces is covered whichever phrases were picked. The aim is compared as a
  // string, so callers must pass the constant from AIMS.
  const { caption, tags } = textsFrom(aim === AIMS.clearance ? `${own.caption}\n${LAST}` : own.caption)
  const reworded = z.object({ caption, hashtags: tags })
  const answer = await ask(campaignPrompt(aim, own.caption, locale), reworded, { shop: owner })
  // Without an answer both defaults apply: the own caption stays, and the empty list leads to the
  // own tags below.
  const { caption: better = own.caption, hashtags = [] } = answer?.value ?? {}
  // Only caption and hashtags can change; the rest, such as a clearance's title and offer, stays
  // as first written.
  return { ...own, caption: better, hashtags: hashtags.length > 0 ? hashtags : own.hashtags }
}

export const clearanceJob = defineJob<DeadStockRequest>('clearance-campaign', (job) =>
  polished(ownClearance(job.input, job.locale), AIMS.clearance, job),
)

/**
 * The weather travels with the input, so the post describes the reading at the start, however late
 * the job runs.
 */
export const weatherJob = defineJob<{ request: WeatherRequest; weather: Weather }>(
  'weather-campaign',
  (job) => polished(ownWeatherCampaign(job.input.request, job.input.weather, job.locale), AIMS.weather, job),
)

export function startClearance({ workspaceId, locale }: Actor, request: DeadStockRequest): { jobId: string } {
  requireSwitchedOn('feature_dead_stock')
  // Checked before the job exists, so a discount of 100 is refused to the caller at once and does
  // not fail later in the job.
  requireFact('discountPercent', request.clearanceDiscount)
  return { jobId: clearanceJob.start(workspaceId, request, { locale }) }
}

export function startWeatherCampaign({ workspaceId, locale }: Actor, request: WeatherRequest) {
  requireSwitchedOn('feature_weather_campaign')
  const weather = readWeather()
  // Missing weather is reported as a state and not thrown; the empty jobId says that there is no
  // job to follow.
  if (!weather) return { jobId: '', weatherStatus: 'pending_setup' }
  return { jobId: weatherJob.start(workspaceId, { request, weather }, { locale }), weatherStatus: 'ready' }
}
