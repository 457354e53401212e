/*
 * Draws a whole landing page from header to footer. Two choices run through it: the desk picks the
 * title, the lead, the wares and the footer, and the language picks the wording and the sign-in
 * address. The texts are all held here, so nothing is awaited while it draws.
 */
import { ArrowRight } from 'lucide-react'
import type { Desk } from '#core/config/desk.ts'
import { type Bilingual, defineTexts, type Locale } from '#core/config/locale.ts'
import { Button } from '#core/ui/Button.tsx'
import { useLocale } from '#locale/use-locale.ts'
import { FamilyFooter } from '#site/chrome/footer/FamilyFooter.tsx'
import { ProductSiteFooter } from '#site/chrome/footer/ProductSiteFooter.tsx'
import { PublicHeader } from '#site/chrome/header/PublicHeader.tsx'
import { Goods } from './Goods.tsx'

/**
 * Being a Record over Desk, this fails to compile if a desk has no texts. The lookup goes by desk
 * and then by language, so 'tarvik' with 'en' gives the title 'See your shop’s day in one place'.
 */
const WORDS: Record<Desk, Bilingual<{ title: string; lead: string }>> = {
  pelora: {
    tr: {
      title: 'Ürün fotoğrafından hazır sosyal medya gönderisi',
      lead: 'Pelora fotoğrafa bakar, açıklamayı ve etiketleri yazar; sen onaylarsın, tek dokunuşla ya da planladığın saatte yayınlanır.',
    },
    en: {
      title: 'Turn a product photo into a ready-to-post social media post',
      lead: 'Pelora looks at the photo and writes the caption and hashtags; you approve, and it goes out in one tap or at the time you planned.',
    },
  },
  tarvik: {
    tr: {
      title: 'Dükkanının bugününü tek yerde gör',
      lead: 'Ardena küçük işletmenin gününü toplar: gönderiler, ürünler, siparişler ve mesajlar tek masada durur.',
    },
    en: {
      title: 'See your shop’s day in one place',
      lead: 'Ardena gathers a small shop’s day: posts, products, orders and messages stand on one desk.',
    },
  },
}

/**
 * The sign-in path is part of the texts because it differs too: the English one carries lang=en,
 * which hands the language on to the login page.
 */
const TEXTS = defineTexts({
  tr: { signIn: 'Giriş yap', signInPath: '/login', photo: 'Tabakta ıspanaklı börek, yanında çay' },
  en: {
    signIn: 'Sign in',
    signInPath: '/login?lang=en',
    photo: 'A spinach börek on a plate, with tea beside it',
  },
})

/** The site's name, what it does, and the way in. */
export function Landing({ desk, forcedLang }: { desk: Desk; forcedLang?: Locale }) {
  // Called even when a language is forced, because a hook has to run on every render.
  const { locale } = useLocale()
  // A forced language wins over the visitor's own: 'en' with a Turkish locale gives the English
  // page.
  const lang = forcedLang ?? locale
  const { title, lead } = WORDS[desk][lang]
  const texts = TEXTS[lang]

  // The coloured field is an empty box placed first in the grid; the blocks after it are
  // positioned, so they paint over it. Below lg it spans rows 1 to 3, behind title, lead and
  // goods. From lg it spans both columns but only row 1, so the lead and the button stand under
  // it. Sign-in is a plain anchor and loads a new document.
  return (
    <div lang={lang} className="flex min-h-dvh flex-col">
      <PublicHeader lang={lang} desk={desk} onField />
      <main className="flex-1">
        <div className="page grid pb-12 lg:grid-cols-[1fr_auto] lg:grid-rows-[minmax(58dvh,auto)_auto] lg:gap-x-2">
          <div className="field counter-wide col-start-1 row-start-1 row-end-4 lg:col-end-3 lg:row-end-2" />
          <h1 className="relative col-start-1 row-start-1 self-end pt-4 pb-5 text-landing lg:pt-10 lg:pb-10">
            {title}
          </h1>
          <div className="relative col-start-1 row-start-2 pb-8 lg:pt-7">
            <p className="max-w-xl text-lead">{lead}</p>
            <Button asChild size="lg" className="mt-5 max-sm:w-full">
              <a href={texts.signInPath}>
                {texts.signIn}
                <ArrowRight />
              </a>
            </Button>
          </div>
          <div className="relative col-start-1 row-start-3 mb-[3px] flex items-end justify-center gap-5 lg:col-start-2 lg:row-start-1 lg:pt-6">
            <Goods desk={desk} photoAlt={texts.photo} />
          </div>
        </div>
      </main>
      {desk === 'tarvik' ? <FamilyFooter /> : <ProductSiteFooter lang={lang} />}
    </div>
  )
}
