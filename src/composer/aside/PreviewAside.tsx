import { changeDraft, useDraft } from '#composer/draft/draft-store.ts'
import { frameOf, type Frame } from '#composer/draft/frame.ts'
import { defineTexts, type Locale } from '#core/config/locale.ts'
import { SegmentedTabs } from '#core/ui/SegmentedTabs.tsx'
import { useLocale } from '#locale/use-locale.ts'
import { MediaPreview } from './MediaPreview.tsx'
import { PhoneMockup } from './PhoneMockup.tsx'
import { PreviewScore } from './PreviewScore.tsx'
import { StoryTextBox } from './StoryTextBox.tsx'

export const PREVIEW_ID = 'composer-preview'

const TEXTS = defineTexts({
  tr: {
    title: 'Önizleme',
    views: 'Önizleme görünümü',
    feed: 'Akış',
    story: 'Hikâye',
    storyLine: 'Hikâye görünümü · 9:16 (hikâyede de paylaş)',
  },
  en: {
    title: 'Preview',
    views: 'Preview view',
    feed: 'Feed',
    story: 'Story',
    storyLine: 'Story view · 9:16 (also share as story)',
  },
})

function frameLine({ primarySpec: { label, hint }, frameFormat }: Frame, isVideo: boolean, locale: Locale) {
  // The frame's own platform, whichever was chosen first.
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
  const media = <MediaPreview title={texts.title} feedAsStory={storyView && !frame.storyMode} />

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
      {frame.storyMode && <StoryTextBox />}
      <PreviewScore />
    </aside>
  )
}
