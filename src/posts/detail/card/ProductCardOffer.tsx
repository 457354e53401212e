import { useState } from 'react'
import { deviceStorage, tabStorage } from '#core/browser/storage.ts'
import { defineTexts } from '#core/config/locale.ts'
import { Button } from '#core/ui/Button.tsx'
import { lazyDialog } from '#core/ui/lazy-part.tsx'
import { useTexts } from '#locale/use-locale.ts'
import { usePostDetail } from '#posts/detail/post-detail.ts'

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
  const { id } = usePostDetail().post
  const [declinedKey, savedKey] = [`pelora-card-declined-${id}`, `pelora-card-saved-${id}`]
  const [isOffered, setOffered] = useState(
    () => !tabStorage.read(declinedKey) && !deviceStorage.read(savedKey),
  )
  // Undefined until the first press; from then on the dialog stays mounted and keeps what was typed.
  const [isOpen, setOpen] = useState<boolean>()
  if (!isOffered) return null

  function endOffer(storage: typeof tabStorage, key: string) {
    storage.write(key, '1')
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
        <Button variant="ghost" size="sm" onClick={() => endOffer(tabStorage, declinedKey)}>
          {texts.notNow}
        </Button>
      </div>
      {isOpen !== undefined && (
        <PostProductCardDialog
          open={isOpen}
          onClose={() => setOpen(false)}
          onSaved={() => endOffer(deviceStorage, savedKey)}
        />
      )}
    </div>
  )
}
