/*
 * Renders the cookie notice in the visitor's language, with two links to the policy and two
 * buttons for the choice. It holds no state and no handlers, so the server's copy and the live one
 * can share it. The choice travels through data attributes, which the boot script reads on a
 * press.
 */
import type { Ref } from 'react'
import { defineTexts } from '#core/config/locale.ts'
import { Button } from '#core/ui/Button.tsx'
import { legalPageUrl } from '#locale/legal-urls.ts'
import { useLocale } from '#locale/use-locale.ts'

const COOKIE_BANNER_TEXTS = defineTexts({
  tr: {
    label: 'Çerez bildirimi',
    body: 'Giriş ve güvenlik için zorunlu çerezler kullanıyoruz. Analiz ve reklam çerezleri yalnız onay verirsen açılır. Seçimin tüm Dovrel Works sitelerinde geçerlidir.',
    more: 'Çerez Politikası',
    settings: 'Ayarlar',
    reject: 'Reddet',
    accept: 'Kabul et',
  },
  en: {
    label: 'Cookie notice',
    body: 'We use essential cookies for sign-in and security. Analytics and ad cookies are turned on only if you agree. Your choice applies on every Dovrel Works site.',
    more: 'Cookie Policy',
    settings: 'Settings',
    reject: 'Reject',
    accept: 'Accept',
  },
})

/** The head's script answers the two buttons, so they work before the page's own script has come. */
export function CookieBanner({ ref }: { ref?: Ref<HTMLDivElement> }) {
  const { locale } = useLocale()
  const texts = COOKIE_BANNER_TEXTS[locale]
  // Serves both the link in the text and the settings button.
  const policy = legalPageUrl('cerezler', locale)

  // The boot script looks for `[data-cookie-banner] [data-choice]` and stores the value it finds
  // there. Renaming either attribute, or using a value other than granted or denied, would leave
  // the buttons without effect or save a choice that no reader accepts.
  return (
    <div ref={ref} role="region" aria-label={texts.label} data-cookie-banner="1" className="cookie-banner">
      {/* In large type the text scrolls, and the buttons stay. */}
      <p className="overflow-y-auto">
        {texts.body}{' '}
        <a href={policy} className="ui-link whitespace-nowrap">
          {texts.more}
        </a>
      </p>
      <div className="flex flex-wrap items-center justify-between gap-x-4">
        <Button asChild variant="ghost" className="text-small">
          <a href={policy}>{texts.settings}</a>
        </Button>
        <div className="cookie-banner-choices">
          <Button variant="outline" data-choice="denied">
            {texts.reject}
          </Button>
          <Button variant="outline" data-choice="granted">
            {texts.accept}
          </Button>
        </div>
      </div>
    </div>
  )
}
