/*
 * Puts the team card and the approval toggle on one page, side by side on wide screens. The page
 * reads the team query itself just to lay things out; the card loads and shows the team.
 */
import { useQuery } from '@tanstack/react-query'
import { defineTexts } from '#core/config/locale.ts'
import { cx } from '#core/ui/cx.ts'
import { ShellPageHeader } from '#core/ui/page/ShellPageHeader.tsx'
import { useLocale, useTexts } from '#locale/use-locale.ts'
import { TeamApprovalToggle } from '#posts/review/TeamApprovalToggle.tsx'
import { teamQuery } from './queries.ts'
import { TeamCard } from './TeamCard.tsx'

const TITLE = defineTexts({ tr: 'Ekip ve onay', en: 'Team and approval' })

export function TeamPage() {
  // The card uses the same query key, so both share one cache entry. `isLoadingError` means that
  // the first load failed; a failed refetch with data at hand does not count.
  const { isPending, isLoadingError } = useQuery(teamQuery(useLocale().locale))
  return (
    <div className="page pt-3 pb-12">
      <ShellPageHeader title={useTexts(TITLE)} />
      <div
        className={cx(
          'grid max-w-xl grid-cols-1 items-start gap-8 xl:max-w-5xl xl:grid-cols-[3fr_2fr] xl:gap-x-18',
          !isLoadingError && '-mt-3',
        )}
      >
        <TeamCard embedded />
        {/* The team above it would push it away from the finger. */}
        <div hidden={isPending}>
          <TeamApprovalToggle />
        </div>
      </div>
    </div>
  )
}
