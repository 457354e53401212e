import { useQuery } from '@tanstack/react-query'
import type { Desk } from '#core/config/desk.ts'
import { defineTexts } from '#core/config/locale.ts'
import { Loaded } from '#core/data/Loaded.tsx'
import { useTexts } from '#locale/use-locale.ts'
import { ConsentRow } from './ConsentRow.tsx'
import { communityQuery } from './queries.ts'

const FAILED = defineTexts({ tr: 'Veriler yüklenemedi.', en: 'The data could not be loaded.' })

/** The switch where it stands without the list. */
export function CommunityConsentSwitch({ desk = 'pelora', className }: { desk?: Desk; className?: string }) {
  const failed = useTexts(FAILED)
  const community = useQuery(communityQuery(desk))
  return (
    <div className={className}>
      <ConsentRow desk={desk} state={community.data} />
      <Loaded query={community} failed={failed} />
    </div>
  )
}
