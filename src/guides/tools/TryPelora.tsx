/*
 * Closes a tool page with a call to sign up: a titled section, a line of text and one large link
 * styled as a button. The caller supplies the wording, while the target depends on `lang` alone.
 */
import { ArrowRight } from 'lucide-react'
import type { Locale } from '#core/config/locale.ts'
import { Button, type ButtonProps } from '#core/ui/Button.tsx'
import { ToolSection } from './ToolSection.tsx'

/** Whoever has an account and is signed in is led straight on. */
const SIGN_UP = { tr: '/register', en: '/register?lang=en' }

/**
 * `variant` follows the type in `ButtonProps`, so new button styles need no change here.
 */
interface TryPeloraProps extends Pick<ButtonProps, 'variant'> {
  lang: Locale
  texts: Record<'ctaTitle' | 'ctaBody' | 'cta', string>
}

export function TryPelora({ lang, texts, variant }: TryPeloraProps) {
  return (
    <ToolSection title={texts.ctaTitle}>
      <p className="max-w-prose py-4 text-lead">{texts.ctaBody}</p>
      <Button asChild variant={variant} size="lg">
        <a href={SIGN_UP[lang]} data-testid="tool-cta">
          {texts.cta}
          <ArrowRight />
        </a>
      </Button>
    </ToolSection>
  )
}
