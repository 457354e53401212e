/*
 * Puts the product card choice into a collapsible section of the composer, with its content loaded
 * lazily behind a skeleton.
 */
import { useDraft } from '#composer/draft/draft-store.ts'
import { defineTexts } from '#core/config/locale.ts'
import { lazyPart } from '#core/ui/lazy-part.tsx'
import { Disclosure } from '#core/ui/page/Disclosure.tsx'
import { Skeleton } from '#core/ui/status/Skeleton.tsx'
import { useTexts } from '#locale/use-locale.ts'

/**
 * The import starts from here and not at the top, which keeps the card form out of the code loaded
 * first.
 */
const CardBox = lazyPart(async () => (await import('./CardBox.tsx')).CardBox)

const TEXTS = defineTexts({
  tr: { title: 'Ürün kartı', ticked: 'Kaydedilecek' },
  en: { title: 'Product card', ticked: 'Will be saved' },
})

/** A video has no photo to give to a card. */
export function CardSection() {
  const texts = useTexts(TEXTS)
  const { mediaKind, saveCard } = useDraft()
  // The draft's saveCard is left as it is; only the section is hidden.
  if (mediaKind !== 'image') return null
  return (
    <Disclosure title={texts.title} note={saveCard ? texts.ticked : undefined} className="border-b">
      <CardBox fallback={<Skeleton className="h-16" />} />
    </Disclosure>
  )
}
