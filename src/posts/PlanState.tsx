import type { ComponentProps } from 'react'
import { useLacks } from '#connections/use-lacks.ts'
import type { PlatformId } from '#core/config/platforms.ts'
import { State } from '#core/ui/status/State.tsx'
import { useLocale } from '#locale/use-locale.ts'
import { heldState } from './post-status.ts'
import type { Held } from './post.ts'

interface PlanStateProps extends Pick<ComponentProps<typeof State>, 'pill' | 'className'> {
  /** Those that are still to get the post. */
  platforms: readonly PlatformId[]
  /** Empty while it is not planned. */
  at: string | null | undefined
  /** Where there is no room for its words, `heldBy` alone. */
  held?: Held
  /** A notice beside it says what the plan lacks, so only the sign shows it here. */
  isTold?: boolean
  /** What is said of a plan that lacks nothing. */
  children?: string
}

/** Nobody is told that a post goes out which has no account to go to, or which its product holds back. */
export function PlanState({ platforms, at, held, isTold, children, ...state }: PlanStateProps) {
  const { locale } = useLocale()
  const holds = held?.heldBy && (held.heldFor ?? heldState(held.heldBy))[locale]
  // Whoever approves it has then read both.
  const lacks = [useLacks()(at ? platforms : [], at), holds].filter(Boolean).join(' · ')
  if (!lacks && !children) return null
  return (
    <State tone={lacks ? 'warning' : 'due'} {...state}>
      {(!isTold && lacks) || children}
    </State>
  )
}
