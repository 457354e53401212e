/*
 * Places the post's picture next to its facts and offers a switch between the edited and the
 * original version. The picture is not passed down: the switch sets a flag in the shared detail
 * state, and the picture component reads its image from that same state.
 */
import { defineTexts } from '#core/config/locale.ts'
import { SegmentedTabs } from '#core/ui/form/SegmentedTabs.tsx'
import { useTexts } from '#locale/use-locale.ts'
import { usePostDetail } from '#posts/detail/post-detail.ts'
import { PostFacts } from './PostFacts.tsx'
import { PostPicture } from './PostPicture.tsx'

const TEXTS = defineTexts({
  tr: { image: 'Görsel', edited: 'İşlenmiş', original: 'Orijinal', note: 'Orijinal değişmez.' },
  en: { image: 'Image', edited: 'Edited', original: 'Original', note: 'The original stays unchanged.' },
})

/** The photo on the counter with its facts: beside it on a phone, under it in a column of its own. */
export function PostMedia() {
  // This flag is not local, so the choice survives this component and is seen by whatever else
  // reads the detail state. The tabs turn it into "edited" or "original" and back.
  const { showsSource, setShowsSource } = usePostDetail()
  const texts = useTexts(TEXTS)

  return (
    <div className="post-media">
      <div className="flex items-end gap-x-4 max-lg:counter-wide lg:grid lg:grid-cols-1">
        <div className="w-[48%] max-w-64 shrink-0 lg:counter lg:w-auto lg:max-w-none">
          <PostPicture />
        </div>
        <PostFacts />
      </div>
      <div className="flex flex-wrap items-center gap-x-3 gap-y-1 max-lg:mt-3">
        <SegmentedTabs
          label={texts.image}
          options={[
            { value: 'edited', label: texts.edited },
            { value: 'original', label: texts.original },
          ]}
          value={showsSource ? 'original' : 'edited'}
          onChange={(value) => setShowsSource(value === 'original')}
        />
        <p className="text-smallest text-soft">{texts.note}</p>
      </div>
    </div>
  )
}
