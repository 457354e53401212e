/*
 * Draws a sample post for the hero as two cards that meet: the product's name, its state and the
 * photo above, the platform logos, caption, tags and a button's likeness below. It is a picture
 * only: the "button" is a paragraph and nothing here reacts to a click. All wording but the logos'
 * label comes from the caller's texts.
 */
import { State } from '#core/ui/status/State.tsx'
import {
  FacebookLogo,
  InstagramLogo,
  LinkedInLogo,
  TikTokLogo,
  XLogo,
  YouTubeLogo,
} from '#platforms/logos/MainLogos.tsx'
import { HERO_PHOTO } from '#site/content/hero-photo.ts'
import type { LandingTexts } from '#site/content/landing-texts.ts'

/** Takes the rows of the hero's grid: the photo stands on the counter, and the caption hangs under it. */
export function LandingPhoneMock({ texts }: { texts: LandingTexts }) {
  // The box borrows its rows from the parent through `grid-rows-subgrid`, so it has to be a direct
  // child of that grid. It spans two rows, or three on large screens, where the lower card takes
  // two. `self-end` above and `self-start` below make the cards touch at the row line.
  return (
    <div className="relative col-start-1 row-start-3 row-end-5 mx-auto grid w-full max-w-[340px] grid-rows-subgrid text-small md:col-start-2 md:w-74 lg:row-start-1 lg:row-end-4">
      <div className="counter self-end rounded-t-card bg-sheet shadow-float lg:mt-9">
        <div className="flex flex-wrap items-center gap-1.5 p-3">
          <InstagramLogo className="size-6" />
          <p className="mr-auto font-semibold">{texts.visualProduct}</p>
          <State tone="done" pill>
            {texts.visualReady}
          </State>
        </div>
        {/* The head preloads it; outside a `picture`, React would do so a second time. */}
        <picture className="ui-photo rounded-none">
          <img
            {...HERO_PHOTO}
            width={360}
            height={480}
            alt={texts.visualAlt}
            fetchPriority="high"
            decoding="async"
          />
        </picture>
      </div>
      <div className="self-start rounded-b-card bg-sheet p-3 shadow-float lg:row-span-2">
        <div role="img" aria-label="Instagram, TikTok, YouTube, X, Facebook, LinkedIn" className="flex gap-2">
          <InstagramLogo />
          <TikTokLogo />
          <YouTubeLogo />
          <XLogo />
          <FacebookLogo />
          <LinkedInLogo />
        </div>
        <p className="mt-2.5">{texts.visualCaption}</p>
        <p className="mt-0.5 font-semibold text-primary">{texts.visualTags}</p>
        <p className="mt-3 rounded border-[1.5px] border-ink py-2.5 text-center font-semibold">
          {texts.visualButton}
        </p>
      </div>
    </div>
  )
}
