/*
 * Shows the video part of the media step: the drop zone with its preview, the limits of the
 * draft's video, the choice between a reel and a story, and the notes on approvals. A picked file
 * goes to `handleVideoFile`, while the preview is read from `videoUrl` in the draft store. The
 * component keeps no state of its own, so whatever changes the draft also changes what is shown
 * here.
 */
import { DraftVideoLimits } from '#composer/channels/DraftVideoLimits.tsx'
import { changeDraft, useWordlessDraft } from '#composer/draft/draft-store.ts'
import { isForInstagram } from '#composer/draft/frame.ts'
import { handleVideoFile } from '#composer/intake/take-video.ts'
import { MoreTools } from '#composer/tools/MoreTools.tsx'
import { defineTexts } from '#core/config/locale.ts'
import { FileDropZone } from '#core/ui/form/FileDropZone.tsx'
import { SegmentedTabs } from '#core/ui/form/SegmentedTabs.tsx'
import { useTexts } from '#locale/use-locale.ts'
import { usePostWords } from '#locale/use-post-words.ts'

/**
 * `storyNote` appears only while the story tab is chosen, but `approvals` stands below the picker
 * whichever channels the post is for.
 */
const TEXTS = defineTexts({
  tr: {
    label: 'Galeriden video seç',
    hint: 'Galeriden bir video seç. YouTube’a doğrudan gider.',
    approvals:
      'YouTube onayı gelene kadar video gizli kalır. TikTok onayı gelene kadar yalnızca sana görünür.',
    type: 'Instagram video türü',
    story: 'Hikâye (9:16)',
    storyNote:
      'Videonun üstüne yazı konmaz, Hikâyede açıklama da görünmez: müşterilerin yalnız videoyu görür. Instagram Hikâyeye en fazla 60 saniye alır.',
  },
  en: {
    label: 'Pick a video from your gallery',
    hint: 'Pick a video from your gallery. It goes straight to YouTube.',
    approvals:
      'Until YouTube approval arrives the video stays private. Until TikTok approval it is visible only to you.',
    type: 'Instagram video type',
    story: 'Story (9:16)',
    storyNote:
      'No words are put on a video, and a Story shows no caption: your customers see only the video. Instagram takes up to 60 seconds for a Story.',
  },
})

/**
 * The `role="status"` wrapper is rendered even when `DraftVideoLimits` puts nothing in it, and
 * `empty:hidden` then takes it out of the layout. The visible type name is `aria-hidden` because
 * `SegmentedTabs` gets the same words as its label.
 */
export function VideoChoice() {
  const t = usePostWords()
  const texts = useTexts(TEXTS)
  const draft = useWordlessDraft()
  // The tabs are a view of one boolean: false shows `reels`, and a press on `story` writes true.
  // The whole `draft` is kept as well, since `isForInstagram` takes it.
  const { videoUrl, videoAsStory } = draft
  return (
    <>
      <div>
        <div className="video-counter">
          <FileDropZone
            kind="video"
            label={texts.label}
            hint={texts.hint}
            preview={videoUrl}
            onFile={handleVideoFile}
            className="[&_video]:max-h-60"
          />
        </div>
        <MoreTools className="mt-1 @[35rem]:hidden" />
      </div>
      <div role="status" className="empty:hidden">
        <DraftVideoLimits />
      </div>
      {isForInstagram(draft) && (
        <div className="flex flex-wrap items-center justify-between gap-x-4 gap-y-2">
          <span aria-hidden className="text-small font-semibold">
            {texts.type}
          </span>
          <SegmentedTabs
            label={texts.type}
            value={videoAsStory ? 'story' : 'reels'}
            onChange={(type) => changeDraft({ videoAsStory: type === 'story' })}
            options={[
              { value: 'reels', label: 'Reels' },
              { value: 'story', label: texts.story },
            ]}
          />
          {videoAsStory && <p className="w-full text-small text-soft">{texts.storyNote}</p>}
        </div>
      )}
      <div className="grid gap-1 text-smallest text-soft">
        <p>{texts.approvals}</p>
        <p>{t('share.videoTemplate')}</p>
      </div>
    </>
  )
}
