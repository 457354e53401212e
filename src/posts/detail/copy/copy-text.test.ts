/*
 * Pins down how a post's text is cut and joined for copying and for Google, and how its image file
 * is named.
 */
import { expect, test } from 'vitest'
import { composeCopyText, googleBusinessText, imageFileName } from './copy-text.ts'

test.each([
  { caption: 'Simit\n\n📍 KADIKÖY\n\nBekleriz', place: ' Kadıköy', text: 'Simit\n\nBekleriz\n\n#simit' },
  { caption: '📍Kadıköy\nKadıköy’de taze\nkadıköy', place: 'Kadıköy', text: 'Kadıköy’de taze\n\n#simit' },
  { caption: ' Simit\n\n\n📍 Kadıköy ', place: '', text: 'Simit\n\n\n📍 Kadıköy\n\n#simit' },
  { caption: '', place: '', text: '#simit' },
])('the copied text leaves out lines that only name the place: $caption', ({ caption, place, text }) => {
  // In the first case dropping the pin line leaves three line breaks, which close to two. Without
  // a place, the third keeps its gap.
  expect(composeCopyText(caption, ' #simit ', place)).toBe(text)
})

test('Google gets five whole hashtags and 1,500 whole characters', () => {
  // `#taş-fırın` has a hyphen and `düz` no hash sign, so neither uses up one of the five places.
  expect(googleBusinessText('Taze\n\n\n\nsimit', '#a, #çay #taş-fırın düz #c,#d #e #f')).toBe(
    'Taze\n\nsimit\n\n#a #çay #c #d #e',
  )
  // The croissant is two UTF-16 units but counts as one character.
  expect(googleBusinessText(`${'a'.repeat(1499)}🥐🥐`, '#simit')).toBe(`${'a'.repeat(1499)}🥐`)
})

test('the image is named after the product', () => {
  expect(['Limonlu  kek', null].map(imageFileName)).toEqual(['pelora-Limonlu-kek.jpg', 'pelora-gorsel.jpg'])
})
