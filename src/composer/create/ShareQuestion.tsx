/*
 * Asks for a last yes before a draft is prepared, naming the brand it will be made for. It keeps
 * no state: the caller decides when it is mounted, and both answers go back through its callbacks.
 */
import { usePostingShop } from '#business/posting-shop.ts'
import { defineTexts } from '#core/config/locale.ts'
import { ConfirmDialog } from '#core/ui/overlay/ConfirmDialog.tsx'
import { useTexts } from '#locale/use-locale.ts'

const TEXTS = defineTexts({
  tr: {
    title: 'Taslak hazırlansın mı?',
    body: 'Taslak hazırlanır; onaylamadan hiçbir yere gitmez.',
    inName: (brand: string) => `Taslak “${brand}” adıyla hazırlanır; onaylamadan hiçbir yere gitmez.`,
    prepare: 'Hazırla',
  },
  en: {
    title: 'Prepare a draft?',
    body: 'A draft is made; nothing goes out before you approve it.',
    inName: (brand) => `A draft is made in the name of “${brand}”; nothing goes out before you approve it.`,
    prepare: 'Prepare',
  },
})

export function ShareQuestion({ onClose, onShare }: { onClose: () => void; onShare: () => void }) {
  const texts = useTexts(TEXTS)
  // A colleague may have chosen another since the form was begun.
  const brand = usePostingShop()?.brandLabel
  // A shop that is not known yet and an empty label both lead to the text without a name.
  return (
    <ConfirmDialog
      title={texts.title}
      description={brand ? texts.inName(brand) : texts.body}
      confirmLabel={texts.prepare}
      onConfirm={onShare}
      onClose={onClose}
    />
  )
}
