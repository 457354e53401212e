import type { Desk } from '#core/config/desk.ts'
import { recoverLostCode } from '#core/errors/chunk-reload.ts'
import { lazyPart } from '#core/ui/lazy-part.tsx'

/** A site loads its own landing and nothing of the other. */
export const LANDINGS = {
  pelora: lazyPart(async () => (await import('./product/ProductLanding.tsx')).ProductLanding),
  tarvik: lazyPart(async () => (await import('./shop-desk/ShopDeskLanding.tsx')).ShopDeskLanding),
}

/** What the islands of the product's landing show. A page that keeps the server's HTML never loads it. */
export const IslandContent = lazyPart(async () => (await import('./product/IslandContent.tsx')).IslandContent)

/** Awaited with the route, so that the landing comes whole: in the first HTML, and after a move inside the page. */
export async function preloadLanding(desk: Desk): Promise<void> {
  const islands = desk === 'pelora' ? IslandContent.prerender() : undefined
  await Promise.all([LANDINGS[desk].prerender(), islands])
}

/** Awaited before the page is taken over: a landing whose code came later would be drawn anew. */
export async function preloadRenderedLanding(): Promise<void> {
  const desk = document.querySelector('[data-landing]')?.getAttribute('data-landing')
  if (desk) await LANDINGS[desk as Desk].prerender().catch(() => void recoverLostCode())
}
