/*
 * Takes a picked video into the draft in two steps: the file is delivered at once under an object
 * URL, and its cover, length and score follow when they are ready. A file in which `videoFault`
 * finds a fault gets a toast and starts no intake, so the draft stays as it was.
 */
import { changeDraft, currentDraft } from '#composer/draft/draft-store.ts'
import { keptWithMedia } from '#composer/draft/draft.ts'
import { anewAfterReturn } from '#core/browser/anew-after-return.ts'
import { defineTexts } from '#core/config/locale.ts'
import { toast } from '#core/ui/overlay/toast.ts'
import { pageLocale } from '#locale/page-locale.ts'
import { videoFault } from '#posts/picked-video.ts'
import { runIntake } from './intake.ts'

const NO_COVER = defineTexts({
  tr: 'Video önizlemesi hazırlanamadı',
  en: "Couldn't prepare the video preview",
})

/**
 * The score is made from the cover, so it has to wait for the capture. If either step fails, none
 * of the three values is returned.
 */
async function makeCover(file: File) {
  const [{ captureVideoCover }, { scoreImageUrl }] = await Promise.all([
    import('#media/video-cover.ts'),
    import('#media/score/score-image.ts'),
  ])
  const { cover, seconds } = await captureVideoCover(file)
  return { videoCover: cover, videoSeconds: seconds, visualScore: await scoreImageUrl(cover) }
}

/** Makes a picked file the post's video. It stays picked even when no cover can be made for it. */
export async function handleVideoFile(file: File): Promise<void> {
  const fault = videoFault(file)
  if (fault) return void toast.error(fault)

  await runIntake(async (intake) => {
    const draft = currentDraft()
    // The kept fields are spread first, so the new media fields win over them.
    intake.deliver({
      ...(draft.waiting?.file === file && keptWithMedia(draft)),
      mediaKind: 'video',
      picked: { name: file.name, file },
      videoFile: file,
      videoUrl: URL.createObjectURL(file),
    })
    const cover = await anewAfterReturn(() => makeCover(file)).catch(() => null)
    // Another file may have been picked during the wait, and this cover would then land on the
    // wrong media.
    if (!intake.counts()) return
    if (cover) changeDraft(cover)
    else toast.error(NO_COVER[pageLocale()])
  })
}
