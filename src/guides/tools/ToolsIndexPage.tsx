/*
 * Builds the landing page that lists the free tools in one language. The language picks a set of
 * texts and a set of cards; each card is drawn with the same action label, and the same texts go
 * on to the Pelora prompt below the list. The page ends with links to the guides and to its own
 * counterpart in the other language.
 */
import { Sparkles } from 'lucide-react'
import { defineTexts, type Locale } from '#core/config/locale.ts'
import { Badge } from '#core/ui/status/Badge.tsx'
import { GUIDES_PATH, TOOLS_PATH } from '#guides/catalog/slugs.ts'
import { toolCards } from './tool-cards.ts'
import { ToolCard } from './ToolCard.tsx'
import { ToolsTrail } from './ToolsTrail.tsx'
import { TryPelora } from './TryPelora.tsx'

/**
 * The two languages say similar things without being literal translations, so a change in the
 * facts may touch just one of them: the English prompt names 6 social networks, while the Turkish
 * one speaks of all platforms. Both intros promise that no sign-up is needed and that files stay
 * on the device, which binds every tool listed on the page. The three cta texts aren't read in
 * this component; they travel with the object to the Pelora prompt. The link label for the other
 * language is in English in both sets.
 */
const TEXTS = defineTexts({
  tr: {
    badge: '100% Ücretsiz & Tarayıcıda Çalışır',
    title: 'Ücretsiz Sosyal Medya Araçları',
    intro:
      'Küçük işletmeler ve içerik üreticileri için tarayıcıda çalışan hızlı araçlar. Giriş yapman gerekmez, fotoğrafların cihazından çıkmaz.',
    use: 'Hemen Kullan',
    ctaTitle: 'Tüm Bu Adımları Otomatikleştiren Pelora',
    ctaBody:
      'Fotoğrafları tek tek kırpmakla, etiket aramakla vakit kaybetme. Pelora tek tıkla fotoğrafını inceler, Türkçe satış açıklamasını yazar ve tüm platformlarda aynı anda paylaşır.',
    cta: 'Hemen Ücretsiz Dene',
    guides: 'Sosyal Medya Rehberleri',
    otherLanguage: 'English Version',
  },
  en: {
    badge: '100% Free · Runs in Browser',
    title: 'Free Social Media Tools',
    intro:
      'Fast, private tools for small businesses and content creators that run in your browser. No sign-up, and your files never leave your device.',
    use: 'Use Tool',
    ctaTitle: 'Automate Everything With Pelora',
    ctaBody:
      'Pelora resizes your photos automatically, writes captions that suit each platform, picks the hashtags and publishes to 6 social networks with one click.',
    cta: 'Try Free Now',
    guides: 'Read Social Media Guides',
    otherLanguage: 'Turkish version',
  },
})

/**
 * The trail gets no tool name here, unlike on a tool's own page, because this is the level above
 * the tools.
 */
export function ToolsIndexPage({ lang }: { lang: Locale }) {
  // One lookup serves the header, the cards' action label, the prompt and the closing links, so
  // they can't end up in different languages.
  const texts = TEXTS[lang]
  // This assumes two languages: "en" gives "tr", and anything else gives "en". With a third one
  // added, its page would link to English only and no page would link to it.
  const otherLang = lang === 'en' ? 'tr' : 'en'
  // Each card's address doubles as its React key, so two cards must not share one. On the last
  // link, hrefLang names the language of the target page, while lang names that of the label
  // itself. The latter is fixed to English because both labels are English: on the Turkish page it
  // makes a screen reader pronounce "English Version" properly, and on the English page it simply
  // agrees with the surroundings.
  return (
    <div className="@container page pt-3 pb-12 sm:pt-8">
      <ToolsTrail lang={lang} />
      <header className="mx-auto max-w-2xl text-center">
        <Badge>
          <Sparkles />
          {texts.badge}
        </Badge>
        <h1 className="mt-3 text-title wrap-break-word">{texts.title}</h1>
        <p className="mt-3 text-lead text-soft">{texts.intro}</p>
      </header>
      <ul className="mt-10 mb-12 grid grid-cols-1 gap-x-12 gap-y-8 sm:mt-12 sm:mb-18 @xl:grid-cols-2">
        {toolCards(lang).map((card) => (
          <ToolCard key={card.href} {...card} action={texts.use} />
        ))}
      </ul>
      <TryPelora lang={lang} texts={texts} />
      <p className="mt-12 flex flex-wrap justify-between gap-x-8 text-small *:py-3">
        <a href={GUIDES_PATH[lang]} className="ui-link">
          {texts.guides}
        </a>
        <a href={TOOLS_PATH[otherLang]} hrefLang={otherLang} lang="en" className="ui-link">
          {texts.otherLanguage}
        </a>
      </p>
    </div>
  )
}
