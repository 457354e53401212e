/*
 * Checks how the brand mark and favicon follow the staff site's answer, using the real modules
 * with a stubbed fetch, storage and document head. Each case goes through openPage, which reports
 * the number of requests, the logo shown and the icons left in the head.
 */
import { afterEach, expect, test, vi } from 'vitest'

const KEPT = JSON.stringify({ pelora: { logo: '/kept.png' } })

/** A new page load with two marks on it. */
async function openPage(kept: string, answer: Response) {
  // The brand store and its asked flag live in module scope. Without the reset, the second case
  // would find the flag set and send no request; for the same reason the components are imported
  // only after it.
  vi.resetModules()
  const fetch = vi.fn().mockResolvedValue(answer)
  vi.stubGlobal('fetch', fetch)
  localStorage.setItem('dw_brand', kept)
  document.head.innerHTML = '<link rel="icon" href="/own.svg">'

  const { render } = await import('#core/testing/render.tsx')
  const { BrandMark } = await import('./BrandMark.tsx')
  // Two marks share one store, so a count of 1 shows that the second mark did not ask again.
  const page = await render([<BrandMark key={1} />, <BrandMark key={2} />])
  return {
    asked: fetch.mock.calls.length,
    logo: page.querySelector('img')?.getAttribute('src') ?? 'built in',
    icons: [...document.querySelectorAll('[rel="icon"]')].map((link) => link.getAttribute('href')),
  }
}

afterEach(() => vi.unstubAllGlobals())

test("the staff's logo and favicon are asked for once, shown and kept", async () => {
  const map = { pelora: { logo: '/new.png', favicon: '/new.ico' } }
  expect(await openPage(KEPT, Response.json(map))).toEqual({
    asked: 1,
    logo: '/new.png',
    icons: ['/new.ico'],
  })
  // The answer is kept whole, as it was sent, for the next page load to show before its own
  // request ends.
  expect(localStorage.getItem('dw_brand')).toBe(JSON.stringify(map))
})

// In the first two rows the answer is dropped before it is stored, so the kept logo stays. In the
// last row the answer is a record and is stored, but neither address in it is usable.
test.each([
  ['a failure', KEPT, Response.json({}, { status: 503 }), '/kept.png'],
  ['no record', KEPT, Response.json([1]), '/kept.png'],
  ['no JSON, and none kept', '{', new Response('<html>'), 'built in'],
  ['odd addresses', '7', Response.json({ pelora: { logo: 7, favicon: 'javascript:alert(1)' } }), 'built in'],
])('%s from the staff site harms nothing', async (_, kept, answer, logo) => {
  expect(await openPage(kept, answer)).toEqual({ asked: 1, logo, icons: ['/own.svg'] })
})

test("the shop desk's landing page keeps its favicon", async () => {
  // On this address the effect returns before it reads storage, so even the kept logo does not
  // appear.
  vi.stubGlobal('location', new URL('https://ardena.dovrel.localhost/'))
  const shown = await openPage(KEPT, Response.json({ pelora: { favicon: '/new.ico' } }))
  expect(shown).toEqual({ asked: 0, logo: 'built in', icons: ['/own.svg'] })
})
