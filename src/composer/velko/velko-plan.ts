export const VELKO_STEPS = ['tarvik', 'share', 'ads', 'radar'] as const
export type VelkoStep = (typeof VELKO_STEPS)[number]

/** What Velko would do. Each part is carried out only once its step is approved. */
export interface VelkoPlan {
  summary: string
  tarvik?: { productName: string; discountPercent?: number }
  shares: { when?: string; caption: string }[]
  ads?: { name: string }
  radar?: { title: string }
}

export interface VelkoPlanView {
  id: string
  plan: VelkoPlan
  done: VelkoStep[]
}

export function hasStep(plan: VelkoPlan, step: VelkoStep): boolean {
  return step === 'share' ? plan.shares.length > 0 : plan[step] !== undefined
}
