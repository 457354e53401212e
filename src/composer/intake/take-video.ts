import { changeDraft } from '#composer/draft/draft-store.ts'
import { defineTexts } from '#core/config/locale.ts'
import { toast } from '#core/ui/overlay/toast.ts'
import { pageLocale } from '#locale/page-locale.ts'
import { localizeServerMessage } from '#locale/server-messages.ts'
import { normalizeVideoMime, videoSizeError } from '#posts/picked-video.ts'
import { runIntake } from './intake.ts'

const TEXTS = defineTexts({
  tr: { unreadable: 'Bu video açılamadı. Başka bir video seç.', noCover: 'Video önizlemesi hazırlanamadı' },
  en: {
    unreadable: "This video couldn't be opened. Pick another one.",
    noCover: "Couldn't prepare the video preview",
  },
})

async function makeCover(file: File) {
  const [{ captureVideoCover }, { scoreImageUrl }] = await Promise.all([
    import('./video-cover.ts'),
    import('#media/score/score-image.ts'),
  ])
  const videoCover = await captureVideoCover(file)
  return videoCover ? { videoCover, visualScore: await scoreImageUrl(videoCover) } : null
}

/** Makes a picked file the post's video. It stays picked even when no cover can be made for it. */
export async function handleVideoFile(file: File): Promise<void> {
  const texts = TEXTS[pageLocale()]
  const refusal = normalizeVideoMime(file.type, file.name) ? videoSizeError(file.size) : texts.unreadable
  if (refusal) return void toast.error(localizeServerMessage(refusal))

  await runIntake(async (intake) => {
    intake.deliver({
      mediaKind: 'video',
      picked: { name: file.name, file },
      videoFile: file,
      videoUrl: URL.createObjectURL(file),
    })
    const cover = await makeCover(file).catch(() => null)
    if (!intake.counts()) return
    if (cover) changeDraft(cover)
    else toast.error(texts.noCover)
  })
}
