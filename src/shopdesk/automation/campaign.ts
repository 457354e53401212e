/*
 * Describes what goes into and comes out of the two campaign kinds, and the entry that logs a run.
 * Both results extend `TaggedCaption`, so either can be handed over as a caption.
 */
import type { TaggedCaption } from '#platforms/caption/hand-over.ts'

/**
 * Shared by the form fields and the server's validators, so that both sides keep the same limit.
 */
export const CAMPAIGN_TEXT_MAX = 200

export interface DeadStockRequest {
  productTitle: string
  daysInactive: number
  /** Free text. */
  currentPrice: string
  clearanceDiscount: number
}

export interface WeatherRequest {
  /** With its country code: "Istanbul,TR". */
  city: string
  productContext: string
}

export interface DeadStockCampaignResult extends TaggedCaption {
  campaignTitle: string
  offerText: string
}

export interface WeatherCampaignResult extends TaggedCaption {
  weather: { city: string; temp: number; description: string }
  campaignAngle: string
  suggestedProductTypes: string[]
}

export interface RunLogEntry {
  automationType: 'dead_stock' | 'weather_campaign'
  status: 'success' | 'error'
  itemsCount: number
  errorMessage?: string
}
