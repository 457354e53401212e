export const PILLAR_COLORS = ['#2563eb', '#16a34a', '#d97706', '#db2777', '#7c3aed'] as const
export const MAX_PILLARS = 5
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

export interface ContentStrategy extends StrategyPlan {
  /** The server's name for the current week. */
  week: string
}

export function withPillar(pillars: ContentPillar[], name: string, now: number): ContentPillar[] {
  const color = PILLAR_COLORS[pillars.length % PILLAR_COLORS.length]!
  return [...pillars, { id: `p${now.toString(36)}`, name, color }]
}
