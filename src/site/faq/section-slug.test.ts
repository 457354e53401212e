/*
 * Pins the anchors made from titles. In "Yapay zekâ" the `â` is not folded, so it turns into a
 * trailing hyphen, which is then cut off.
 */
import { expect, test } from 'vitest'
import { faqSectionSlug } from './section-slug.ts'

test.each([
  ['Paylaşım ve hesaplar', 'paylasim-ve-hesaplar'],
  ['İçerik & Ölçü?', 'icerik-olcu'],
  ['Yapay zekâ', 'yapay-zek'],
  ['Instagram and X', 'instagram-and-x'],
])('the anchor of "%s" is %s', (title, slug) => {
  expect(faqSectionSlug(title)).toBe(slug)
})
