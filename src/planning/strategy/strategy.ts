export const PILLAR_COLORS = ['#2563eb', '#16a34a', '#d97706', '#db2777', '#7c3aed'] as const
export const MAX_PILLARS = 5
export const TOO_MANY_PILLARS = {
  tr: `En çok ${MAX_PILLARS} içerik başlığı olabilir. Önce birini sil.`,
  en: `There can be ${MAX_PILLARS} content pillars at most. Remove one first.`,
}
export const PILLAR_NAME_MAX = 40
export const GRID_CELLS = 9
export const WEEK_NOTE_MAX = 500

export interface ContentPillar {
  id: string
  name: string
  color: (typeof PILLAR_COLORS)[number]
}

export interface StrategyPlan {
  pillars: ContentPillar[]
  /** The next nine posts. A cell whose pillar is empty, or is no longer there, has none. */
  grid: { pillar: string | null }[]
  weekNote: string
}

/** What one press changes: each list as it is stored by then, and not as the page has read it. */
export interface StrategyChange {
  pillars?: (stored: StrategyPlan['pillars']) => StrategyPlan['pillars']
  grid?: (stored: StrategyPlan['grid']) => StrategyPlan['grid']
  weekNote?: string
}

export interface ContentStrategy extends StrategyPlan {
  /** The server's name for the current week. */
  week: string
}

/** `now` is the time of the press, so that one which is sent again adds nothing more. */
export function withPillar(pillars: ContentPillar[], name: string, now: number): ContentPillar[] {
  const id = `p${now.toString(36)}`
  const others = pillars.filter((pillar) => pillar.id !== id)
  return [...others, { id, name, color: PILLAR_COLORS[others.length % PILLAR_COLORS.length]! }]
}
