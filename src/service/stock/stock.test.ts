/*
 * Checks the sandbox's photo search, its suggestions and its image lookup against one another.
 * What is suggested must be found, and what is found must have an address that the composer's
 * check accepts and the lookup can read.
 */
import { expect, test } from 'vitest'
import { isStockPhotoUrl } from '#collections/stock/stock-photo.ts'
import { upcomingSpecialDays } from '#planning/special-days/special-day.ts'
import { findStockPhotos, readStockImage, stockAccessFor } from './stock.ts'

const idsFor = (query: string) => findStockPhotos(query).map(({ id }) => id)

test('the search wants every word, in the singular or the plural', () => {
  expect(idsFor('Turkish  coffee')).toEqual(['coffee-cup'])
  expect(idsFor('flower')).toEqual(['tulips'])
  expect([idsFor('coffee flowers'), idsFor('tractor'), idsFor('?')]).toEqual([[], [], []])
})

test('whatever is suggested finds photos that the composer takes and the proxy has', () => {
  const keys = upcomingSpecialDays('2027-01-01', 365).map(({ key }) => key)
  // The key 'unknown' belongs to no occasion, so the general suggestions are tested as well.
  for (const word of new Set([...keys, 'unknown'].flatMap((key) => stockAccessFor(key).suggestions))) {
    const photos = findStockPhotos(word)
    expect(photos, word).not.toEqual([])
    for (const { large } of photos)
      expect(isStockPhotoUrl(large) && readStockImage(large)?.length).toBeGreaterThan(1000)
  }
})

// The address check judges only the form, while the lookup knows just the sandbox's own photos.
// That is why even the well-formed addresses here yield no image.
test.for([
  ['https://images.pexels.com/photos/1/a.jpeg?w=940', true],
  ['https://cdn.pixabay.com/photo/a.jpg', true],
  ['https://pixabay.com/get/a.jpg', true],
  ['pixabay:123', true],
  ['pixabay:1234567890123', false],
  ['pixabay: 123', false],
  ['https://pixabay.com/users/a.jpg', false],
  ['http://images.pexels.com/sandbox/honey.jpg', false],
  ['https://images.pexels.com.evil.example/sandbox/honey.jpg', false],
  ['https://images.pexels.com@127.0.0.1/sandbox/honey.jpg', false],
  ['/sandbox/honey.jpg', false],
] as const)('%s is a stock address: %s; the proxy has nothing for it', ([address, isStock]) => {
  expect(isStockPhotoUrl(address)).toBe(isStock)
  expect(readStockImage(address)).toBeUndefined()
})
