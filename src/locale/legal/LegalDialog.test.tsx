/*
 * Renders the dialog over a stubbed `fetch` and checks what the reader sees for good, refused and
 * malformed answers. `openWith` queues the answers: the first goes to the document, which is read
 * on mount, and the second to the seller's details, which are read when the button is pressed.
 */
import { afterEach, expect, test, vi } from 'vitest'
import { press, render } from '#core/testing/render.tsx'
import type { LegalDocument } from './legal-document.ts'
import { LegalDialog } from './LegalDialog.tsx'

/**
 * The tags in the paragraph must come out as letters. The button needs both the section's `seller`
 * mark and the `sellerEndpoint`.
 */
const CONTRACT: LegalDocument = {
  title: 'Sözleşme',
  effective: '2026-11-10',
  version: 3,
  sections: [{ heading: 'Taraflar', paragraphs: ['<b>Alıcı</b>'], seller: true }],
  sellerEndpoint: 'https://example.com/seller',
}

afterEach(() => void vi.unstubAllGlobals())

/** Opens the dialog; the legal site gives these answers in turn. */
async function openWith(...answers: Response[]) {
  // Answers leave the queue in the order of the calls, and a call beyond the last one gets
  // undefined.
  const fetch = vi.fn(async (_address: string, _init: RequestInit) => answers.shift())
  vi.stubGlobal('fetch', fetch)
  await render(<LegalDialog doc={{ id: 'mesafeli-satis', lang: 'tr' }} fullPage="/" onClose={() => {}} />)
  return fetch
}

const shown = () => document.querySelector('dialog')?.textContent

test('a document is shown as plain text, and only the seller is asked with cookies', async () => {
  const fetch = await openWith(Response.json(CONTRACT), Response.json({ seller: null }))
  // `textContent` puts nothing between elements, so the edition line runs straight into the
  // heading: `Sürüm 3Taraflar`.
  expect(shown()).toContain('Yürürlük: 10.11.2026 · Sürüm 3Taraflar<b>Alıcı</b>')

  await press('Satıcı bilgilerini göster')
  expect(shown()).toContain('Satıcı bilgileri giriş yaptığında gösterilir.')
  expect(fetch.mock.calls.map(([, init]) => init.credentials)).toEqual(['omit', 'include'])
})

// The first answer has a valid body, so only its status can give it away. In the last, a list
// entry is an object, which `isLegalDocument` refuses and React could not draw.
test.each([
  ['a refusal', Response.json(CONTRACT, { status: 500 })],
  ['a page', new Response('<html>')],
  ['another shape', Response.json({ ...CONTRACT, sections: [{ heading: 'A', list: [{}] }] })],
])('%s in place of the document leaves the way to the full page', async (_, answer) => {
  await openWith(answer)
  expect(shown()).toMatch(/Metin şu an yüklenemedi\..*Tam sayfada aç/)
})

test('a failed read of the seller is not taken for being signed out', async () => {
  // The body `{}` would pass as an answer without a seller, which reads as signed out. Only the
  // status 500 tells the two apart.
  await openWith(Response.json(CONTRACT), Response.json({}, { status: 500 }))
  await press('Satıcı bilgilerini göster')
  expect(shown()).toContain('Satıcı bilgileri şu an alınamadı')
})

test.each([undefined, 'javascript:alert(1)'])('the endpoint %s gives no button', async (sellerEndpoint) => {
  // `Response.json` drops a field that is undefined, so the first case sends a document without
  // any endpoint.
  await openWith(Response.json({ ...CONTRACT, sellerEndpoint }))
  expect(shown()).toContain('Taraflar')
  expect(shown()).not.toContain('Satıcı bilgilerini göster')
})
