import { LoadError } from '#core/ui/LoadError.tsx'
import { useDictionary } from '#locale/use-dictionary.ts'
import { useTexts } from '#locale/use-locale.ts'
import { PostOptions } from '#posts/detail/options/PostOptions.tsx'
import { usePostDetail } from '#posts/detail/post-detail.ts'
import { isMadeFor } from '#posts/post.ts'
import { ConnectionLine } from './ConnectionLine.tsx'
import { RunResults } from './RunResults.tsx'
import { TargetPlatformGrid } from './TargetPlatformGrid.tsx'
import { ACCOUNTS_TITLE } from './targets.ts'
import { ACCOUNTS_FAILED } from './use-accounts.ts'

export function AccountsSection() {
  const { post, accounts } = usePostDetail()
  const t = useDictionary()
  const title = useTexts(ACCOUNTS_TITLE)
  const loadFailed = useTexts(ACCOUNTS_FAILED)

  return (
    <section className="grid grid-cols-1 gap-3">
      <h2 className="text-section">{title}</h2>
      {accounts.failed && <LoadError message={loadFailed} onRetry={accounts.retry} />}
      <TargetPlatformGrid />
      <RunResults />
      <PostOptions />
      <div className="grid gap-1 text-smallest text-soft">
        {post.mediaKind !== 'video' && isMadeFor(post, 'tiktok') && <p>{t('share.tiktokVideoOnly')}</p>}
        {(isMadeFor(post, 'instagram') || isMadeFor(post, 'facebook')) && <p>{t('share.metaNotice')}</p>}
        <ConnectionLine />
      </div>
    </section>
  )
}
