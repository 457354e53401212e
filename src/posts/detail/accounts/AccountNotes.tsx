/*
 * Gathers the notes that apply to this post: what a photo cannot do on video platforms, the notice
 * for Instagram and Facebook, and the state of the connections. ConnectionLine is rendered in any
 * case and decides for itself whether it has something to say.
 */
import { defineTexts } from '#core/config/locale.ts'
import { useDictionary } from '#locale/use-dictionary.ts'
import { useTexts } from '#locale/use-locale.ts'
import { usePostDetail } from '#posts/detail/post-detail.ts'
import { isMadeFor } from '#posts/post.ts'
import { isVideoPlatform } from '#posts/publish/video-upload.ts'
import { ConnectionLine } from './ConnectionLine.tsx'

const NO_VIDEO = defineTexts({
  tr: 'Henüz video yok. Görsel paylaşım YouTube ve TikTok’a gitmez.',
  en: 'No video yet. Image posts do not go to YouTube or TikTok.',
})

/** The small print under the accounts. */
export function AccountNotes() {
  const { post, accounts } = usePostDetail()
  const t = useDictionary()
  const noVideo = useTexts(NO_VIDEO)
  // The post's own platform is tested along with the linked accounts, so a photo made for a video
  // platform gets its note even when nothing is linked.
  const isPhoto = post.mediaKind !== 'video'

  return (
    <div className="grid gap-1 text-smallest text-soft">
      {isPhoto && [post.platform, ...accounts.linked].some(isVideoPlatform) && <p>{noVideo}</p>}
      {isPhoto && isMadeFor(post, 'tiktok') && <p>{t('share.tiktokVideoOnly')}</p>}
      {(isMadeFor(post, 'instagram') || isMadeFor(post, 'facebook')) && <p>{t('share.metaNotice')}</p>}
      <ConnectionLine />
    </div>
  )
}
