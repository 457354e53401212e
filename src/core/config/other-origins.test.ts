/*
 * Checks who may frame the site and where the support widget's script may come from. The two
 * tables put much the same page hosts to `pickPreviewParentOrigin` and `frameAncestorsOf`, whose
 * answers have to agree. The rows with a live preview need `MAKER_DOMAIN` to be
 * `dovrel.localhost`, its fallback.
 */
import { expect, test } from 'vitest'
import { frameAncestorsOf, pickPreviewParentOrigin } from './builder.ts'
import { allowedSupportWidgetUrl, SUPPORT_WIDGET_URL, supportWidgetAllowedOnPath } from './support-widget.ts'

// A parent without a scheme is read as https. Just one label may stand before `.preview.`, so
// `a.shop` has no editor.
test.for([
  ['http://localhost:5173/editor', 'pelora.dovrel.localhost', 'http://localhost:5173'],
  ['https://stranger.example/', 'pelora.dovrel.localhost', undefined],
  ['https://localhost.stranger.example/', 'pelora.dovrel.localhost', undefined],
  ['ftp://localhost/', 'pelora.dovrel.localhost', undefined],
  ['duda.maker.example', 'shop.preview.maker.example', 'https://duda.maker.example'],
  ['https://duda.maker.example/', 'a.shop.preview.maker.example', undefined],
  ['https://anyone.example/', 'shop.live.preview.dovrel.localhost:3000', 'https://anyone.example'],
] as const)('a frame of %s around %s is answered at %s', ([parent, pageHost, origin]) => {
  // The empty entry in front is passed over, not taken as an answer.
  expect(pickPreviewParentOrigin(['', parent], pageHost)).toBe(origin)
})

test.for([
  ['pelora.dovrel.localhost:3000', 'http://localhost:*', true],
  ['pelora.dovrel.localhost:3000', 'http:', false],
  ['shop.preview.maker.example', 'https://duda.maker.example:*', true],
  ['a.shop.preview.maker.example', 'https://duda.maker.example:*', false],
  ['shop.live.preview.dovrel.localhost:3000', 'https:', true],
] as const)('around %s a frame of %s is allowed: %s', ([pageHost, parent, isAllowed]) => {
  expect(frameAncestorsOf(pageHost).split(' ').includes(parent)).toBe(isAllowed)
})

test('only our own support widget is ever loaded, and not on the staff’s or the builder’s paths, or a shop’s page', () => {
  const urlOf = (enabled: unknown, widgetUrl: unknown) =>
    allowedSupportWidgetUrl({ support: { enabled, widgetUrl } })
  expect(urlOf(true, ` ${SUPPORT_WIDGET_URL} `)).toBe(SUPPORT_WIDGET_URL)
  expect(urlOf(true, 'https://stranger.example/support/widget.js')).toBeUndefined()
  // The text 'true' does not switch the widget on; only the boolean does.
  expect(urlOf('true', SUPPORT_WIDGET_URL)).toBeUndefined()
  const paths = ['/Yonetim/panel', '/yonetim_', '/__duda', '/@tasfirin', '/yonetimler', '/']
  expect(paths.filter(supportWidgetAllowedOnPath)).toEqual(['/yonetimler', '/'])
})
