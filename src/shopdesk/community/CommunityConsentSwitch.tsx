/*
 * Puts the consent switch on its own wherever a page wants it, with the query that feeds it.
 */
import { useQuery } from '@tanstack/react-query'
import type { Desk } from '#core/config/desk.ts'
import { Loaded } from '#core/data/Loaded.tsx'
import { LOAD_FAILED } from '#core/errors/load-failed.ts'
import { useTexts } from '#locale/use-locale.ts'
import { ConsentRow } from './ConsentRow.tsx'
import { communityQuery } from './queries.ts'

/** The switch where it stands without the list. */
export function CommunityConsentSwitch({ desk = 'pelora', className }: { desk?: Desk; className?: string }) {
  const failed = useTexts(LOAD_FAILED)
  // The key is the same as on the community page, so both share one cached answer for a desk.
  const community = useQuery(communityQuery(desk))
  // The row stands outside Loaded, so it keeps its place while the state is loading. Loaded has no
  // children to draw and is there for the failure text.
  return (
    <div className={className}>
      <ConsentRow desk={desk} state={community.data} />
      <Loaded query={community} failed={failed} />
    </div>
  )
}
