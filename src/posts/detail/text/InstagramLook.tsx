/*
 * Folds an Instagram preview of the unsaved caption and hashtags into the page, for posts that are
 * still to go out.
 */
import { Eye } from 'lucide-react'
import { defineTexts } from '#core/config/locale.ts'
import { Disclosure } from '#core/ui/page/Disclosure.tsx'
import { useTexts } from '#locale/use-locale.ts'
import { captionForPlatform } from '#platforms/caption/sections.ts'
import { usePostDetail } from '#posts/detail/post-detail.ts'
import { InstagramPreview } from './InstagramPreview.tsx'

const TITLE = defineTexts({ tr: "Instagram'da böyle görünecek", en: 'How it will look on Instagram' })

export function InstagramLook() {
  const { published, isStory, targets, own, shownImage } = usePostDetail()
  const title = useTexts(TITLE)
  // The look is for an unpublished feed post aimed at Instagram, so any one of these conditions
  // hides it. The check follows the hooks, which must run on each render.
  if (published || isStory || !targets.includes('instagram')) return null
  return (
    <Disclosure icon={<Eye />} title={title}>
      <InstagramPreview
        image={shownImage}
        caption={captionForPlatform(own.caption, 'instagram')}
        hashtags={own.valueOf('hashtags')}
      />
    </Disclosure>
  )
}
