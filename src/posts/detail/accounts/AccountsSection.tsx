import { Loaded } from '#core/data/Loaded.tsx'
import { lazyPart } from '#core/ui/lazy-part.tsx'
import { useTexts } from '#locale/use-locale.ts'
import { PostOptions } from '#posts/detail/options/PostOptions.tsx'
import { usePostDetail } from '#posts/detail/post-detail.ts'
import { RunResults } from './RunResults.tsx'
import { TargetPlatformGrid } from './TargetPlatformGrid.tsx'
import { ACCOUNTS_TITLE } from './targets.ts'
import { ACCOUNTS_FAILED } from './use-accounts.ts'

const AccountNotes = lazyPart(async () => (await import('./AccountNotes.tsx')).AccountNotes)

export function AccountsSection() {
  const { accounts } = usePostDetail()
  const title = useTexts(ACCOUNTS_TITLE)
  const loadFailed = useTexts(ACCOUNTS_FAILED)

  return (
    <section className="grid grid-cols-1 gap-3">
      <h2 className="text-section">{title}</h2>
      <Loaded query={accounts.query} failed={loadFailed} />
      <TargetPlatformGrid />
      <RunResults />
      <PostOptions />
      <AccountNotes />
    </section>
  )
}
