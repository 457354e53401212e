/*
 * Lays out the preview column: a feed or Story switch, a line that names the frame, the picture
 * and its tools. The view follows from the post's format, the choice stored in the draft and the
 * desk in use, and it decides the shape, the label and the caption together. The picture and the
 * Story text box are loaded lazily, so the column can be drawn before their code has arrived.
 */
import { changeDraft, useWordlessDraft } from '#composer/draft/draft-store.ts'
import { aspectRatioOf, frameOf, instagramFormatOf } from '#composer/draft/frame.ts'
import { defineTexts } from '#core/config/locale.ts'
import { SegmentedTabs } from '#core/ui/form/SegmentedTabs.tsx'
import { lazyPart } from '#core/ui/lazy-part.tsx'
import { useLocale } from '#locale/use-locale.ts'
import { frameLine } from './frame-line.ts'
import { PhoneMockup } from './PhoneMockup.tsx'
import { PreviewTools } from './PreviewTools.tsx'

const MediaPreview = lazyPart(async () => (await import('./MediaPreview.tsx')).MediaPreview)
const StoryTextBox = lazyPart(async () => (await import('./StoryTextBox.tsx')).StoryTextBox)

/**
 * Lets other code fetch the picture's part ahead of the first render that needs it.
 */
export const preloadPreview = MediaPreview.preload

const TEXTS = defineTexts({
  tr: {
    title: 'Önizleme',
    views: 'Önizleme görünümü',
    feed: 'Akış',
    story: 'Hikâye',
    storyLine: 'Hikâye görünümü · 9:16 (hikâyede de paylaş)',
    empty: 'Fotoğraf yüklenince kontrast, canlılık ve şablon burada görünür.',
  },
  en: {
    title: 'Preview',
    views: 'Preview view',
    feed: 'Feed',
    story: 'Story',
    storyLine: 'Story view · 9:16 (also share as story)',
    empty: 'Once a photo is uploaded, contrast, vibrance and the template show here.',
  },
})

/** The product desk shows the post in a phone, as feed or as Story; the shop desk shows the picture alone. */
export function PreviewAside({ shopDesk }: { shopDesk: boolean }) {
  const { locale } = useLocale()
  const texts = TEXTS[locale]
  const draft = useWordlessDraft()
  const frame = frameOf(draft)
  // This is the format of the post itself, whereas `previewView` is merely how the person wants to
  // look at it.
  const isStory = instagramFormatOf(draft) === 'story'
  // A Story post shows as a Story even if `previewView` says feed, which is why the feed tab is
  // disabled then. The shop desk has no switch and ignores both.
  const storyView = !shopDesk && (isStory || draft.previewView === 'story')
  // Stands in both for a missing photo and for the part still loading. It takes the frame's shape,
  // so that the column keeps its height when the picture arrives.
  const placeholder = (
    <p
      className="preview-frame grid place-items-center bg-idle-ground p-3 text-center text-smallest text-soft"
      style={{ aspectRatio: storyView ? '9 / 16' : aspectRatioOf(frame.size) }}
    >
      {texts.empty}
    </p>
  )
  // `feedAsStory` is true just for a feed post viewed as a Story: it centres the picture in a 9:16
  // box. A real Story already has its own frame and needs no box around it.
  const media =
    draft.photo || draft.videoUrl ? (
      <MediaPreview title={texts.title} feedAsStory={storyView && !isStory} fallback={placeholder} />
    ) : (
      placeholder
    )

  return (
    <aside id="composer-preview" aria-label={texts.title} className="@container grid grid-cols-1 gap-2">
      {!shopDesk && (
        <div className="flex flex-wrap items-center justify-between gap-x-4 gap-y-2">
          <h2 className="text-section">{texts.title}</h2>
          <SegmentedTabs
            label={texts.views}
            value={storyView ? 'story' : 'feed'}
            onChange={(previewView) => changeDraft({ previewView })}
            options={[
              { value: 'feed', label: texts.feed, disabled: isStory },
              { value: 'story', label: texts.story },
            ]}
          />
        </div>
      )}
      <p className="text-smallest font-semibold text-soft">
        {storyView && !isStory ? texts.storyLine : frameLine(draft, locale)}
      </p>
      <div className="preview-counter">
        {shopDesk ? (
          <div className="preview-picture">{media}</div>
        ) : (
          <PhoneMockup storyView={storyView}>{media}</PhoneMockup>
        )}
        <PreviewTools />
      </div>
      {frame.storyMode && <StoryTextBox fallback={null} />}
    </aside>
  )
}
