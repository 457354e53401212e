/*
 * Renders the English index of guides: an introduction with links to the tools and the Turkish
 * index, the guides that have an English version, and the tools again as a list. It takes no props
 * and keeps no state, as everything comes from the catalog constants.
 */
import { GUIDE_DESCRIPTIONS } from '#guides/catalog/descriptions.ts'
import { TOOL_NAMES } from '#guides/catalog/popular.ts'
import { GUIDE_SLUGS, guidePath, GUIDES_PATH, TOOL_SLUGS, toolPath } from '#guides/catalog/slugs.ts'
import { GUIDE_TITLES } from '#guides/catalog/titles.ts'
import { GuidesTrail } from '#guides/GuidesTrail.tsx'

/**
 * Flattening an empty array adds nothing, so guides without an English slug drop out:
 * `['instagram-hashtag-secimi']` gives no item, while the post sizes pair gives
 * `instagram-post-sizes`. The order of `GUIDE_SLUGS` is kept.
 */
const ENGLISH_SLUGS = GUIDE_SLUGS.flatMap(([, en]) => en ?? [])
/**
 * Taken by position, while the link texts in the introduction are fixed. Reordering `TOOL_SLUGS`
 * would still compile but send each link to the other tool.
 */
const [RESIZER, HASHTAGS] = TOOL_SLUGS

/**
 * The wrapper sets `lang="en"` for its content, and the link to the Turkish index carries
 * `hrefLang` because its target is in another language.
 */
export function EnglishGuidesIndexPage() {
  return (
    <div lang="en" className="@container page pt-3 pb-16 sm:pt-8">
      <GuidesTrail lang="en" />
      <header className="max-w-3xl">
        <h1 className="text-title max-sm:text-decision">Instagram guides for small businesses</h1>
        <p className="mt-3 text-soft sm:text-lead">
          Step-by-step answers to the questions that small shops and creators search for, one question per
          guide.
        </p>
        <p className="mt-3">
          Prefer to just fix a photo? Try the free{' '}
          <a href={toolPath(RESIZER.en, 'en')} className="ui-link">
            Instagram resizer
          </a>{' '}
          or the{' '}
          <a href={toolPath(HASHTAGS.en, 'en')} className="ui-link">
            hashtag generator
          </a>
          .{' '}
          <a href={GUIDES_PATH.tr} hrefLang="tr" className="ui-link inline-block">
            Guides in Turkish
          </a>
        </p>
      </header>
      <ul className="mt-8 grid grid-cols-1 gap-x-12 gap-y-6 sm:mt-12 @2xl:grid-cols-2">
        {ENGLISH_SLUGS.map((slug) => (
          <li key={slug} className="border-t pt-5">
            <h2 className="text-name wrap-break-word @xl:text-section">
              <a href={guidePath(slug, 'en')} className="decoration-2 underline-offset-4 hover:underline">
                {GUIDE_TITLES[slug].title}
              </a>
            </h2>
            <p className="mt-2 text-soft">{GUIDE_DESCRIPTIONS[slug]}</p>
          </li>
        ))}
      </ul>
      <section className="mt-12">
        <h2 className="border-b-2 border-ink pb-3 text-section">Free tools</h2>
        <ul className="list-disc py-2 pl-5">
          {TOOL_SLUGS.map(({ id, en }) => (
            <li key={id}>
              <a href={toolPath(en, 'en')} className="ui-link block w-fit py-2.5">
                {TOOL_NAMES[id].en}
              </a>
            </li>
          ))}
        </ul>
      </section>
    </div>
  )
}
