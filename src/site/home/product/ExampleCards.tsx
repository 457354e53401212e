/*
 * Draws the landing's examples, each as an article in three parts: the shop and its platform, the
 * photo with what was typed, and the resulting caption and tags. The examples and the labels
 * around them are looked up by the same language.
 */
import type { Locale } from '#core/config/locale.ts'
import { Photo } from '#core/ui/Photo.tsx'
import { EXAMPLE_PHOTO_SIZE, samplePath } from '#site/content/hero-photo.ts'
import { LANDING_EXAMPLES } from '#site/content/landing-examples.ts'
import { LANDING_TEXTS } from '#site/content/landing-texts.ts'

/** What the shopkeeper gave stands on the counter, and what was made from it hangs under it. */
export function ExampleCards({ lang }: { lang: Locale }) {
  const texts = LANDING_TEXTS[lang]
  // From lg the grid fills downwards, three rows to a column. Each article is display: contents,
  // so it has no box of its own and its children become the grid items: the first article takes
  // rows 1 to 3 of column 1, the second those of column 2. This holds only while an article has
  // exactly three children; a fourth would slip into the next column and shift everything after
  // it.
  return (
    <div className="grid grid-cols-1 lg:mt-10 lg:grid-flow-col lg:grid-cols-3 lg:grid-rows-[auto_auto_1fr]">
      {LANDING_EXAMPLES[lang].map(({ photo, shop, input, platform, caption, tags }) => (
        // Side by side, their parts share the rows. A subgrid would need Chrome 117.
        <article key={shop} lang={lang} className="contents lg:*:pr-8">
          <div className="mt-8 pb-4 lg:mt-0">
            <h3 className="text-name">{shop}</h3>
            <p className="mt-1 text-small text-soft">{platform}</p>
          </div>
          <div className="counter flex flex-wrap-reverse items-start gap-x-4">
            <Photo
              src={samplePath(photo)}
              {...EXAMPLE_PHOTO_SIZE}
              alt=""
              className="w-1/2 max-w-52 shrink-0"
            />
            <p className="min-w-0 flex-1 basis-[7rem] pb-3 text-small">
              <span className="mb-1 block text-smallest font-semibold text-soft">{texts.exampleInput}</span>
              {input}
            </p>
          </div>
          <div className="pt-4">
            <p className="text-smallest font-semibold text-soft">{texts.exampleOutput}</p>
            <p className="mt-1 text-lead">{caption}</p>
            <p className="mt-2 text-small font-semibold text-primary">{tags}</p>
          </div>
        </article>
      ))}
    </div>
  )
}
