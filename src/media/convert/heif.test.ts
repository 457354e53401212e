/*
 * Runs the real decoder over sample photos, through both ways of reading: finished pixels and raw
 * planes. The pixels serve as the measure for the planes, which may also decline a file.
 */
import { readFile } from 'node:fs/promises'
import { createRequire } from 'node:module'
import { expect, test } from 'vitest'
import { PHOTO_FAILURES } from '#media/failures.ts'
import { colourDistance, photo } from '#tests/kit/photos.ts'
import { readHeifPixels, readHeifPlanes } from './heif.ts'
import { rgbaBands } from './planes.ts'

const program = createRequire(import.meta.url).resolve('libheif-js/libheif-wasm/libheif.wasm')

test('a file that was cut short is refused, whatever of it could be shown', async () => {
  const compiled = await WebAssembly.compile(await readFile(program))
  const whole = photo('quarters.heic')
  // Without its last 100 bytes the file ends before its last box does, which is noticed before a
  // decoder is even started.
  const reading = readHeifPixels(compiled, whole.slice(0, -100))
  await expect(reading).rejects.toThrow(PHOTO_FAILURES.damaged)
  expect((await readHeifPixels(compiled, whole)).orientation).toBe(1)
})

test('a photo that only its EXIF data call turned comes with its orientation', async () => {
  const compiled = await WebAssembly.compile(await readFile(program))
  const bytes = photo('turned-by-exif.heic')
  expect((await readHeifPixels(compiled, bytes)).orientation).toBe(6)
  // Planes carry no orientation, so a picture still to be turned has to go through
  // `readHeifPixels`.
  expect(readHeifPlanes(compiled, bytes)).toBeUndefined()
})

test('a phone’s photo, in tiles and turned, is read as planes that show what its pixels show', async () => {
  const compiled = await WebAssembly.compile(await readFile(program))
  const bytes = photo('turned-tiles.heic')
  const planes = readHeifPlanes(compiled, bytes)!
  expect(planes.map(({ width, height }) => `${width}×${height}`)).toEqual([
    '3024×4032',
    '1512×2016',
    '1512×2016',
  ])

  const { data, width, height } = await readHeifPixels(compiled, bytes)
  const rowLength = width * 4
  // Asking for the full size keeps rows one to one, so the first row of each band can be held
  // against row `band.top` of the pixels.
  for (const band of rgbaBands(planes, { width, height })) {
    const expected = [...data.subarray(band.top * rowLength, (band.top + 1) * rowLength)]
    expect(colourDistance([[...band.data.subarray(0, rowLength)]], [expected])).toBeLessThanOrEqual(6)
  }
}, 30_000)
