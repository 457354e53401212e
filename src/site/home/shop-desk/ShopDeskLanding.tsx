/*
 * Puts together the shop desk's landing page, from header to footer, in one language. That
 * language is the forced one if given, otherwise what useSwitchedLocale reports, and it selects
 * the texts that the sections receive. Unlike the product's landing page, nothing here is wrapped
 * in a static island, so a language switch renders the whole page anew.
 */
import { ArrowUpRight, CalendarDays, Sparkles, Store, Sun, Users, Workflow } from 'lucide-react'
import { useEffect, useState } from 'react'
import { AdSlot } from '#ads/AdSlot.tsx'
import { MAKER_SITE_ORIGIN } from '#core/config/hosts.ts'
import type { Locale } from '#core/config/locale.ts'
import { ThemeToggle } from '#core/theme/ThemeToggle.tsx'
import { Button } from '#core/ui/Button.tsx'
import { onLanguageChange } from '#locale/language-choice.ts'
import { useLocale } from '#locale/use-locale.ts'
import { FamilyFooter } from '#site/chrome/footer/FamilyFooter.tsx'
import { FamilySiteHeader } from '#site/chrome/header/FamilySiteHeader.tsx'
import { LoginButton } from '#site/chrome/header/LoginButton.tsx'
import { SHOP_DESK_SIGN_IN_URL, SHOP_DESK_SIGN_UP_URL } from '#site/chrome/sign-in-links.ts'
import { FAMILY_HOMES } from '#site/chrome/site-links.ts'
import { SHOP_DESK_LANDING_TEXTS } from '#site/content/shop-desk-landing-texts.ts'
import { Questions } from '#site/faq/Questions.tsx'
import { FinalCall } from '#site/home/sections/FinalCall.tsx'
import { LandingSection } from '#site/home/sections/LandingSection.tsx'
import { Points } from '#site/home/sections/Points.tsx'
import { StartButton } from '#site/home/sections/StartButton.tsx'
import { Statement } from '#site/home/sections/Statement.tsx'
import { Steps } from '#site/home/sections/Steps.tsx'
import { ShopDeskHero } from './ShopDeskHero.tsx'

/**
 * Paired with `texts.points` by position, so the points need the same order in both languages.
 */
const SHOP_DESK_TILE_ICONS = [Sun, Store, CalendarDays, Workflow, Users, Sparkles]

/** The locale, or the language that was switched to since the locale last changed. */
function useSwitchedLocale(): Locale {
  const { locale } = useLocale()
  // `from` records the locale under which the switch was made, which lets a later change of locale
  // outdate it without a reset.
  const [switched, setSwitched] = useState<{ from: Locale; to: Locale }>()
  // What onLanguageChange returns becomes the effect's cleanup. `locale` is a dependency because
  // the callback stores it; without it, `from` would keep the first locale.
  useEffect(() => onLanguageChange((to) => setSwitched({ from: locale, to })), [locale])
  // With locale `tr`, a switch to `en` stores `tr` to `en` and gives `en`. Once the locale itself
  // becomes `en`, `from` no longer matches and the locale counts. Before any switch `from` is
  // undefined, which equals no locale.
  return switched?.from === locale ? switched.to : locale
}

export function ShopDeskLanding({ forcedLang }: { forcedLang?: Locale }) {
  const switched = useSwitchedLocale()
  // A forced language wins over the locale and over a switch.
  const lang = forcedLang ?? switched
  const texts = SHOP_DESK_LANDING_TEXTS[lang]
  // Steps draws its own numbers, so the ones in the texts are cut: `2. Plan` becomes `Plan`. Only
  // digits, a dot and a space at the very start are removed; a title without them stays as it is.
  const steps = texts.workflowSteps.map(({ step, detail }) => ({
    title: step.replace(/^\d+\. /, ''),
    text: detail,
  }))

  // The language can change without a navigation, so the tab's title has to follow the texts from
  // here.
  useEffect(() => {
    document.title = texts.title
  }, [texts.title])

  // `lang` is set on the wrapper because the page's language may differ from the document's. The
  // `id` given to each section becomes its heading's id, so none may occur twice.
  return (
    <div lang={lang} data-landing="tarvik" className="tarvik-pnl tv-fam">
      <FamilySiteHeader
        current="tarvik"
        brand="Ardena"
        homeHref={FAMILY_HOMES.tarvik}
        onField
        actions={
          <>
            <ThemeToggle everywhere />
            <LoginButton href={SHOP_DESK_SIGN_IN_URL} label={texts.cta} />
          </>
        }
      />
      <main>
        <div className="page pb-18 lg:pb-28">
          <ShopDeskHero lang={lang} />
          <Points
            id="tarvik-ne"
            title={texts.pointsTitle}
            points={texts.points}
            icons={SHOP_DESK_TILE_ICONS}
          />
          <LandingSection id="tarvik-akis" title={texts.workflowTitle} intro={texts.workflowIntro}>
            <Steps steps={steps} />
          </LandingSection>
          <LandingSection id="tarvik-entegrasyon" title={texts.integrationTitle}>
            <div className="grid grid-cols-1 gap-x-12 gap-y-4 border-t-2 border-ink pt-5 md:grid-cols-2 lg:text-lead">
              <p>{texts.integrationText1}</p>
              <p>{texts.integrationText2}</p>
            </div>
          </LandingSection>
          <Statement label={texts.statement} line={texts.statement} sub={texts.statementSub} />
          <AdSlot publicPage deferLoad />
          <LandingSection id="tarvik-sss" title={texts.faqTitle}>
            <Questions items={texts.faqs} />
          </LandingSection>
          <FinalCall id="tarvik-cta" title={texts.ctaTitle}>
            <p className="w-full pb-2 text-lead">{texts.ctaSub}</p>
            <StartButton lang={lang} href={SHOP_DESK_SIGN_UP_URL} label={texts.start} />
            <Button asChild variant="ghost">
              <a href={MAKER_SITE_ORIGIN}>
                {texts.family}
                <ArrowUpRight className="size-4" />
              </a>
            </Button>
          </FinalCall>
        </div>
      </main>
      <FamilyFooter />
    </div>
  )
}
