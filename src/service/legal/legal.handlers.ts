/*
 * Builds the list of open GET addresses for the legal texts. For Turkish and English alike it
 * holds an index page, then each document as JSON and as a page, and at the end the seller alone
 * as JSON. The list is made once, when the module loads, while the callbacks look up the seller
 * anew on each request from its headers.
 */
import { LEGAL_IDS, type LegalDocRef, legalIndexUrl, legalJsonUrl, legalPageUrl } from '#locale/legal-urls.ts'
import type { Address, Handlers, OpenAddress } from '#service/feature.ts'
import { openAddress } from '#service/http/address.ts'
import { json } from '#service/http/answers.ts'
import { sellerFor } from './company.ts'
import { legalDocument, SELLER_PATH } from './documents.ts'
import { documentPage, indexPage } from './legal-pages.ts'

/**
 * `new URL` without a base throws on a bare path, so the URL builders must give absolute URLs
 * here.
 */
function at(address: string, answer: OpenAddress['answer']): Address {
  return openAddress('GET', new URL(address).pathname, answer, { host: 'maker' })
}

function addressesOf(doc: LegalDocRef): Address[] {
  return [
    at(legalJsonUrl(doc.id, doc.lang), () => json(legalDocument(doc))),
    at(legalPageUrl(doc.id, doc.lang), async ({ request, url }) =>
      documentPage(doc, await sellerFor(request.headers), url.searchParams.get('donus')),
    ),
  ]
}

/** The legal pages of the maker's main site. */
export const handlers: Handlers = {
  addresses: [
    ...(['tr', 'en'] as const).flatMap((lang) => [
      at(legalIndexUrl(lang), () => indexPage(lang)),
      ...LEGAL_IDS.flatMap((id) => addressesOf({ id, lang })),
    ]),
    openAddress(
      'GET',
      SELLER_PATH,
      async ({ request }) => json({ seller: await sellerFor(request.headers) }),
      { host: 'maker' },
    ),
  ],
}
