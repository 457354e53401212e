/*
 * Pins down the light syntax of the guides: how a source splits into blocks and sections, and
 * which links are cut out of a text.
 */
import { expect, test } from 'vitest'
import { type GuideBlock, parseGuideBody, splitInlineLinks } from './guide-body.ts'

test.each<[string, string, GuideBlock[]]>([
  ['wrapped lines are one paragraph', 'a\n b \n\n\nc', [{ p: 'a b' }, { p: 'c' }]],
  ['a line of blanks separates nothing', 'a\n  \nb', [{ p: 'a b' }]],
  ['Windows line ends', '- a\r\n- b\r\n\r\nc', [{ list: ['a', 'b'] }, { p: 'c' }]],
  ['steps lose their numbers', '3. a\n1.  b', [{ steps: ['a', 'b'] }]],
  ['other numbers are text', '1.5 kg\n\n2) b', [{ p: '1.5 kg' }, { p: '2) b' }]],
  ['a list with a plain line is text', 'a\n- b', [{ p: 'a - b' }]],
  ['lines under a sub-heading are its paragraph', '### 1. a\n- b\n- c', [{ h3: '1. a' }, { p: '- b - c' }]],
  [
    'only a first line is a heading',
    'a\n## b\n\n##c\n\n#### d',
    [{ p: 'a ## b' }, { p: '##c' }, { p: '#### d' }],
  ],
])('%s', (_, source, blocks) => {
  // Each source is put under a heading, so its blocks land in a section. The spare blanks around
  // the heading check that it is trimmed.
  expect(parseGuideBody(`##  Işık \n\n${source}`)).toEqual({
    intro: [],
    sections: [{ heading: 'Işık', blocks }],
  })
})

// The sub-heading `b`, the list and the steps are dropped, while `c`, the paragraph under `b`,
// stays.
test('before the first section only paragraphs stay', () => {
  expect(parseGuideBody('\n\na\n\n### b\nc\n\n- d\n\n1. e\n\n## f\ng')).toEqual({
    intro: ['a', 'c'],
    sections: [{ heading: 'f', blocks: [{ p: 'g' }] }],
  })
})

test('links are cut out of a text, without empty parts between them', () => {
  expect(splitInlineLinks('[a](/)[b c](/Rehber/x_1) d')).toEqual([
    { text: 'a', href: '/' },
    { text: 'b c', href: '/Rehber/x_1' },
    { text: ' d' },
  ])
})

// The pattern wants a label, a single leading slash and no `?` or `#`.
test.each(['[a](https://example.com)', '[a](//intranet/x)', '[a](/x?q=1)', '[a](/x#y)', '[](/x)'])(
  '%s stays text',
  (text) => expect(splitInlineLinks(text)).toEqual([{ text }]),
)
