/*
 * Draws the first composer step, where the user switches between photo and video and picks the
 * file. The kind in the draft decides which chooser is shown, and the tabs change it there. A
 * notice on top names a file that the device could not keep.
 */
import { switchMediaKind, useWordlessDraft } from '#composer/draft/draft-store.ts'
import { useWaitingFile } from '#composer/intake/use-waiting-file.ts'
import { ComposerStep } from '#composer/screen/ComposerStep.tsx'
import { MoreTools } from '#composer/tools/MoreTools.tsx'
import { defineTexts } from '#core/config/locale.ts'
import { SegmentedTabs } from '#core/ui/form/SegmentedTabs.tsx'
import { lazyPart } from '#core/ui/lazy-part.tsx'
import { Notice } from '#core/ui/status/Notice.tsx'
import { Skeleton } from '#core/ui/status/Skeleton.tsx'
import { useTexts } from '#locale/use-locale.ts'
import { usePostWords } from '#locale/use-post-words.ts'
import { PhotoChoice } from './PhotoChoice.tsx'

/**
 * Only the video chooser is loaded on demand; the photo chooser is imported with the step.
 */
const VideoChoice = lazyPart(async () => (await import('./VideoChoice.tsx')).VideoChoice)

/**
 * Each text is a function of the file's name, so that the user knows which one to pick again.
 */
const NOT_KEPT = defineTexts({
  tr: (name: string) => `Dosya bu cihazda saklanamadı. Yeniden seç: ${name}`,
  en: (name) => `This device could not keep the file. Pick it again: ${name}`,
})

export function MediaStep() {
  const t = usePostWords()
  const notKept = useTexts(NOT_KEPT)
  const lostFile = useWaitingFile()
  const { mediaKind } = useWordlessDraft()

  // A press on the tab already chosen is ignored, so switchMediaKind runs only on a real change of
  // kind. The further tools appear here only from a container width of 35rem.
  const aside = (
    <div className="flex items-center gap-6">
      <MoreTools className="-my-1 hidden @[35rem]:flex" />
      <SegmentedTabs
        label={t('share.media')}
        value={mediaKind}
        onChange={(kind) => kind !== mediaKind && switchMediaKind(kind)}
        options={[
          { value: 'image', label: t('share.photo') },
          { value: 'video', label: t('share.video') },
        ]}
      />
    </div>
  )

  return (
    <ComposerStep n={1} title={t('share.media')} aside={aside}>
      {lostFile && <Notice tone="turn">{notKept(lostFile)}</Notice>}
      {mediaKind === 'image' ? <PhotoChoice /> : <VideoChoice fallback={<Skeleton className="h-55" />} />}
    </ComposerStep>
  )
}
