import { defineTexts } from '#core/config/locale.ts'
import { TextField } from '#core/ui/form/TextField.tsx'
import { lazyPart } from '#core/ui/lazy-part.tsx'
import { WorkingButton } from '#core/ui/WorkingButton.tsx'
import { useTexts } from '#locale/use-locale.ts'
import { usePostDetail } from '#posts/detail/post-detail.ts'
import { isEditable } from '#posts/post.ts'
import { CaptionField } from './CaptionField.tsx'
import { HashtagField } from './HashtagField.tsx'
import { RewriteBar } from './RewriteBar.tsx'

const CaptionLibrary = lazyPart(
  async () => (await import('#posts/caption-library/CaptionLibrary.tsx')).CaptionLibrary,
)

const TITLE_LENGTH = 80

const TEXTS = defineTexts({
  tr: {
    title: 'Başlık',
    storyNote: 'Hikâyede açıklama ve etiket olmaz. Kısa yazı görselin üstünde.',
    save: 'Metni kaydet',
  },
  en: {
    title: 'Title',
    storyNote: 'Stories have no caption or hashtags. The short line is on the image.',
    save: 'Save text',
  },
})

export function TextSection() {
  const { post, published, isBareStory, texts, textTab, textActions, busy } = usePostDetail()
  const words = useTexts(TEXTS)

  return (
    <div className="grid grid-cols-1 gap-4">
      <TextField
        label={words.title}
        maxLength={TITLE_LENGTH}
        value={texts.title.value}
        disabled={published}
        onValue={texts.title.set}
      />
      {isBareStory ? (
        <p className="text-soft">{words.storyNote}</p>
      ) : (
        <>
          <CaptionField />
          <HashtagField />
        </>
      )}
      <div className="tools justify-between">
        <WorkingButton
          variant="outline"
          working={textActions.saving}
          disabled={published || busy}
          onClick={textActions.save}
        >
          {words.save}
        </WorkingButton>
        {!published && !isBareStory && textTab === 'instagram' && (
          <CaptionLibrary product={texts.title.value} disabled={busy} onPick={texts.caption.set} />
        )}
      </div>
      {!isBareStory && isEditable(post.status) && <RewriteBar />}
    </div>
  )
}
