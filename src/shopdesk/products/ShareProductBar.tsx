import { Link } from '@tanstack/react-router'
import { createPortal } from 'react-dom'
import { composerLink } from '#core/config/composer-link.ts'
import { defineTexts } from '#core/config/locale.ts'
import { Button } from '#core/ui/Button.tsx'
import { useShellFooterSlot } from '#core/ui/page/shell-footer-slot.ts'
import { useTexts } from '#locale/use-locale.ts'
import type { ProductCard } from './product-card.ts'

const SHARE = defineTexts({ tr: 'Seçili ürünü paylaş', en: 'Share selected product' })

export function ShareProductBar({ card }: { card: ProductCard | undefined }) {
  const label = useTexts(SHARE)
  const slot = useShellFooterSlot()
  if (!slot) return null

  return createPortal(
    <section aria-label={label} className="ui-bottom-bar field">
      <div className="page *:w-full md:*:w-auto md:*:min-w-72">
        {card ? (
          <Button asChild>
            <Link {...composerLink({ product: card.name, card: card.id })}>{label}</Link>
          </Button>
        ) : (
          <Button disabled>{label}</Button>
        )}
      </div>
    </section>,
    slot,
  )
}
