/*
 * Splits the landing page into five named pieces and renders the one that is asked for.
 * ProductLanding asks by name and wraps each piece in a StaticIsland; IslandContent finds the
 * component in ISLANDS and hands it the language. The pieces share no state: those written here
 * look up their own texts in LANDING_TEXTS and pass them to the section components.
 */
import { Layers, ShieldCheck, Sparkles } from 'lucide-react'
import type { Locale } from '#core/config/locale.ts'
import { ProductSiteFooter } from '#site/chrome/footer/ProductSiteFooter.tsx'
import { LANDING_FAQ } from '#site/content/landing-faq.ts'
import { LANDING_TEXTS } from '#site/content/landing-texts.ts'
import { Questions } from '#site/faq/Questions.tsx'
import { FinalCall } from '#site/home/sections/FinalCall.tsx'
import { LandingSection } from '#site/home/sections/LandingSection.tsx'
import { Points } from '#site/home/sections/Points.tsx'
import { StartButton } from '#site/home/sections/StartButton.tsx'
import { Statement } from '#site/home/sections/Statement.tsx'
import { Steps } from '#site/home/sections/Steps.tsx'
import { ExampleCards } from './ExampleCards.tsx'
import { GuideLinks } from './GuideLinks.tsx'
import { Hero } from './Hero.tsx'

interface IslandProps {
  lang: Locale
}

/**
 * IslandContent passes nothing but `lang`, so a component listed here has to manage with that
 * alone.
 */
const ISLANDS = {
  opening: Opening,
  examplesHead: ExamplesHead,
  examples: ExampleCards,
  closing: Closing,
  footer: ProductSiteFooter,
}

/**
 * Taken from the table's keys, so a name without a component does not type-check.
 */
export type IslandName = keyof typeof ISLANDS

export function IslandContent({ name, lang }: IslandProps & { name: IslandName }) {
  // The capital letter matters: JSX would take a lower-case tag for an HTML element.
  const Content = ISLANDS[name]
  return <Content lang={lang} />
}

/**
 * Icons pair with the benefits by position, so reordering one list means reordering the other.
 * `how` is the heading's id, while links to the section use `nasil`.
 */
function Opening({ lang }: IslandProps) {
  const texts = LANDING_TEXTS[lang]
  return (
    <>
      <Hero lang={lang} />
      <Points
        id="benefits"
        title={texts.benefitsTitle}
        points={texts.benefits}
        icons={[Sparkles, Layers, ShieldCheck]}
      />
      <LandingSection id="how" anchor="nasil" title={texts.howTitle}>
        <Steps steps={texts.steps} />
      </LandingSection>
    </>
  )
}

/**
 * ProductLanding's section names itself by the id `examples`, so the two must change together. The
 * heading is apart from the cards because an ad slot stands between them.
 */
function ExamplesHead({ lang }: IslandProps) {
  const texts = LANDING_TEXTS[lang]
  return (
    <>
      <h2 id="examples" className="text-decision sm:text-title">
        {texts.examplesTitle}
      </h2>
      <p className="mt-3 text-soft lg:text-lead">{texts.examplesSub}</p>
    </>
  )
}

function Closing({ lang }: IslandProps) {
  const texts = LANDING_TEXTS[lang]
  return (
    <>
      <Statement label={texts.promiseLabel} line={texts.promise} sub={texts.promiseSub} />
      <LandingSection id="faq" title={texts.faqTitle}>
        <Questions items={LANDING_FAQ[lang]} />
      </LandingSection>
      <FinalCall id="final" title={texts.finalTitle}>
        <StartButton lang={lang} label={texts.finalCta} />
      </FinalCall>
      <LandingSection id="guides" title={texts.guidesTitle}>
        <GuideLinks lang={lang} />
      </LandingSection>
    </>
  )
}
