/*
 * Shows two groups of warnings about a post's video: first the platforms where the upload is
 * unfinished, then those where the video is hidden. A platform in both lists gets a notice in
 * each.
 */
import { defineTexts } from '#core/config/locale.ts'
import { Notice } from '#core/ui/status/Notice.tsx'
import { useLocale } from '#locale/use-locale.ts'
import { platformDisplayName } from '#platforms/names.ts'
import { usePostDetail } from '#posts/detail/post-detail.ts'
import { hiddenOn, UPLOADED_HIDDEN } from '#posts/publish/hidden-video.ts'

const TEXTS = defineTexts({
  tr: {
    unfinished: (name: string) => `${name}'a yükleme bitmedi`,
    again: 'Yükleyen sayfa kapandıysa “Paylaş” ile yeniden gönder.',
  },
  en: {
    unfinished: (name) => `The upload to ${name} is not finished`,
    again: 'If the page that was uploading is closed, press “Share” to send it again.',
  },
})

/** Where the video has not arrived, and where customers do not see it yet. */
export function VideoNotes() {
  const { post } = usePostDetail()
  const { locale } = useLocale()
  // Takes the whole text set of the locale, since one entry is a function that needs the
  // platform's name.
  const texts = TEXTS[locale]
  // The groups are separate lists, so equal platform keys in both do not collide. A post without
  // an unfinished list skips the first group.
  return (
    <>
      {post.unfinishedUploads?.map((platform) => (
        <Notice
          key={platform}
          role="note"
          tone="warning"
          title={texts.unfinished(platformDisplayName(platform))}
        >
          {texts.again}
        </Notice>
      ))}
      {hiddenOn(post).map((platform) => (
        <Notice key={platform} role="note" tone="warning" title={platformDisplayName(platform)}>
          {UPLOADED_HIDDEN[platform][locale]}
        </Notice>
      ))}
    </>
  )
}
