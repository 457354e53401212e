/*
 * Builds the two kinds of legal page as finished responses: one document, or the index of them
 * all. Both take their content from `legalDocument`, turn it into HTML with the small helpers here
 * and hand it to `plainPage`. The seller's details come from the caller, who may pass null.
 */
import { isFamilyHost, PRODUCT_ORIGIN } from '#core/config/hosts.ts'
import { defineTexts, type Locale } from '#core/config/locale.ts'
import { MAKER_NAME } from '#core/config/maker.ts'
import { parseAddress, safeHref } from '#core/config/safe-href.ts'
import { LEGAL_IDS, type LegalDocRef, legalIndexUrl, legalPageUrl } from '#locale/legal-urls.ts'
import type { LegalTable, SellerDetails } from '#locale/legal/legal-document.ts'
import { editionLine, LEGAL_MODAL_TEXTS, sellerLines } from '#locale/legal/legal-texts.ts'
import { type Html, html, plainPage } from '#service/http/plain-page.ts'
import { legalDocument } from './documents.ts'

const TEXTS = defineTexts({
  tr: { all: 'Tüm yasal metinler', back: 'Geri dön', product: 'Pelora’ya dön' },
  en: { all: 'All legal documents', back: 'Go back', product: 'Back to Pelora' },
})

/** Anyone can write a return address into a link, so it counts only within the family. */
function wayBack(returnTo: string | null, lang: Locale): Html {
  // If no address can be parsed, or its host is outside the family, the button leads to the
  // product instead.
  const address = parseAddress(safeHref(returnTo) ?? '')
  return address && isFamilyHost(address.host)
    ? html`<a class="button filled" href="${address.href}">${TEXTS[lang].back}</a>`
    : html`<a class="button filled" href="${PRODUCT_ORIGIN}/">${TEXTS[lang].product}</a>`
}

function bullets(entries: (string | Html)[]): Html {
  // Takes ready HTML as well as strings, because the index passes links where documents pass plain
  // text.
  return html`<ul>
    ${entries.map((entry) => html`<li>${entry}</li>`)}
  </ul>`
}

function tableOf({ caption, columns, rows }: LegalTable): Html {
  const head = columns.map((column) => html`<th scope="col">${column}</th>`)
  const body = rows.map(
    (cells) =>
      html`<tr>
        ${cells.map((cell) => html`<td>${cell}</td>`)}
      </tr>`,
  )
  return html`<table>
    <caption class="soft">
      ${caption}
    </caption>
    <tr>
      ${head}
    </tr>
    ${body}
  </table>`
}

/**
 * Null still gives a paragraph, so the section says that the details are hidden and does not end
 * without a word.
 */
function sellerOf(seller: SellerDetails | null, lang: Locale): Html {
  return seller
    ? bullets(sellerLines(seller, lang).map((line) => line.join(': ')))
    : html`<p>${LEGAL_MODAL_TEXTS[lang].sellerHidden}</p>`
}

export function documentPage(
  doc: LegalDocRef,
  seller: SellerDetails | null,
  returnTo: string | null,
): Response {
  const { lang } = doc
  const record = legalDocument(doc)
  // Most parts of a section are optional; one that is absent leaves undefined in its place in the
  // template.
  const sections = record.sections.map(
    (section) =>
      html`<section>
        <h2>${section.heading}</h2>
        ${section.paragraphs?.map((paragraph) => html`<p>${paragraph}</p>`)}
        ${section.list && bullets(section.list)} ${section.table && tableOf(section.table)}
        ${section.seller && sellerOf(seller, lang)}
      </section>`,
  )
  return plainPage({
    locale: lang,
    kicker: MAKER_NAME,
    title: record.title,
    body: html`<p class="soft">${editionLine(record, lang)}</p>
      ${sections}
      <p>
        ${wayBack(returnTo, lang)}<a class="button" href="${legalIndexUrl(lang)}">${TEXTS[lang].all}</a>
      </p>`,
  })
}

export function indexPage(lang: Locale): Response {
  // The link text is read from the document itself, so a changed title shows in both places.
  const links = LEGAL_IDS.map(
    (id) => html`<a href="${legalPageUrl(id, lang)}">${legalDocument({ id, lang }).title}</a>`,
  )
  return plainPage({
    locale: lang,
    kicker: MAKER_NAME,
    title: TEXTS[lang].all,
    body: html`${bullets(links)}${wayBack(null, lang)}`,
  })
}
