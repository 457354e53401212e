/*
 * Shows a settings row that opens a dialog with the large picture, a switch between edited and
 * original, and the score if there is one. The switch writes to the shared detail state, from
 * which the picture component takes what it shows, so the choice also reaches pictures outside the
 * dialog. Only the open state is kept here.
 */
import { Image } from 'lucide-react'
import { useState } from 'react'
import { defineTexts } from '#core/config/locale.ts'
import { SegmentedTabs } from '#core/ui/form/SegmentedTabs.tsx'
import { Dialog } from '#core/ui/overlay/Dialog.tsx'
import { SettingsRow } from '#core/ui/page/SettingsRow.tsx'
import { formatDateTime } from '#locale/dates.ts'
import { useTexts } from '#locale/use-locale.ts'
import { ImageScoreCard } from '#media/score/ImageScoreCard.tsx'
import { usePostDetail } from '#posts/detail/post-detail.ts'
import { OtherPictures } from '#posts/OtherPictures.tsx'
import { pictureSizeOf } from './picture-size.ts'
import { PostPicture } from './PostPicture.tsx'
import { useImageScore } from './use-image-score.ts'

const TEXTS = defineTexts({
  tr: {
    image: 'Görsel',
    edited: 'İşlenmiş',
    original: 'Orijinal',
    note: 'Orijinal değişmez.',
    score: 'skor',
  },
  en: {
    image: 'Image',
    edited: 'Edited',
    original: 'Original',
    note: 'The original stays unchanged.',
    score: 'score',
  },
})

/** Opens the large photo, its original and its score. */
export function PictureRow() {
  const { post, targets, showsSource, setShowsSource } = usePostDetail()
  const texts = useTexts(TEXTS)
  const [isOpen, setOpen] = useState(false)
  // May be missing. The row then names just the edited picture, and the dialog leaves out the
  // score card.
  const score = useImageScore(post)
  // The size limits the dialog picture by height: its width is at most 55 × width / height in dvh.
  // A 1080 by 1350 picture gets 44dvh, which makes it 55dvh tall, and a wider one stops at the
  // dialog's own width.
  const { width, height } = pictureSizeOf(post)
  // The shared flag is a boolean while the tabs need a named value, so it is translated here and
  // back again in onChange.
  const version = showsSource ? 'original' : 'edited'

  // The page shows the picture that goes out.
  function close() {
    setOpen(false)
    // Without this reset the original would stay on the page after the dialog closes, because the
    // flag outlives the dialog.
    setShowsSource(false)
  }

  return (
    <div>
      <SettingsRow
        icon={<Image />}
        label={texts.image}
        value={score ? `${texts.edited} · ${texts.score} ${score.overall}` : texts.edited}
        onClick={() => setOpen(true)}
      />
      {isOpen && (
        <Dialog title={texts.image} className="md:max-w-xl" onClose={close}>
          <div className="counter">
            <div className="mx-auto" style={{ maxWidth: `${(55 * width) / height}dvh` }}>
              <PostPicture />
            </div>
          </div>
          <OtherPictures isLarge post={post} platforms={targets} />
          <div className="flex flex-wrap items-center gap-x-3 gap-y-1">
            <SegmentedTabs
              label={texts.image}
              options={(['edited', 'original'] as const).map((value) => ({ value, label: texts[value] }))}
              value={version}
              onChange={(value) => setShowsSource(value === 'original')}
            />
            <p className="text-smallest text-soft">
              {texts.note} <time dateTime={post.createdAt}>{formatDateTime(post.createdAt)}</time>
            </p>
          </div>
          {score && <ImageScoreCard score={score} />}
        </Dialog>
      )}
    </div>
  )
}
