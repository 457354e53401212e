/*
 * Shows one warning for each platform that hiddenOn reports for the post, titled with the
 * platform's name and worded for the current locale, and nothing when that list is empty.
 */
import { Notice } from '#core/ui/status/Notice.tsx'
import { useLocale } from '#locale/use-locale.ts'
import { platformDisplayName } from '#platforms/names.ts'
import { usePostDetail } from '#posts/detail/post-detail.ts'
import { hiddenOn, UPLOADED_HIDDEN } from '#posts/publish/hidden-video.ts'

/** Where customers do not see the video yet. */
export function HiddenVideo() {
  const { post } = usePostDetail()
  const { locale } = useLocale()
  return hiddenOn(post).map((platform) => (
    <Notice key={platform} role="note" tone="warning" title={platformDisplayName(platform)}>
      {UPLOADED_HIDDEN[platform][locale]}
    </Notice>
  ))
}
