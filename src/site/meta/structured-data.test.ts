/*
 * Checks the JSON-LD string that buildJsonLd returns for chosen pages of the two desks, pelora and
 * tarvik. Its graph is parsed by graphOf, with the organization node in front, so a page's own
 * nodes begin at index 1 and the breadcrumb list, where there is one, stands last. One table
 * compares the kinds and sizes of the nodes, another the trails, and the single tests look at
 * article fields, language and escaping. The expected sizes follow the site's content and
 * catalogues, so adding a question or a guide there changes them; only the shop home questions are
 * mocked.
 */
import { expect, test, vi } from 'vitest'
import type { Desk } from '#core/config/desk.ts'
import { buildJsonLd } from './structured-data.ts'

// Vitest lifts this call above the imports, so structured-data.ts already receives the mocked
// lists when it loads. One question per language gives the "FAQPage of 1" of tarvik's /en, and the
// Turkish one carries the markup that the last test needs.
vi.mock(import('#site/content/shop-home-faq.ts'), () => ({
  SHOP_HOME_FAQ_TR: [{ q: 'Does </script><!-- end the element?', a: 'No.' }],
  SHOP_HOME_FAQ_EN: [{ q: 'Is this the page of Ardena?', a: 'Yes.' }],
}))

const PELORA = 'https://pelora.dovrel.localhost'
const ARDENA = 'https://ardena.dovrel.localhost'
const MAKER = { '@id': 'https://dovrel.localhost/#organization' }

interface Node {
  '@type': string
  mainEntity?: { acceptedAnswer: { text: string } }[]
  itemListElement?: { name: string; item?: string }[]
}

/**
 * Only a path that ends in "lang=en" passes 'en' as the language. '/en/guides' is sent with 'tr',
 * so such rows also prove that the path itself decides the language there. A page that is not
 * indexable would yield an empty string, on which JSON.parse throws.
 */
function graphOf(path: string, desk: Desk = 'pelora'): Node[] {
  return JSON.parse(buildJsonLd(path, path.endsWith('lang=en') ? 'en' : 'tr', desk))['@graph']
}

test.each<[Desk, string, string]>([
  ['pelora', '/', 'WebSite, SoftwareApplication, FAQPage of 4'],
  ['pelora', '/index', 'WebSite, SoftwareApplication, FAQPage of 4'],
  ['pelora', '/en', 'SoftwareApplication, FAQPage of 4, BreadcrumbList of 1'],
  ['tarvik', '/en', 'SoftwareApplication, FAQPage of 1, BreadcrumbList of 1'],
  ['pelora', '/features', 'SoftwareApplication, FAQPage of 3, BreadcrumbList of 2'],
  ['tarvik', '/ozellikler', 'SoftwareApplication, FAQPage of 7, BreadcrumbList of 2'],
  ['pelora', '/sss', 'FAQPage of 12, BreadcrumbList of 2'],
  ['pelora', '/faq', 'FAQPage of 12, BreadcrumbList of 2'],
  ['tarvik', '/faq', 'FAQPage of 5, BreadcrumbList of 2'],
  ['pelora', '/indir', 'MobileApplication, BreadcrumbList of 2'],
  ['pelora', '/rehber/', 'ItemList of 20, BreadcrumbList of 2'],
  ['pelora', '/en/guides', 'ItemList of 10, BreadcrumbList of 2'],
  ['pelora', '/rehber/pelora-apk-indir-kurulum', 'Article, FAQPage of 3, BreadcrumbList of 3'],
  ['pelora', '/araclar', 'ItemList of 2, BreadcrumbList of 2'],
  ['pelora', '/en/tools/instagram-resizer', 'WebApplication, FAQPage of 4, BreadcrumbList of 3'],
  ['pelora', '/hakkimizda', 'BreadcrumbList of 2'],
])('%s %s: the maker, then %s', (desk, path, outline) => {
  const nodes = graphOf(path, desk).map((node) => {
    // A question page has mainEntity and a list has itemListElement; a node with neither is
    // outlined by its type alone, as "Article" is.
    const entries = node.mainEntity ?? node.itemListElement
    return entries ? `${node['@type']} of ${entries.length}` : node['@type']
  })
  // The comparison is of one joined string, so the order of the nodes counts as much as their
  // number.
  expect(nodes.join(', ')).toBe(`Organization, ${outline}`)
})

test.each<[Desk, string, string[]]>([
  ['tarvik', '/about', [`Home ${ARDENA}/en`, `About ${ARDENA}/about`]],
  ['pelora', '/yasal/cerez', [`Ana sayfa ${PELORA}/`, `Çerezler ${PELORA}/cerezler`]],
  [
    'tarvik',
    '/araclar/hashtag-uretici',
    [
      `Ana sayfa ${PELORA}/`,
      `Araçlar ${PELORA}/araclar`,
      `Hashtag üretici ${PELORA}/araclar/hashtag-uretici`,
    ],
  ],
])('the trail of %s %s', (desk, path, trail) => {
  // A trail does not have to stay on the host of the desk: the tool page asked for on tarvik leads
  // through pelora addresses, while tarvik's /about keeps its own.
  expect(
    graphOf(path, desk)
      .at(-1)
      ?.itemListElement?.map(({ name, item }) => `${name} ${item}`),
  ).toEqual(trail)
})

test('an English guide is an article with the date of its Turkish record, the same on both sites', () => {
  const path = '/en/guides/instagram-story-size'
  expect(graphOf(path)[1]).toMatchObject({
    '@type': 'Article',
    headline: 'Instagram story size: dimensions and safe zones',
    inLanguage: 'en',
    dateModified: '2026-10-10',
    mainEntityOfPage: PELORA + path,
    image: `${PELORA}/og/guides/instagram-story-size.jpg`,
    author: MAKER,
  })
  // No desk is given in the first call, so this compares pelora, the default, with tarvik.
  expect(graphOf(path, 'tarvik')).toEqual(graphOf(path))
})

test("the product's home follows the language of the query; the shop desk's stays Turkish", () => {
  expect(graphOf('/?lang=en')[1]).toMatchObject({ name: 'Pelora', url: `${PELORA}/en`, inLanguage: 'en' })
  // The slice skips the organization and stops before the questions, since toMatchObject wants
  // arrays of equal length.
  expect(graphOf('/?lang=en', 'tarvik').slice(1, 3)).toMatchObject([
    { '@id': `${ARDENA}/#website`, name: 'Ardena', inLanguage: 'tr-TR' },
    { '@id': `${ARDENA}/#software`, name: 'Ardena', image: `${ARDENA}/og-tarvik.png` },
  ])
})

test('no text can close the script element that carries the data', () => {
  // The raw string is searched here, because parsing turns the escapes back into "<". The next
  // check then shows that the question comes through whole.
  expect(buildJsonLd('/', 'tr', 'tarvik')).not.toContain('<')
  expect(graphOf('/', 'tarvik').at(-1)?.mainEntity).toMatchObject([
    { name: 'Does </script><!-- end the element?' },
  ])
})
