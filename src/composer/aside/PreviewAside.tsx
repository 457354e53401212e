import { changeDraft, useDraft } from '#composer/draft/draft-store.ts'
import { aspectRatioOf, frameOf, type Frame } from '#composer/draft/frame.ts'
import { defineTexts, type Locale } from '#core/config/locale.ts'
import { SegmentedTabs } from '#core/ui/form/SegmentedTabs.tsx'
import { lazyPart } from '#core/ui/lazy-part.tsx'
import { useLocale } from '#locale/use-locale.ts'
import { PhoneMockup } from './PhoneMockup.tsx'
import { PreviewScore } from './PreviewScore.tsx'

const MediaPreview = lazyPart(async () => (await import('./MediaPreview.tsx')).MediaPreview)
const StoryTextBox = lazyPart(async () => (await import('./StoryTextBox.tsx')).StoryTextBox)

export const preloadPreview = MediaPreview.preload
export const PREVIEW_ID = 'composer-preview'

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

function frameLine({ primarySpec: { label, hint }, frameFormat }: Frame, isVideo: boolean, locale: Locale) {
  // An Instagram format frames the photo, whichever platform was chosen first.
  if (frameFormat) {
    const { tr, ratio } = frameFormat
    return locale === 'en' ? `Instagram preview · ${ratio}` : `Instagram önizleme · ${tr} (${ratio})`
  }
  const frame = isVideo ? '9:16' : hint
  return locale === 'en' ? `${label} preview · ${frame.split(' ')[0]}` : `${label} önizleme · ${frame}`
}

/** The product desk shows the post in a phone, as feed or as Story; the shop desk shows the picture alone. */
export function PreviewAside({ shopDesk }: { shopDesk: boolean }) {
  const { locale } = useLocale()
  const texts = TEXTS[locale]
  const draft = useDraft()
  const frame = frameOf(draft)
  const storyView = !shopDesk && (frame.storyMode || draft.previewView === 'story')
  const placeholder = (
    <p
      className="preview-frame grid place-items-center bg-idle-ground p-8 text-center text-small text-soft"
      style={{ aspectRatio: storyView ? '9 / 16' : aspectRatioOf(frame.size) }}
    >
      {texts.empty}
    </p>
  )
  const media =
    draft.photo || draft.videoUrl ? (
      <MediaPreview title={texts.title} feedAsStory={storyView && !frame.storyMode} fallback={placeholder} />
    ) : (
      placeholder
    )

  return (
    <aside
      id={PREVIEW_ID}
      tabIndex={-1}
      aria-label={texts.title}
      className="grid grid-cols-1 gap-2 outline-none"
    >
      {!shopDesk && (
        <div className="flex flex-wrap items-center justify-between gap-x-4 gap-y-2">
          <h2 className="text-section">{texts.title}</h2>
          <SegmentedTabs
            label={texts.views}
            value={storyView ? 'story' : 'feed'}
            onChange={(previewView) => changeDraft({ previewView })}
            options={[
              { value: 'feed', label: texts.feed, disabled: frame.storyMode },
              { value: 'story', label: texts.story },
            ]}
          />
        </div>
      )}
      <p className="text-smallest font-semibold text-soft">
        {storyView ? texts.storyLine : frameLine(frame, draft.mediaKind === 'video', locale)}
      </p>
      {shopDesk ? media : <PhoneMockup storyView={storyView}>{media}</PhoneMockup>}
      {frame.storyMode && <StoryTextBox fallback={null} />}
      <PreviewScore />
    </aside>
  )
}
