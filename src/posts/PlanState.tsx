import type { ComponentProps } from 'react'
import { useLacks } from '#connections/use-lacks.ts'
import { defineTexts } from '#core/config/locale.ts'
import type { PlatformId } from '#core/config/platforms.ts'
import { State } from '#core/ui/status/State.tsx'
import { useTexts } from '#locale/use-locale.ts'

const SOLD_OUT = defineTexts({ tr: 'Ürün tükendi', en: 'Product sold out' })

interface PlanStateProps extends Pick<ComponentProps<typeof State>, 'pill' | 'className'> {
  /** Those that are still to get the post. */
  platforms: readonly PlatformId[]
  at: string | null | undefined
  isSoldOut?: boolean
  /** What is said of a plan that lacks nothing. */
  children?: string
}

/** Nobody is told that a post goes out which has no account to go to, or whose product has sold out. */
export function PlanState({ platforms, at, isSoldOut, children, ...state }: PlanStateProps) {
  const soldOut = useTexts(SOLD_OUT)
  const lacks = useLacks()(platforms, at) || (isSoldOut && soldOut)
  if (!lacks && !children) return null
  return (
    <State tone={lacks ? 'warning' : 'due'} {...state}>
      {lacks || children}
    </State>
  )
}
