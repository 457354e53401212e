import type { Locale } from '#core/config/locale.ts'
import { Button } from '#core/ui/Button.tsx'
import { wholeWords } from '#core/ui/whole-words.tsx'
import { LANDING_PLATFORMS, LANDING_TEXTS } from '#site/content/landing-texts.ts'
import { Goods } from '#site/home/Goods.tsx'
import { PlatformStrip } from '#site/home/sections/PlatformStrip.tsx'
import { StartButton } from '#site/home/sections/StartButton.tsx'
import { LandingPhoneMock } from './LandingPhoneMock.tsx'

/**
 * The counter runs between two rows of the grid, and so through the sample post. On a phone the field holds title,
 * sentence and button before the photo; on wide screens the title alone stands beside it.
 */
export function Hero({ lang }: { lang: Locale }) {
  const texts = LANDING_TEXTS[lang]
  return (
    <div className="grid grid-cols-1 md:grid-cols-[1fr_auto] md:gap-x-5 lg:grid-rows-[auto_auto_1fr]">
      <div className="field counter-wide col-span-full row-start-1 row-end-4 lg:row-end-2" />
      <h1 className="landing-hero relative col-span-full row-start-1 self-end pt-4 pb-5 text-landing hyphens-auto lg:col-end-2 lg:max-w-160 lg:py-9">
        {wholeWords(texts.h1)}
      </h1>
      <div className="relative col-span-full row-start-2 pb-5 lg:col-end-2 lg:pt-6 lg:pb-0">
        <p className="max-w-xl text-lead">{texts.sub}</p>
        <div className="mt-5 flex flex-wrap items-center gap-x-5 gap-y-1 max-sm:justify-center">
          <StartButton lang={lang} label={texts.cta} />
          <Button asChild variant="ghost">
            <a href="#nasil">{texts.ctaAlt}</a>
          </Button>
        </div>
      </div>
      <div className="relative col-start-1 row-start-3 mb-[3px] self-end justify-self-end lg:row-start-1">
        <Goods desk="pelora" />
      </div>
      <LandingPhoneMock texts={texts} />
      <PlatformStrip
        label={texts.platformsTitle}
        names={LANDING_PLATFORMS}
        className="col-start-1 row-start-5 self-start pt-10 md:row-start-4 lg:row-start-3"
      />
    </div>
  )
}
