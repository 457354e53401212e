/*
 * Renders the closing aside of a tool page, with links to the guides chosen for that tool and,
 * when there is one, a link to another tool in the same language. The tool id picks the guide
 * slugs from the page texts, and each slug then yields both the address and the title.
 */
import type { Locale } from '#core/config/locale.ts'
import { guidePath, type ToolId, toolPath } from '#guides/catalog/slugs.ts'
import { GUIDE_TITLES } from '#guides/catalog/titles.ts'
import { toolsIn } from '#guides/catalog/tools.ts'
import { TOOL_PAGE_TEXTS } from './tool-page-texts.ts'
import { ToolSection } from './ToolSection.tsx'

/**
 * The guide title is looked up by slug alone, while the path also takes the language. The visible
 * titles therefore match the page only as long as the slug list under each language names guides
 * written in it. The slug is also the React key, so a guide may appear once per tool.
 */
export function FurtherReading({ toolId, lang }: { toolId: ToolId; lang: Locale }) {
  // Picking the language here settles the headings and the guide list together.
  const texts = TOOL_PAGE_TEXTS[lang]
  // Takes the first tool in catalog order that isn't the current one: with tools A, B and C, the
  // pages of B and C both link to A, and A links to B. With a single tool in the language the
  // result is undefined, and the paragraph below is left out.
  const other = toolsIn(lang).find(({ id }) => id !== toolId)
  return (
    <ToolSection as="aside" title={texts.guides}>
      <ul className="list-disc py-2 pl-5">
        {texts.guideSlugs[toolId].map((slug) => (
          <li key={slug}>
            <a href={guidePath(slug, lang)} className="ui-link block w-fit py-2.5">
              {GUIDE_TITLES[slug].title}
            </a>
          </li>
        ))}
      </ul>
      {other && (
        <p className="border-t pt-2 text-soft">
          {texts.other}:{' '}
          <a href={toolPath(other.slug, lang)} className="ui-link inline-block py-2.5 text-ink">
            {other.name}
          </a>
        </p>
      )}
    </ToolSection>
  )
}
