export interface RadarSignal {
  kind: string
  day: string
  title: string
  source: string
  detail?: string
}

/** What the server has noticed for today. Its texts are Turkish. */
export interface RadarCard {
  enabled: boolean
  signals: RadarSignal[]
  suggestion?: string
  nextUpdateLabel?: string
  /** Whether an ad draft can be made from the signals. */
  ads: boolean
}
