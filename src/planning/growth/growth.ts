export interface PostSuggestion {
  theme: string
  caption: string
  hashtags: string[]
  /** Describes a 4:5 picture. */
  visualBrief: string
}

export interface CommentAnalysisResult {
  hasEnoughComments: boolean
  totalCommentsAnalyzed: number
  themes: { theme: string; mentionCount: number; sampleQuotes: string[] }[]
  topPostSuggestions: PostSuggestion[]
  objections: { label: string; frequencyPct: number; reassuranceLine: string; faqAnswer: string }[]
}

export interface CompetitorInput {
  handle: string
  pastedCaptionsOrNotes: string
}

/** What Instagram does not tell is null. */
export interface CompetitorMetrics {
  handle: string
  biography: string
  followersCount: number | null
  mediaCount: number
  avgLikes: number | null
  avgComments: number | null
}

export interface CompetitorRadarResult {
  metrics?: CompetitorMetrics[]
  topHooks: string[]
  trendingThemes: string[]
  counterStrategy: string
  suggestedActionItems: string[]
  /** The handles whose data could not be read. */
  unavailable?: string[]
}

export interface InfluencerRequest {
  profileHandleOrUrl: string
  offeredGiftProduct: string
  influencerNiche?: string
}

export interface InfluencerTemplatesResult {
  templates: { styleName: string; tone: string; messageText: string }[]
  tips: string[]
}

export const MAX_COMPETITORS = 3
export const MAX_GROWTH_FIELD_LENGTH = 200
export const MAX_NOTES_LENGTH = 4000

/** What the composer gets as its note. It speaks of the picture, so no caption repeats it. */
export const pictureBriefOf = ({ theme, visualBrief }: Pick<PostSuggestion, 'theme' | 'visualBrief'>) =>
  `[Tema: ${theme}] Görsel Brief: ${visualBrief}`

/** That note, up to its full stop: whatever was typed after it is the person's own. */
export const PICTURE_BRIEF = /\[Tema: [^\]]*\] Görsel Brief: [^.\n]*\.?/gu

/** The user name in "@Name" or in a profile's address. */
export function handleIn(typed: string): string {
  const withoutHost = typed.trim().replace(/^(?:https?:\/\/[^/]+|(?:[\w-]+\.)+com)\/+/i, '')
  return withoutHost
    .replace(/^@+|[/?#].*/gs, '')
    .replaceAll('İ', 'i')
    .toLowerCase()
}
