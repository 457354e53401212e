import { useDraft } from '#composer/draft/draft-store.ts'
import { frameOf } from '#composer/draft/frame.ts'
import { defineTexts } from '#core/config/locale.ts'
import { lazyPart } from '#core/ui/lazy-part.tsx'
import { Disclosure } from '#core/ui/page/Disclosure.tsx'
import { Skeleton } from '#core/ui/status/Skeleton.tsx'
import { useTexts } from '#locale/use-locale.ts'

const CaptionOptions = lazyPart(async () => (await import('./CaptionOptions.tsx')).CaptionOptions)

const TEXTS = defineTexts({
  tr: { style: 'Yazım tarzı, konum', withInstagram: 'Yazım tarzı, konum, yorumlar, hikâye' },
  en: { style: 'Writing style, location', withInstagram: 'Writing style, location, comments, Story' },
})

export function CaptionOptionsSection() {
  const texts = useTexts(TEXTS)
  const { instagramPhoto, storyMode } = frameOf(useDraft())
  const inInstagramFeed = instagramPhoto && !storyMode
  return (
    <Disclosure title={inInstagramFeed ? texts.withInstagram : texts.style} className="border-b">
      <CaptionOptions inInstagramFeed={inInstagramFeed} fallback={<Skeleton className="h-24" />} />
    </Disclosure>
  )
}
