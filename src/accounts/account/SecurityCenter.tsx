/*
 * Renders an account section whose one action is a link to the security page on another site, in
 * the reader's language. It holds no state and reads no account data.
 */
import { ExternalLink } from 'lucide-react'
import { MAKER_SITE_ORIGIN } from '#core/config/hosts.ts'
import { defineTexts } from '#core/config/locale.ts'
import { Button } from '#core/ui/Button.tsx'
import { useTexts } from '#locale/use-locale.ts'
import { AccountSection } from './AccountSection.tsx'

const TEXTS = defineTexts({
  tr: {
    title: 'Dovrel Works Güvenlik Merkezi',
    description:
      'Tüm sitelerde (Pelora, Sonvel, Ana Sayfa) geçerli iki adımlı doğrulama (2FA) ve hesap koruma merkezi.',
    go: 'Güvenlik Merkezine Git (2FA)',
  },
  en: {
    title: 'Dovrel Works Security Center',
    description: 'Two-step verification (2FA) and account protection for every site (Pelora, Sonvel, Home).',
    go: 'Go to the Security Center (2FA)',
  },
})

export function SecurityCenter() {
  // The link opens a new tab, so the account page stays where it was. `noreferrer` keeps this
  // page's address from the other site and also cuts the new tab's `window.opener`.
  const texts = useTexts(TEXTS)
  return (
    <AccountSection title={texts.title} description={texts.description}>
      <Button asChild variant="outline" className="w-full">
        <a href={`${MAKER_SITE_ORIGIN}/hesap/guvenlik`} target="_blank" rel="noreferrer">
          {texts.go}
          <ExternalLink />
        </a>
      </Button>
    </AccountSection>
  )
}
