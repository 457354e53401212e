/*
 * Draws the brand side of the sign-in screen, with no state of its own. Both layouts are in the
 * HTML and CSS picks between them at the lg width: phones get the short lead beside the photo,
 * wide screens the large product line and a second band below.
 */
import { Photo } from '#core/ui/Photo.tsx'
import { useTexts } from '#locale/use-locale.ts'
import { BrandWordmark } from '#site/brand/BrandWordmark.tsx'
import { OrbitMark } from '#site/brand/OrbitMark.tsx'
import { HERO_PHOTO } from '#site/content/hero-photo.ts'
import { LOGIN_TEXTS } from './login-texts.ts'

/** A sentence and a photo on the counter: above the form on phones, beside it on wide screens. */
export function LoginHero() {
  const texts = useTexts(LOGIN_TEXTS)
  // The photo's sizes repeat its width classes, so change them together or the browser may fetch
  // the wrong file. On a phone 360px wide, 42vw is about 151px; from about 410px on, the cap of
  // 172px holds. The empty alt marks the photo as decoration.
  return (
    <div className="flex flex-col overflow-clip lg:sticky lg:top-0 lg:h-dvh">
      <div className="@container counter bg-field lg:flex lg:flex-1">
        <div className="mx-auto grid w-full max-w-md grid-cols-[1fr_auto] grid-rows-[auto_1fr] gap-x-3 px-edge pt-5 @max-[19rem]:flex @max-[19rem]:flex-col lg:max-w-none lg:gap-x-8 lg:px-12 lg:pt-10">
          <a href="/" className="justify-self-start">
            <BrandWordmark />
          </a>
          <p className="col-start-1 self-end py-4 text-section lg:hidden [@media(height<44rem)]:text-name">
            {texts.mobileLead}
          </p>
          <p translate="no" className="col-start-1 self-end pb-6 text-title max-lg:hidden 2xl:text-landing">
            Pelora, <span className="block text-primary">Dovrel Works.</span>
          </p>
          <Photo
            {...HERO_PHOTO}
            sizes="(min-width: 1024px) min(22vw, 400px), min(42vw, 172px)"
            alt=""
            loading="eager"
            className="col-start-2 row-span-2 row-start-1 w-[min(42vw,172px,20svh)] self-end lg:w-[min(22vw,400px)]"
          />
        </div>
      </div>
      <div className="flex h-[32%] justify-between gap-8 border-r px-12 pt-6 pb-10 max-lg:hidden">
        <div className="flex max-w-md flex-col justify-between gap-4">
          <p className="text-lead">{texts.heroBody}</p>
          <p className="text-small font-semibold">{texts.tag}</p>
        </div>
        <OrbitMark className="size-32 shrink-0 self-end" />
      </div>
    </div>
  )
}
