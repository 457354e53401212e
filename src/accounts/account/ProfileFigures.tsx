/*
 * Shows a profile's insights inside a folded section. `ProfileFigures` supplies the frame and
 * hands its props on to `Figures`, which runs the query and passes the result to the analytics
 * part.
 */
import { useQuery } from '@tanstack/react-query'
import { defineTexts } from '#core/config/locale.ts'
import { Loaded } from '#core/data/Loaded.tsx'
import { LOAD_FAILED } from '#core/errors/load-failed.ts'
import type { AccountHome } from '#core/session/account.ts'
import { lazyPart } from '#core/ui/lazy-part.tsx'
import { Disclosure } from '#core/ui/page/Disclosure.tsx'
import { useTexts } from '#locale/use-locale.ts'
import { profileInsightsQuery } from '#posts/queries.ts'

/**
 * The dynamic import keeps the analytics code out of this module's own bundle; the wrapper picks
 * the named export out of the loaded module.
 */
const CompactProfileAnalytics = lazyPart(
  async () => (await import('#planning/analytics/CompactProfileAnalytics.tsx')).CompactProfileAnalytics,
)

const TEXTS = defineTexts({
  tr: { title: 'Analiz', hint: 'Erişim, etkileşim ve takipçiler' },
  en: { title: 'Insights', hint: 'Reach, engagement and followers' },
})

interface ProfileFiguresProps {
  home?: AccountHome
  isStaff: boolean
}

/** Folded, because they have a page of their own. */
export function ProfileFigures(props: ProfileFiguresProps) {
  // The whole object is spread onto `Disclosure`, so the keys in `TEXTS` must stay equal to its
  // prop names.
  const texts = useTexts(TEXTS)
  return (
    <Disclosure {...texts}>
      <Figures {...props} />
    </Disclosure>
  )
}

function Figures({ home, isStaff }: ProfileFiguresProps) {
  // The analytics part is rendered in every state of this query, so it must cope with `insights`
  // being undefined. Without `home` it gets no connections and counts the person as no member.
  const insights = useQuery(profileInsightsQuery())
  return (
    <div className="grid min-w-0 grid-cols-1 gap-8">
      <Loaded query={insights} failed={useTexts(LOAD_FAILED)} />
      <CompactProfileAnalytics
        connections={home?.connections ?? []}
        insights={insights.data}
        isStaff={isStaff}
        isMember={home?.isMember ?? false}
      />
    </div>
  )
}
