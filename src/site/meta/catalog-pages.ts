import { guidesIn, type GuideVersion } from '#guides/catalog/guides.ts'
import { guidePath, toolPath } from '#guides/catalog/slugs.ts'
import { toolsIn, type ToolVersion } from '#guides/catalog/tools.ts'
import { normalizePath, pathLanguage } from './paths.ts'

/** The guide that a path shows, with its texts in the path's language. */
export function guideOfPath(path: string): GuideVersion | undefined {
  const lang = pathLanguage(path)
  return guidesIn(lang).find(({ slug }) => guidePath(slug, lang) === normalizePath(path))
}

/** The free tool that a path shows, with its texts in the path's language. */
export function toolOfPath(path: string): ToolVersion | undefined {
  const lang = pathLanguage(path)
  return toolsIn(lang).find(({ slug }) => toolPath(slug, lang) === normalizePath(path))
}
