/*
 * Renders lines with `ownDirection` and checks how far the `bdi` reaches: over spaces, `&` and an
 * emoji between right-to-left words, but not past a comma.
 */
import { renderToStaticMarkup } from 'react-dom/server'
import { expect, test } from 'vitest'
import { ownDirection } from './own-direction.tsx'

test.each([
  ['سارة — 3 simit', '<bdi>سارة</bdi> — 3 simit'],
  ['2 simit, שרה כהן 14:07', '2 simit, <bdi>שרה כהן</bdi> 14:07'],
  ['ورد & هدايا 🌷 سارة, 3 simit', '<bdi>ورد &amp; هدايا 🌷 سارة</bdi>, 3 simit'],
  ['Ayşe — 3 simit', 'Ayşe — 3 simit'],
])('%s', (line, shown) => {
  expect(renderToStaticMarkup(ownDirection(line))).toBe(shown)
})
