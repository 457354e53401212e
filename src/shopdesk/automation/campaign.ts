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

export interface CampaignText {
  caption: string
  hashtags: string[]
}

export interface DeadStockCampaignResult extends CampaignText {
  campaignTitle: string
  offerText: string
}

export interface WeatherCampaignResult extends CampaignText {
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

/** As the composer takes it. */
export const wholeCaption = ({ caption, hashtags }: CampaignText) =>
  `${caption}\n\n${hashtags.join(' ')}`.trim()
