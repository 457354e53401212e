/*
 * Lays out the text part of a post's page from the shared post state. Text kept from an earlier
 * visit comes first, then the caption and hashtag fields, then a note for Stories, and last the
 * save button with a hint once some accounts already have the post.
 */
import { defineTexts } from '#core/config/locale.ts'
import { lazyPart } from '#core/ui/lazy-part.tsx'
import { Skeleton } from '#core/ui/status/Skeleton.tsx'
import { useTexts } from '#locale/use-locale.ts'
import { usePostDetail } from '#posts/detail/post-detail.ts'
import { CaptionField } from './CaptionField.tsx'
import { CaptionHelpers } from './CaptionHelpers.tsx'
import { HashtagField } from './HashtagField.tsx'
import { SaveText } from './SaveText.tsx'

/**
 * Loaded only when text from an earlier visit is shown, so other visits do not fetch it.
 */
const EarlierText = lazyPart(async () => (await import('./EarlierText.tsx')).EarlierText)

const TEXTS = defineTexts({
  tr: {
    storyNotes: {
      image: 'Hikâyede açıklama ve etiket olmaz. Kısa yazı görselin üstünde.',
      video: 'Hikâyede açıklama ve etiket olmaz; müşterilerin yalnız videoyu görür.',
    },
    onlyTheRest: 'Değişiklik yalnız henüz paylaşılmamış hesaplara gider.',
  },
  en: {
    storyNotes: {
      image: 'Stories have no caption or hashtags. The short line is on the image.',
      video: 'Stories have no caption or hashtags; your customers see only the video.',
    },
    onlyTheRest: 'A change goes only to the accounts that do not have the post yet.',
  },
})

export function TextSection() {
  // `isBareStory` looks at all chosen accounts, `isStory` at Instagram alone. With a Story for
  // Instagram plus another platform that takes a caption, the fields and the Story note both
  // appear.
  const { post, own, live, targets, isStory, isBareStory, savesInBar } = usePostDetail()
  const words = useTexts(TEXTS)

  return (
    <div className="grid grid-cols-1 gap-3">
      {own.isFromEarlier && <EarlierText fallback={<Skeleton className="h-27.5 md:h-16" />} />}
      {!isBareStory && (
        <>
          <CaptionField />
          <CaptionHelpers />
          <HashtagField />
        </>
      )}
      {isStory && targets.includes('instagram') && (
        <p className="text-soft">{words.storyNotes[post.mediaKind ?? 'image']}</p>
      )}
      <div className="tools">
        {!savesInBar && <SaveText variant="outline" size="sm" />}
        {live.length > 0 && <p className="text-smallest text-soft">{words.onlyTheRest}</p>}
      </div>
    </div>
  )
}
