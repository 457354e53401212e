/*
 * Puts a short introduction above the contact form inside the shared legal layout. `frame` is
 * handed on to that layout, so the same page serves the /contact route and, with "sheet", the
 * dialog in the settings.
 */
import { defineTexts } from '#core/config/locale.ts'
import { useTexts } from '#locale/use-locale.ts'
import { type FrameProps, LegalPageLayout } from '#site/company/LegalPageLayout.tsx'
import { ContactForm } from './ContactForm.tsx'

const TEXTS = defineTexts({
  tr: {
    title: 'İletişim',
    intro: 'Bize aşağıdaki formdan yaz. Mesajını genelde 1-2 iş günü içinde yanıtlarız.',
  },
  en: {
    title: 'Contact',
    intro: 'Write to us with the form below. We usually reply within 1-2 business days.',
  },
})

export function ContactPage({ frame }: FrameProps) {
  const texts = useTexts(TEXTS)
  return (
    <LegalPageLayout frame={frame} title={texts.title}>
      <p className="mb-6 text-soft">{texts.intro}</p>
      <ContactForm />
    </LegalPageLayout>
  )
}
