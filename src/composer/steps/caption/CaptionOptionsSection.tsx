import { useWordlessDraft } from '#composer/draft/draft-store.ts'
import { frameOf } from '#composer/draft/frame.ts'
import { useShop } from '#composer/draft/use-shop.ts'
import { defineTexts } from '#core/config/locale.ts'
import { lazyPart } from '#core/ui/lazy-part.tsx'
import { Disclosure } from '#core/ui/page/Disclosure.tsx'
import { Skeleton } from '#core/ui/status/Skeleton.tsx'
import { useTexts } from '#locale/use-locale.ts'

const CaptionOptions = lazyPart(async () => (await import('./CaptionOptions.tsx')).CaptionOptions)
const CardBox = lazyPart(async () => (await import('#composer/card/CardBox.tsx')).CardBox)

const TEXTS = defineTexts({
  tr: {
    image: 'Yazım tarzı, konum, ürün kartı',
    video: 'Yazım tarzı, konum',
    story: 'Ürün kartı',
    brand: (name: string) => `Aktif marka: ${name}`,
  },
  en: {
    image: 'Writing style, location, product card',
    video: 'Writing style, location',
    story: 'Product card',
    brand: (name) => `Active brand: ${name}`,
  },
})

/** A bare Story has no caption to set options for, and a video no photo to give to a card. */
export function CaptionOptionsSection({ hasCaption }: { hasCaption: boolean }) {
  const texts = useTexts(TEXTS)
  const draft = useWordlessDraft()
  const { instagramPhoto, storyMode } = frameOf(draft)
  const brand = useShop()?.brandLabel
  return (
    <Disclosure
      title={hasCaption ? texts[draft.mediaKind] : texts.story}
      hint={hasCaption && brand && texts.brand(brand)}
      className="border-b"
    >
      {hasCaption && (
        <CaptionOptions
          inInstagramFeed={instagramPhoto && !storyMode}
          fallback={<Skeleton className="h-24" />}
        />
      )}
      {draft.mediaKind === 'image' && <CardBox fallback={<Skeleton className="h-16" />} />}
    </Disclosure>
  )
}
