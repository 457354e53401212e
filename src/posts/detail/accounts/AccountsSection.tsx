import { Loaded } from '#core/data/Loaded.tsx'
import { useTexts } from '#locale/use-locale.ts'
import { usePostWords } from '#locale/use-post-words.ts'
import { AlsoStoryToggle } from '#posts/AlsoStoryToggle.tsx'
import { usePostDetail } from '#posts/detail/post-detail.ts'
import { isDraft, isMadeFor } from '#posts/post.ts'
import { canRun } from '#posts/publish/publish-plan.ts'
import { ConnectButton } from './ConnectButton.tsx'
import { PlanStays } from './PlanStays.tsx'
import { ShareButton, ShareStatus } from './ShareButton.tsx'
import { TargetPlatformGrid } from './TargetPlatformGrid.tsx'
import { ACCOUNTS_TITLE } from './targets.ts'
import { ACCOUNTS_FAILED } from './use-accounts.ts'

export function AccountsSection() {
  const { post, stage, published, targets, isAllSent, accounts, options, run } = usePostDetail()
  const { alsoStory } = options.shown
  const t = usePostWords()
  const title = useTexts(ACCOUNTS_TITLE)
  const loadFailed = useTexts(ACCOUNTS_FAILED)
  // A plan is sent at once by a button of its own, which asks first.
  const canOnlyConnect = stage === 'planned' && run.plan.mode === 'connect' && !accounts.failed
  // A plan or a failed post says so at its top, and where no account works at all, the bar leads there.
  const lacking = isDraft(post.status) && canRun(run.plan) && accounts.mayConnect && accounts.lacks(targets)
  // What the last run could not send has its button beside the reasons.
  const isRetried =
    canRun(run.plan) && run.plan.runnable.every((platform) => run.retryPlan?.runnable.includes(platform))
  const isFeedPhoto = post.mediaKind !== 'video' && post.igFormat !== 'story'

  return (
    <section className="mt-2 grid grid-cols-1 gap-3">
      <h2 className="text-section">{title}</h2>
      <Loaded query={accounts.query} failed={loadFailed} />
      <TargetPlatformGrid />
      {lacking && (
        <div className="flex flex-wrap items-center gap-x-3 gap-y-1">
          <p className="text-small">{lacking}</p>
          <ConnectButton />
        </div>
      )}
      <PlanStays />
      {!published && isFeedPhoto && targets.includes('instagram') && alsoStory !== undefined && (
        <AlsoStoryToggle value={alsoStory} onChange={options.setAlsoStory} />
      )}
      {/* These two stages have no bar. */}
      {(canOnlyConnect || published) && !isAllSent && !isRetried && (
        <div>
          <ShareStatus />
          <ShareButton variant="outline" />
        </div>
      )}
      {(isMadeFor(post, 'instagram') || isMadeFor(post, 'facebook')) && (
        <p className="text-smallest text-soft">{t('share.metaNotice')}</p>
      )}
    </section>
  )
}
