/*
 * Offers to turn the post's product into a card when the shop has none for it yet. The offer waits
 * for the catalogue, compares the post's product name or title with it, and opens the dialog on
 * request. Declining is remembered in the tab's storage and saving through markCardSaved; both
 * also end the offer at once.
 */
import { useQuery } from '@tanstack/react-query'
import { useMemo, useState } from 'react'
import { tabStorage } from '#core/browser/storage.ts'
import { defineTexts } from '#core/config/locale.ts'
import { Button } from '#core/ui/Button.tsx'
import { lazyDialog } from '#core/ui/lazy-part.tsx'
import { useTexts } from '#locale/use-locale.ts'
import { isCardSaved, markCardSaved } from '#posts/card-saved.ts'
import { usePostDetail } from '#posts/detail/post-detail.ts'
import { hasOwnCard } from '#shopdesk/products/card-keys.ts'
import { productCardsQuery } from '#shopdesk/products/queries.ts'

const PostProductCardDialog = lazyDialog(
  async () => (await import('./PostProductCardDialog.tsx')).PostProductCardDialog,
)

const TEXTS = defineTexts({
  tr: {
    title: 'Ürün kartına kaydet',
    body: 'Bu ürünü daha sonra tek dokunuşla yeni paylaşımlara dönüştür.',
    create: 'Kart oluştur',
    notNow: 'Şimdi değil',
  },
  en: {
    title: 'Save as a product card',
    body: 'Turn this product into new posts later with one tap.',
    create: 'Create card',
    notNow: 'Not now',
  },
})

export function ProductCardOffer() {
  const texts = useTexts(TEXTS)
  const { post, own } = usePostDetail()
  const { id } = post
  const declinedKey = `pelora-card-declined-${id}`
  // Read once at mount. Later changes go through setOffered, which is why both endings below write
  // their mark and set the state.
  const [isOffered, setOffered] = useState(() => !tabStorage.read(declinedKey) && !isCardSaved(id))
  // Undefined until the first press; from then on the dialog stays mounted and keeps what was typed.
  const [isOpen, setOpen] = useState<boolean>()
  // A large catalogue weighs a megabyte, and an offer needs no newer one than the device has.
  const reading = { enabled: isOffered, staleTime: Infinity, refetchOnWindowFocus: false }
  const cards = useQuery({ ...productCardsQuery(), ...reading }).data
  // The same choice as the dialog's own default. A name typed in the dialog does not count here.
  const name = post.productName || own.valueOf('title')
  // A shop may have thousands, and the page is drawn again at every key.
  const isKnown = useMemo(() => cards && hasOwnCard(name, cards), [name, cards])
  // While the cards are loading or could not be loaded, `isKnown` is undefined and nothing is
  // shown. An open dialog stays even when the product becomes known, or a refreshed catalogue
  // would take it away from under somebody still writing.
  if (!isOffered || (isKnown !== false && !isOpen)) return null

  function decline() {
    tabStorage.write(declinedKey, '1')
    setOffered(false)
  }

  // Handed to the dialog as `onSaved`, so merely closing the dialog keeps the offer standing.
  function endOffer() {
    markCardSaved(id)
    setOffered(false)
  }

  return (
    <div className="border-t pt-4">
      <p className="font-semibold">{texts.title}</p>
      <p className="text-small text-soft">{texts.body}</p>
      <div className="tools mt-3">
        <Button variant="outline" size="sm" onClick={() => setOpen(true)}>
          {texts.create}
        </Button>
        <Button variant="ghost" size="sm" onClick={decline}>
          {texts.notNow}
        </Button>
      </div>
      {isOpen !== undefined && (
        <PostProductCardDialog open={isOpen} onClose={() => setOpen(false)} onSaved={endOffer} />
      )}
    </div>
  )
}
