/*
 * Opens the shop desk's landing page with a headline, a sign-up button and a picture of goods,
 * followed by the strip of platforms it works with. ShopDeskLanding passes the language, which
 * selects the texts and also reaches StartButton, where English changes the sign-up link.
 */
import type { Locale } from '#core/config/locale.ts'
import { wholeWords } from '#core/ui/whole-words.tsx'
import { SHOP_DESK_SIGN_UP_URL } from '#site/chrome/sign-in-links.ts'
import { SHOP_DESK_LANDING_TEXTS, SHOP_DESK_PLATFORMS } from '#site/content/shop-desk-landing-texts.ts'
import { Goods } from '#site/home/Goods.tsx'
import { PlatformStrip } from '#site/home/sections/PlatformStrip.tsx'
import { StartButton } from '#site/home/sections/StartButton.tsx'

/**
 * The empty first `div` is the backdrop, and the other blocks are `relative` so that they paint
 * over it. On small screens it spans all three rows; on large ones only the first, where the goods
 * move up beside the headline.
 */
export function ShopDeskHero({ lang }: { lang: Locale }) {
  const texts = SHOP_DESK_LANDING_TEXTS[lang]
  return (
    <>
      <div className="grid grid-cols-1 lg:grid-cols-[1fr_auto] lg:gap-x-2">
        <div className="field counter-wide col-span-full row-start-1 row-end-4 lg:row-end-2 lg:min-h-113" />
        <div className="relative col-start-1 row-start-1 self-end pt-4 pb-5 lg:py-9">
          <p translate="no" className="notranslate mb-3 text-name text-primary lg:text-section">
            {texts.kicker}
          </p>
          <h1 className="text-landing hyphens-auto lg:max-w-xl">{wholeWords(texts.h1)}</h1>
        </div>
        <div className="relative col-start-1 row-start-2 pb-8 lg:pt-6 lg:pb-0">
          <p className="max-w-xl text-lead">{texts.sub}</p>
          <div className="mt-5 flex flex-wrap items-center gap-x-5 gap-y-3 max-sm:justify-center">
            <StartButton lang={lang} href={SHOP_DESK_SIGN_UP_URL} label={texts.start} />
            <p className="text-small">{texts.note}</p>
          </div>
        </div>
        <div className="relative col-start-1 row-start-3 mb-[3px] self-end lg:col-start-2 lg:row-start-1">
          <Goods desk="tarvik" />
        </div>
      </div>
      <PlatformStrip label={texts.worksWith} names={SHOP_DESK_PLATFORMS} className="pt-10" />
    </>
  )
}
