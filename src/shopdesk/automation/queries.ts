import { mutationOptions, queryOptions } from '@tanstack/react-query'
import { resendIfLost } from '#core/data/lost-answer.ts'
import { failureText } from '#core/errors/failure-text.ts'
import { pollJobResult } from '#core/operations/poll-job.ts'
import type {
  DeadStockCampaignResult,
  DeadStockRequest,
  RunLogEntry,
  WeatherCampaignResult,
  WeatherRequest,
} from './campaign.ts'
import * as operations from './operations.ts'

declare module '#core/data/topics.ts' {
  interface Topics {
    automation: true
  }
}

const POLLING = { intervalMs: 800, maxAttempts: 35 }

export const automationDashboardQuery = () =>
  queryOptions({
    queryKey: ['automation-dashboard'],
    meta: { shows: ['automation', 'stores', 'connections'] },
    queryFn: () => operations.getAutomationDashboard(),
    refetchInterval: 15_000,
  })

/** Tells the run log how it ended. A run without a result never began, and a log that fails is nobody's worry. */
async function logged<Result>(
  automationType: RunLogEntry['automationType'],
  fallback: string,
  run: () => Promise<Result>,
): Promise<Result> {
  const log = (entry: Omit<RunLogEntry, 'automationType'>) =>
    operations.logAutomationRun({ data: { automationType, ...entry } }).catch(() => undefined)
  try {
    const result = await run()
    if (result) await log({ status: 'success', itemsCount: 1 })
    return result
  } catch (error) {
    await log({ status: 'error', itemsCount: 0, errorMessage: failureText(error, { fallback }) })
    throw error
  }
}

/** What was asked for. The form may hold another product by the time that the campaign is there. */
interface CampaignWish<Data> {
  /** The product's card, if one was picked. */
  card?: string
  data: Data
}

/** `latest` answers the wish with the product as it is by now. */
export const clearanceMutation = (fallback: string) =>
  mutationOptions({
    mutationFn: (latest: () => Promise<CampaignWish<DeadStockRequest>>) =>
      logged('dead_stock', fallback, async () => {
        const wish = await latest()
        const { jobId } = await resendIfLost(() => operations.startDeadStockCampaignJob({ data: wish.data }))
        return { ...wish, campaign: await pollJobResult<DeadStockCampaignResult>(jobId, POLLING) }
      }),
    meta: { changes: ['automation'], refreshInBackground: true },
  })

/** Answers null while the server has no weather. */
export const weatherMutation = (fallback: string) =>
  mutationOptions({
    mutationFn: ({ data }: CampaignWish<WeatherRequest>) =>
      logged('weather_campaign', fallback, async () => {
        const { jobId, weatherStatus } = await resendIfLost(() =>
          operations.startWeatherCampaignJob({ data }),
        )
        return weatherStatus === 'pending_setup' ? null : pollJobResult<WeatherCampaignResult>(jobId, POLLING)
      }),
    meta: { changes: ['automation'], refreshInBackground: true },
  })
