/*
 * Tells who runs the service and what it does, with texts chosen by the desk the page is opened
 * on. A Turkish reader gets a Turkish section followed by the English one; an English reader gets
 * the English one alone. `LegalPageLayout` supplies the surroundings, as a page or inside a sheet.
 */
import { HOSTS } from '#core/config/hosts.ts'
import { defineTexts } from '#core/config/locale.ts'
import { useDesk } from '#core/desk/use-desk.ts'
import { LegalSection } from '#core/ui/page/LegalSection.tsx'
import { useLocale } from '#locale/use-locale.ts'
import { BothLanguages } from './BothLanguages.tsx'
import { ContactLink } from './ContactLink.tsx'
import { type FrameProps, LegalPageLayout } from './LegalPageLayout.tsx'

/**
 * Needs an entry for each desk that `useDesk` can return, because the page takes `tr` and `en` out
 * of it at once and a missing one would throw during rendering.
 */
const ABOUT = {
  pelora: defineTexts({
    tr: {
      who: `Dovrel Works (${HOSTS.maker}) küçük dükkanlar için gönderi hazırlar. Bu hizmetin uygulamadaki adı Pelora'dır.`,
      what: 'Pelora ürün fotoğrafından satış metni yazar; sen okur, paylaş düğmesine basarsın. Gönderilerin kendiliğinden yayınlanabilsin diye Instagram hesabını bağlarsın.',
    },
    en: {
      who: 'Dovrel Works prepares posts for small shops. In the app the service is called Pelora.',
      what: 'Pelora turns a product photo into a sales caption. You read it and press publish.',
    },
  }),
  tarvik: defineTexts({
    tr: {
      who: `Dovrel Works (${HOSTS.maker}) küçük dükkanlar için yazılım yapar. Bu sitedeki uygulamanın adı Ardena'dır.`,
      what: 'Ardena; Bugün özetini, fotoğraftan ürün kartlarını, koleksiyonları ve paylaşım takvimini, mağaza bağlantılarını (Shopify, WooCommerce, Trendyol, Hepsiburada, ikas, Ticimax; IdeaSoft ve T-Soft XML ile) ve esnaf topluluğunu tek ekranda toplar. Onayın olmadan hiçbir şey yayınlanmaz. Giriş, Pelora ve Sonvel ile aynı Dovrel Works hesabıdır.',
    },
    en: {
      who: 'Dovrel Works builds software for small shops. The app on this site is Ardena.',
      what: 'Ardena gathers on one screen the Today summary, product cards from photos, collections and the posting calendar, the store connections (Shopify, WooCommerce, Trendyol, Hepsiburada, ikas, Ticimax; IdeaSoft and T-Soft through XML) and the shopkeeper community. Nothing goes live without your approval. You sign in with the same Dovrel Works account as for Pelora and Sonvel.',
    },
  }),
}

/**
 * `frame` goes straight to the layout. In a sheet the layout leaves out the title given here.
 */
export function AboutPage({ frame }: FrameProps) {
  const { locale } = useLocale()
  // Takes both languages instead of the reader's alone, since the English section is drawn
  // whatever the locale.
  const { tr, en } = ABOUT[useDesk()]
  // With the locale `tr` two sections appear under the title "Hakkımızda / About"; with `en` there
  // is one, under "About". The English section declares its own `lang`, as it can stand among
  // Turkish text. The contact links follow the reader and not the section, so a Turkish reader
  // reaches `/iletisim` from the English sentence too.
  return (
    <LegalPageLayout frame={frame} title={<BothLanguages tr="Hakkımızda" en="About" />}>
      {locale === 'tr' && (
        <LegalSection heading="Türkçe">
          <p>{tr.who}</p>
          <p>{tr.what}</p>
          <p>Hizmet dijitaldir; kargoyla bir şey gönderilmez.</p>
          <p>
            Yazılı isteklerin için <ContactLink>İletişim</ContactLink> formunu kullan. Bu sayfada e-posta
            adresi yayımlanmaz.
          </p>
        </LegalSection>
      )}
      <LegalSection heading="English" lang="en">
        <p>{en.who}</p>
        <p>{en.what}</p>
        <p>The service is digital; nothing is shipped.</p>
        <p>
          Send written requests through the <ContactLink>contact form</ContactLink>. No email address is
          published on this page.
        </p>
      </LegalSection>
    </LegalPageLayout>
  )
}
