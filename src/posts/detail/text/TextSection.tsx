import { defineTexts } from '#core/config/locale.ts'
import { WorkingButton } from '#core/ui/WorkingButton.tsx'
import { useTexts } from '#locale/use-locale.ts'
import { usePostDetail } from '#posts/detail/post-detail.ts'
import { CaptionField } from './CaptionField.tsx'
import { CaptionHelpers } from './CaptionHelpers.tsx'
import { EarlierText } from './EarlierText.tsx'
import { HashtagField } from './HashtagField.tsx'

const TEXTS = defineTexts({
  tr: {
    storyNote: 'Hikâyede açıklama ve etiket olmaz. Kısa yazı görselin üstünde.',
    onlyTheRest: 'Değişiklik yalnız henüz paylaşılmamış hesaplara gider.',
    save: 'Metni kaydet',
  },
  en: {
    storyNote: 'Stories have no caption or hashtags. The short line is on the image.',
    onlyTheRest: 'A change goes only to the accounts that do not have the post yet.',
    save: 'Save text',
  },
})

export function TextSection() {
  const { live, isBareStory, textActions, busy } = usePostDetail()
  const words = useTexts(TEXTS)

  return (
    <div className="grid grid-cols-1 gap-3">
      <EarlierText />
      {isBareStory ? (
        <p className="text-soft">{words.storyNote}</p>
      ) : (
        <>
          <CaptionField />
          <CaptionHelpers />
          <HashtagField />
        </>
      )}
      <div className="tools">
        <WorkingButton
          variant="outline"
          size="sm"
          working={textActions.saving}
          disabled={busy}
          onClick={textActions.save}
        >
          {words.save}
        </WorkingButton>
        {live.length > 0 && <p className="text-smallest text-soft">{words.onlyTheRest}</p>}
      </div>
    </div>
  )
}
