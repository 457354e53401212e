export interface ScorePart {
  key: string
  label: string
  got: number
  max: number
}

/** How the shop's week is going. Its texts are Turkish. */
export interface ShopScore {
  /** From 0 to 100. An answer without it is not shown. */
  score?: number
  lastWeek: number | null
  /** What would raise the score. */
  tasks: string[]
  parts: ScorePart[]
}
