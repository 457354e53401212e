import { defineTexts } from '#core/config/locale.ts'
import { LoadError } from '#core/ui/LoadError.tsx'
import { useDictionary } from '#locale/use-dictionary.ts'
import { useTexts } from '#locale/use-locale.ts'
import { PostOptions } from '#posts/detail/options/PostOptions.tsx'
import { usePostDetail } from '#posts/detail/post-detail.ts'
import { isMadeFor } from '#posts/post.ts'
import { isVideoPlatform } from '#posts/publish/video-upload.ts'
import { ConnectionLine } from './ConnectionLine.tsx'
import { RunResults } from './RunResults.tsx'
import { TargetPlatformGrid } from './TargetPlatformGrid.tsx'
import { ACCOUNTS_TITLE } from './targets.ts'
import { ACCOUNTS_FAILED } from './use-accounts.ts'

const NO_VIDEO = defineTexts({
  tr: 'Henüz video yok. Görsel paylaşım YouTube ve TikTok’a gitmez.',
  en: 'No video yet. Image posts do not go to YouTube or TikTok.',
})

export function AccountsSection() {
  const { post, accounts } = usePostDetail()
  const t = useDictionary()
  const title = useTexts(ACCOUNTS_TITLE)
  const loadFailed = useTexts(ACCOUNTS_FAILED)
  const noVideo = useTexts(NO_VIDEO)
  const isPhoto = post.mediaKind !== 'video'

  return (
    <section className="grid grid-cols-1 gap-3">
      <h2 className="text-section">{title}</h2>
      {accounts.failed && <LoadError message={loadFailed} onRetry={accounts.retry} />}
      <TargetPlatformGrid />
      <RunResults />
      <PostOptions />
      <div className="grid gap-1 text-smallest text-soft">
        {isPhoto && [post.platform, ...accounts.linked].some(isVideoPlatform) && <p>{noVideo}</p>}
        {isPhoto && isMadeFor(post, 'tiktok') && <p>{t('share.tiktokVideoOnly')}</p>}
        {(isMadeFor(post, 'instagram') || isMadeFor(post, 'facebook')) && <p>{t('share.metaNotice')}</p>}
        <ConnectionLine />
      </div>
    </section>
  )
}
