import { useDraft } from '#composer/draft/draft-store.ts'
import { State } from '#core/ui/status/State.tsx'
import { useTargetChecks } from './use-target-checks.ts'

export function BrokenRule() {
  const [error] = useTargetChecks(useDraft()).checks.flatMap(({ errors }) => errors)
  return (
    error && (
      <State tone="failed" className="mt-2 items-baseline peer-open:hidden">
        {error}
      </State>
    )
  )
}
