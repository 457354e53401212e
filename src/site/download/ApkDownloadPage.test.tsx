/*
 * Checks that the download page still offers the file when reading the release details fails.
 * Router links, the session and the server call are replaced, so the page renders signed out and
 * the read rejects as a failed network request would.
 */
import { expect, test, vi } from 'vitest'
import { renderWithData, see } from '#core/testing/render.tsx'
import { ApkDownloadPage } from './ApkDownloadPage.tsx'

vi.mock('@tanstack/react-router', async (original) => ({ ...(await original<object>()), Link: 'a' }))
vi.mock('#core/session/session.ts', () => ({ useUser: () => null }))
vi.mock('./operations.ts', () => ({
  getReleaseAccess: () => Promise.reject(new TypeError('Failed to fetch')),
}))

test('after a failed read the file is still offered, without size or digest', async () => {
  const page = await renderWithData(<ApkDownloadPage served={null} />)
  // Wait for this text first: the button is offered while the read is still pending too, so
  // checking it earlier would prove nothing about the failure.
  await see('Şu an gösterilemiyor.')
  // The closing anchor rules out a size, since a label such as "(v1.2, 8 MB)" has a comma where
  // the pattern wants the bracket.
  expect(page.querySelector('a[download]')?.textContent).toMatch(/^APK indir \(v[\d.]+\)$/)
  expect(page.textContent).not.toContain('henüz yayında değil')
})
