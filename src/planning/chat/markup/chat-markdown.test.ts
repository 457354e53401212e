/*
 * Pins down, as tables of input and expected result, how an answer splits into blocks and a line
 * into runs. `list` sets no `start`, which fits bullets and a numbered list that begins with 1.
 */
import { expect, test } from 'vitest'
import { parseChatMarkdown, parseInlineRuns } from './chat-markdown.ts'

const plain = (text: string) => [{ type: 'text', text }]
const p = (text: string) => ({ type: 'p', inlines: plain(text) })
const list = (type: string, ...items: string[]) => ({ type, items: items.map(plain) })

// A blank line ends a list, so `2. b` opens one with `start` 2; `7. c` follows directly and joins
// it, its own number dropped.
test.each([
  [' \n\n', []],
  ['bir\r\n iki\n\nüç', [p('bir iki'), p('üç')]],
  ['Giriş\n- a\n * b\n1) c\nSon', [p('Giriş'), list('ul', 'a', 'b'), list('ol', 'c'), p('Son')]],
  ['1.5 kilo\n-10 derece', [p('1.5 kilo -10 derece')]],
  ['1. a\n\n2. b\n7. c', [list('ol', 'a'), { ...list('ol', 'b', 'c'), start: 2 }]],
  ['**Not**', [{ type: 'p', inlines: [{ type: 'strong', text: 'Not' }] }]],
])('%j falls into its blocks', (text, blocks) => {
  expect(parseChatMarkdown(text)).toEqual(blocks)
})

// The address pattern takes a pair of brackets inside it, so `alert(1)` is consumed whole and no
// stray bracket stays behind `bas`.
test.each([
  ['*eğik*', [{ type: 'em', text: 'eğik' }]],
  ['`**kod**`', [{ type: 'code', text: '**kod**' }]],
  ['Bak: [Ürünler](/urunler)', [...plain('Bak: '), { type: 'link', text: 'Ürünler', href: '/urunler' }]],
  ['[bas](javascript:alert(1))', plain('bas')],
  ['[bas](//evil.example)', plain('bas')],
  ['2*3*4, **açık, @tas_firin_', plain('2*3*4, **açık, @tas_firin_')],
])('%j falls into its runs', (text, runs) => {
  expect(parseInlineRuns(text)).toEqual(runs)
})
