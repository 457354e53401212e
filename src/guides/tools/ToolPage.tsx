/*
 * Lays out the page of one free tool, from the breadcrumb trail and heading through the working
 * tool to the steps, a prompt to try Pelora, questions and further reading. The tool's id is the
 * thread through it: it selects the component to run, the intro, the steps and the related guides.
 * The language selects the wording, part of which comes from the catalog entry and part from the
 * shared page texts.
 */
import type { Locale } from '#core/config/locale.ts'
import { wholeWords } from '#core/ui/whole-words.tsx'
import type { FreeTool } from '#guides/catalog/tools.ts'
import { QuestionGroup } from '#site/faq/QuestionGroup.tsx'
import { FurtherReading } from './FurtherReading.tsx'
import { TOOL_MODULES } from './tool-modules.ts'
import { TOOL_PAGE_TEXTS } from './tool-page-texts.ts'
import { ToolSection } from './ToolSection.tsx'
import { ToolsTrail } from './ToolsTrail.tsx'
import { TryPelora } from './TryPelora.tsx'

/**
 * A new tool needs an entry under its id in the module map and, for each language, in the intro,
 * steps and guide lists, because all of these are read here or in the aside without a fallback.
 */
export function ToolPage({ tool, lang }: { tool: FreeTool; lang: Locale }) {
  // The whole object is also handed on to the Pelora prompt, so its shape has to suit that
  // component as well as this page.
  const texts = TOOL_PAGE_TEXTS[lang]
  // Name, slug and questions are stored per language on the tool itself, whereas its id is shared
  // by the languages.
  const { name, slug, faq } = tool[lang]
  // The capital letter lets JSX render the looked-up value as a component.
  const Tool = TOOL_MODULES[tool.id]
  // The fallback is an empty block with a fixed height that holds room for the tool, and it is
  // hidden from screen readers. The visible step numbers are hidden from them too, as the ordered
  // list already conveys the order. Each step's own text serves as its React key, so two identical
  // steps in one tool would clash. The two-column layout follows the width of the container rather
  // than that of the window.
  return (
    <div className="@container page pb-16">
      <div className="field pt-3 sm:pt-6">
        <ToolsTrail lang={lang} toolName={name} />
        {/* The tool lays its parts into this grid, beside and under the heading. */}
        <div data-tool={slug} className="grid grid-cols-1 gap-x-12 @3xl:grid-cols-2 @3xl:grid-rows-[1fr]">
          <header className="pb-6">
            <h1 className="text-title hyphens-auto">{wholeWords(name)}</h1>
            <p className="mt-3 max-w-prose text-small @3xl:text-body">{texts.intro[tool.id]}</p>
          </header>
          <Tool lang={lang} fallback={<div aria-hidden className="h-65" />} />
        </div>
      </div>
      <div className="mt-12 space-y-12 sm:mt-18">
        <ToolSection title={texts.how}>
          <ol>
            {texts.steps[tool.id].map((step, index) => (
              <li key={step} className="flex items-baseline gap-4 border-b py-4">
                <span aria-hidden className="font-bold tabular-nums">
                  {index + 1}
                </span>
                <span className="min-w-0">{step}</span>
              </li>
            ))}
          </ol>
        </ToolSection>
        <TryPelora lang={lang} texts={texts} variant="outline" />
        <QuestionGroup id="tool-faq" title={texts.faq} items={faq} />
        <FurtherReading toolId={tool.id} lang={lang} />
      </div>
    </div>
  )
}
