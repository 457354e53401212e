/*
 * Declares the server calls for the automation page: reading the dashboard, logging a run and
 * starting either campaign. Each is wrapped in `signedIn` and takes the actor or its workspace
 * from the context, not from the data sent.
 */
import { z } from 'zod'
import { checked } from '#core/operations/checked.ts'
import { signedIn } from '#core/operations/guards.ts'
import { startClearance, startWeatherCampaign } from '#service/automation/campaigns.ts'
import { readDashboard } from '#service/automation/dashboard.ts'
import { logRun } from '#service/automation/runs.ts'
import { CAMPAIGN_TEXT_MAX } from './campaign.ts'

export const getAutomationDashboard = signedIn().handler(({ context }) => readDashboard(context.actor))

/**
 * A run makes one campaign or none, so the count is 0 or 1.
 */
export const logAutomationRun = signedIn({ method: 'POST' })
  .validator(
    checked(
      z.object({
        automationType: z.enum(['dead_stock', 'weather_campaign']),
        status: z.enum(['success', 'error']),
        itemsCount: z.int().min(0).max(1),
        errorMessage: z.string().max(1000).optional(),
      }),
    ),
  )
  .handler(({ context, data }) => logRun(context.actor.workspaceId, data))

/**
 * Trimming comes before the length checks, so a title of blanks is refused as empty. The price may
 * be empty.
 */
export const startDeadStockCampaignJob = signedIn({ method: 'POST' })
  .validator(
    checked(
      z.object({
        productTitle: z.string().trim().min(1).max(CAMPAIGN_TEXT_MAX),
        daysInactive: z.number(),
        currentPrice: z.string().trim().max(CAMPAIGN_TEXT_MAX),
        clearanceDiscount: z.number(),
      }),
    ),
  )
  .handler(({ context, data }) => startClearance(context.actor, data))

/**
 * After trimming, the city must begin with a letter of some alphabet: "Şile,TR" passes, while ""
 * and "34,TR" are refused with the message below.
 */
export const startWeatherCampaignJob = signedIn({ method: 'POST' })
  .validator(
    checked(
      z.object({
        city: z
          .string()
          .trim()
          .max(CAMPAIGN_TEXT_MAX)
          .regex(/^\p{L}/u),
        productContext: z.string().trim().max(CAMPAIGN_TEXT_MAX),
      }),
      { tr: 'Şehri yaz, örneğin Ankara,TR.', en: 'Enter the city, such as Ankara,TR.' },
    ),
  )
  .handler(({ context, data }) => startWeatherCampaign(context.actor, data))
