/*
 * Mounts the translator at an address with lang=de, its widget module mocked, and expects the
 * cookie to name that language.
 */
import { expect, test, vi } from 'vitest'
import { render } from '#core/testing/render.tsx'
import { PageTranslator } from './PageTranslator.tsx'

vi.mock('./translator-widget.ts')

test('a translator that comes late finds the language that the address asks for', async () => {
  history.replaceState(null, '', '/login?lang=de')
  await render(<PageTranslator />)
  expect(document.cookie).toContain('googtrans=/tr/de')
})
