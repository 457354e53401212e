/*
 * A link in the look of a small button that opens the composer with newCard set, so that what is
 * made there begins as a new product card.
 */
import { Link } from '@tanstack/react-router'
import { composerLink } from '#core/config/composer-link.ts'
import { defineTexts } from '#core/config/locale.ts'
import { Button } from '#core/ui/Button.tsx'
import { useTexts } from '#locale/use-locale.ts'

const TEXTS = defineTexts({ tr: 'Ürün ekle', en: 'Add a product' })

export function AddProduct() {
  return (
    <Button asChild variant="outline" size="sm">
      <Link {...composerLink({ newCard: true })}>{useTexts(TEXTS)}</Link>
    </Button>
  )
}
