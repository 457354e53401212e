/*
 * Builds the breadcrumb path above a tool page. The home entry always comes first, then the tools
 * index, which carries a link only when a tool name follows it.
 */
import { defineTexts, type Locale } from '#core/config/locale.ts'
import { Breadcrumbs } from '#site/chrome/Breadcrumbs.tsx'
import { TOOLS_INDEX } from '#site/content/tools-index.ts'

const HOME = defineTexts({ tr: { label: 'Ana sayfa', href: '/' }, en: { label: 'Home', href: '/en' } })

/** The way to a tool; without `toolName`, to their index. */
export function ToolsTrail({ lang, toolName }: { lang: Locale; toolName?: string }) {
  const { crumb, path } = TOOLS_INDEX[lang]
  // An empty `toolName` counts as none.
  const rest = toolName ? [{ label: crumb, href: path }, { label: toolName }] : [{ label: crumb }]
  return <Breadcrumbs lang={lang} items={[HOME[lang], ...rest]} />
}
