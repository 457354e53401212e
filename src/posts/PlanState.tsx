import type { ComponentProps } from 'react'
import { useLacks } from '#connections/use-lacks.ts'
import type { PlatformId } from '#core/config/platforms.ts'
import { State } from '#core/ui/status/State.tsx'

interface PlanStateProps extends Pick<ComponentProps<typeof State>, 'pill' | 'className'> {
  /** Those that are still to get the post. */
  platforms: readonly PlatformId[]
  at: string | null | undefined
  /** What is said of a plan that lacks nothing. */
  children?: string
}

/** Nobody is told that a post goes out which has no account to go to. */
export function PlanState({ platforms, at, children, ...state }: PlanStateProps) {
  const lacks = useLacks()(platforms, at)
  if (!lacks && !children) return null
  return (
    <State tone={lacks ? 'warning' : 'due'} {...state}>
      {lacks || children}
    </State>
  )
}
