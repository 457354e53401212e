/*
 * Draws a legal document that has already been read: the edition line, then the sections in their
 * order. Every value goes in as a React text child, so markup inside it shows as letters. What
 * reveals the seller is settled once, before the sections, and is placed at the end of those
 * marked with `seller`.
 */
import type { ReactNode } from 'react'
import type { Locale } from '#core/config/locale.ts'
import { safeHref } from '#core/config/safe-href.ts'
import type { LegalDocument, LegalTable } from './legal-document.ts'
import { editionLine } from './legal-texts.ts'
import { SellerReveal } from './SellerReveal.tsx'

interface LegalTextProps {
  record: LegalDocument
  lang: Locale
  /** Another way to the seller's details than the document's own endpoint. */
  sellerReveal?: ReactNode
}

export function LegalText({ record, lang, sellerReveal }: LegalTextProps) {
  // The endpoint comes out of another site's answer, so it has to pass `safeHref` before a button
  // may ask it.
  const endpoint = safeHref(record.sellerEndpoint)
  // Only null or undefined falls back to the endpoint; a caller that passes `false` gets no reveal
  // at all.
  const reveal = sellerReveal ?? (endpoint && <SellerReveal endpoint={endpoint} lang={lang} />)
  // Sections are keyed by heading, so headings must differ within a document. Paragraphs and
  // entries may repeat and are keyed by position. `!!` turns a list length of 0 into false,
  // because React would draw the bare 0.
  return (
    <>
      <p className="text-smallest text-soft">{editionLine(record, lang)}</p>
      {record.sections.map(({ heading, paragraphs, list, table, seller }) => (
        <section key={heading} className="mt-6 space-y-2 leading-normal">
          <h3 className="text-body font-semibold">{heading}</h3>
          {paragraphs?.map((paragraph, index) => (
            <p key={index}>{paragraph}</p>
          ))}
          {!!list?.length && (
            <ul className="list-disc space-y-1 pl-[1.25em]">
              {list.map((entry, index) => (
                <li key={index}>{entry}</li>
              ))}
            </ul>
          )}
          {table && <Table {...table} />}
          {seller && reveal}
        </section>
      ))}
    </>
  )
}

/**
 * The frame scrolls, not the page. `tabIndex` lets a keyboard reach and scroll it, and the group
 * role with the caption as label gives that stop a name. Cells meet their columns by position
 * alone.
 */
function Table({ caption, columns, rows }: LegalTable) {
  return (
    // oxlint-disable-next-line jsx-a11y/no-noninteractive-tabindex -- it scrolls sideways on a phone
    <div role="group" aria-label={caption} tabIndex={0} className="bleed overflow-x-auto -outline-offset-3">
      <table className="ui-table min-w-[32.5rem]">
        <caption className="text-start text-soft">{caption}</caption>
        <thead>
          <tr>
            {columns.map((column, index) => (
              <th key={index} scope="col">
                {column}
              </th>
            ))}
          </tr>
        </thead>
        <tbody>
          {rows.map((cells, row) => (
            <tr key={row}>
              {cells.map((cell, index) => (
                <td key={index}>{cell}</td>
              ))}
            </tr>
          ))}
        </tbody>
      </table>
    </div>
  )
}
