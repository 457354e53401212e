/*
 * Folds the caption options and the product card into one or two disclosures, and titles each by
 * what it holds. The draft decides whether there is a card and where it stands; the caller says
 * whether there is a caption.
 */
import { usePostingShop } from '#business/posting-shop.ts'
import { useDraft } from '#composer/draft/draft-store.ts'
import { frameOf } from '#composer/draft/frame.ts'
import { defineTexts } from '#core/config/locale.ts'
import { lazyPart } from '#core/ui/lazy-part.tsx'
import { Disclosure } from '#core/ui/page/Disclosure.tsx'
import { Skeleton } from '#core/ui/status/Skeleton.tsx'
import { useTexts } from '#locale/use-locale.ts'

const CaptionOptions = lazyPart(async () => (await import('./CaptionOptions.tsx')).CaptionOptions)
const CardBox = lazyPart(async () => (await import('#composer/card/CardBox.tsx')).CardBox)

const TEXTS = defineTexts({
  tr: {
    all: 'Yazım tarzı, konum, ürün kartı',
    caption: 'Yazım tarzı, konum',
    card: 'Ürün kartı',
    brand: (name: string) => `Aktif marka: ${name}`,
  },
  en: {
    all: 'Writing style, location, product card',
    caption: 'Writing style, location',
    card: 'Product card',
    brand: (name) => `Active brand: ${name}`,
  },
})

/** A bare Story has no caption to set options for, and a video no photo to give to a card. */
export function CaptionOptionsSection({ hasCaption }: { hasCaption: boolean }) {
  const texts = useTexts(TEXTS)
  const draft = useDraft()
  const { instagramPhoto, storyMode } = frameOf(draft)
  const brand = usePostingShop()?.brandLabel
  // This is false for a video, so the same value serves below as the element and as the test for
  // whether a card exists.
  const card = draft.mediaKind === 'image' && <CardBox fallback={<Skeleton className="h-16" />} />
  // A draft begun for a card gets it in an open section of its own, on top; otherwise it shares
  // the second section. The two places exclude each other, so the card is never drawn twice.
  const cardStandsOpen = Boolean(card) && draft.begunForCard
  // A photo with a caption, not begun for a card, gives one section titled with everything. Begun
  // for a card, it gives the card and then a caption section. A bare photo Story gives one card
  // section either way. CaptionStep leaves this component out when there is neither caption nor
  // photo, as the second section would then be empty.
  return (
    <div className="divide-y border-b">
      {cardStandsOpen && (
        <Disclosure title={texts.card} startsOpen>
          {card}
        </Disclosure>
      )}
      {(hasCaption || !cardStandsOpen) && (
        <Disclosure
          title={!hasCaption ? texts.card : card && !cardStandsOpen ? texts.all : texts.caption}
          hint={hasCaption && brand && texts.brand(brand)}
        >
          {hasCaption && (
            <CaptionOptions
              inInstagramFeed={instagramPhoto && !storyMode}
              fallback={<Skeleton className="h-24" />}
            />
          )}
          {!cardStandsOpen && card}
        </Disclosure>
      )}
    </div>
  )
}
