/*
 * Clicks links in a real DOM and checks two results together: which document is handed to the
 * opener, and whether the link's own listener ran. A click that opens a document must never reach
 * that listener, while any other click must pass through to it.
 */
import { expect, onTestFinished, test, vi } from 'vitest'
import { HOSTS } from '#core/config/hosts.ts'
import { installLegalModal } from './legal-links.ts'

/** What a click on such a link opens, and whether the page's own handlers get to see it. */
function click(attributes: Record<string, string>, how: MouseEventInit = {}) {
  const open = vi.fn()
  const pageHandler = vi.fn((event: Event) => event.preventDefault())
  const link = document.body.appendChild(document.createElement('a'))
  for (const [name, value] of Object.entries(attributes)) link.setAttribute(name, value)
  // Added before the modal's handler, so that one cannot win merely by being registered first.
  link.addEventListener('click', pageHandler)
  // The installer returns its own remover; without it, one row's handler would still answer the
  // clicks of the next.
  onTestFinished(installLegalModal(open))
  onTestFinished(() => link.remove())

  // The click lands on a child of the link, so the handler has to find the link around the target.
  const word = link.appendChild(document.createElement('b'))
  word.dispatchEvent(new MouseEvent('click', { bubbles: true, cancelable: true, ...how }))
  return { opened: open.mock.lastCall?.[0], reachedPage: pageHandler.mock.calls.length > 0 }
}

test.each([
  ['/gizlilik/', 'gizlilik', 'tr'],
  ['/yasal/iade', 'iptal-iade', 'tr'],
  ['/legal/distance-sales', 'mesafeli-satis', 'en'],
  [`https://${HOSTS.maker}/yasal/abonelik`, 'abonelik', 'tr'],
  [`https://www.${HOSTS.maker}/en/legal/cookies`, 'cerezler', 'en'],
])('%s opens its document in place of the page', (href, id, lang) => {
  expect(click({ href })).toEqual({ opened: { id, lang }, reachedPage: false })
})

// A known id is not enough: `/veri-silme` names a document, but with `code` in its query it
// belongs to the page.
test.each<[string, Record<string, string>, MouseEventInit?]>([
  ['an unknown document', { href: '/yasal/yok' }],
  ['the list of documents', { href: `https://${HOSTS.maker}/yasal` }],
  ['the state of a deletion', { href: '/veri-silme?code=a' }],
  ['a foreign site', { href: 'https://example.com/privacy' }],
  ['the link to the full page', { href: '/gizlilik', 'data-legal-full': '' }],
  ['a link into a new tab', { href: '/gizlilik', target: '_blank' }],
  ['a click with the control key', { href: '/gizlilik' }, { ctrlKey: true }],
])('%s is left alone', (_, attributes, how) => {
  expect(click(attributes, how)).toEqual({ opened: undefined, reachedPage: true })
})
