import type { ComponentProps } from 'react'
import { useLacks } from '#connections/use-lacks.ts'
import type { PlatformId } from '#core/config/platforms.ts'
import { State } from '#core/ui/status/State.tsx'
import { useLocale } from '#locale/use-locale.ts'
import { HELD_STATES } from './post-status.ts'
import type { HeldBy } from './post.ts'

interface PlanStateProps extends Pick<ComponentProps<typeof State>, 'pill' | 'className'> {
  /** Those that are still to get the post. */
  platforms: readonly PlatformId[]
  /** Empty while it is not planned. */
  at: string | null | undefined
  heldBy?: HeldBy | null
  /** Which of its words hold it back, where there is room for them. */
  heldWords?: string
  /** What is said of a plan that lacks nothing. */
  children?: string
}

/** Nobody is told that a post goes out which has no account to go to, or which its product holds back. */
export function PlanState({ platforms, at, heldBy, heldWords, children, ...state }: PlanStateProps) {
  const { locale } = useLocale()
  const lacks = useLacks()(at ? platforms : [], at) || (heldBy && (heldWords || HELD_STATES[heldBy][locale]))
  if (!lacks && !children) return null
  return (
    <State tone={lacks ? 'warning' : 'due'} {...state}>
      {lacks || children}
    </State>
  )
}
