import { ChevronDown } from 'lucide-react'
import { defineTexts } from '#core/config/locale.ts'
import { useTexts } from '#locale/use-locale.ts'
import { captionForPlatform } from '#platforms/caption/sections.ts'
import { usePostDetail } from '#posts/detail/post-detail.ts'
import { InstagramPreview } from './InstagramPreview.tsx'

const TITLE = defineTexts({ tr: "Instagram'da böyle görünecek", en: 'How it will look on Instagram' })

export function InstagramLook() {
  const { published, isBareStory, textTab, texts, shownImage } = usePostDetail()
  const title = useTexts(TITLE)
  if (published || isBareStory || textTab !== 'instagram') return null
  return (
    <details open className="group min-w-0 flex-[1_1_17rem]">
      <summary className="ui-tool mb-2 cursor-pointer">
        <ChevronDown className="shrink-0 group-open:rotate-180" />
        {title}
      </summary>
      <InstagramPreview
        image={shownImage}
        caption={captionForPlatform(texts.caption.value, 'instagram')}
        hashtags={texts.hashtags.value}
      />
    </details>
  )
}
