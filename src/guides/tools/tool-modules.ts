import { recoverLostCode } from '#core/errors/chunk-reload.ts'
import { lazyPart } from '#core/ui/lazy-part.tsx'
import { TOOL_SLUGS } from '#guides/catalog/slugs.ts'

/** A page loads its own tool and nothing of the other. */
export const TOOL_MODULES = {
  resizer: lazyPart(async () => (await import('./resizer/ResizerTool.tsx')).ResizerTool),
  hashtags: lazyPart(async () => (await import('./hashtags/HashtagTool.tsx')).HashtagTool),
}

/** Awaited with the route, so that the tool stands in the first HTML and can be used before any script. */
export async function preloadTool(slug: string | null | undefined): Promise<void> {
  const tool = TOOL_SLUGS.find(({ tr, en }) => slug === tr || slug === en)
  if (tool) await TOOL_MODULES[tool.id].prerender()
}

/** Awaited before the page is taken over: a tool whose code came later would be drawn anew, with empty fields. */
export async function preloadRenderedTool(): Promise<void> {
  const slug = document.querySelector('[data-tool]')?.getAttribute('data-tool')
  await preloadTool(slug).catch(() => void recoverLostCode())
}
