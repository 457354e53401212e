/** Holds "1" once the shop has sent a message to the assistant in this browser. */
export const ASSISTANT_TRIED_KEY = 'pelora-assistant-tried'

const BASE_ORDER = ['connected', 'shared', 'scheduled', 'ideas', 'plan'] as const
type NextStepKey = (typeof BASE_ORDER)[number]

export interface NextSteps {
  /** The goal that was named at onboarding, or empty. */
  challenge: string
  progress: Partial<Record<NextStepKey, boolean>>
}

const FIRST_FOR_GOAL = new Map<string, NextStepKey>([
  ['ideas', 'ideas'],
  ['sales', 'shared'],
  ['strategy', 'plan'],
  ['team', 'scheduled'],
])

export function checklistOrderForGoal(goal: string | null | undefined): NextStepKey[] {
  const first = FIRST_FOR_GOAL.get(goal ?? '')
  return first ? [first, ...BASE_ORDER.filter((key) => key !== first)] : [...BASE_ORDER]
}
