/*
 * Feeds readCsvFile raw bytes, to pin down which files it refuses and which it reads as Windows'
 * letters or as UTF-8.
 */
import { expect, test } from 'vitest'
import { readCsvFile } from './read-csv-file.ts'

/**
 * Each sign becomes one byte, so the texts may only hold signs up to \xFF.
 */
const bytesOf = (text: string) => Uint8Array.from(text, (sign) => sign.charCodeAt(0)).buffer

test.each([
  ['a Mac', 'G\x9Fm\x9F\xDF k\x9Fpe'],
  ['a Mac', 'K\xDDrm\xDDz\xDD \xDFal'],
  ['a Mac', 'B\x9Arek'],
  ['a Mac', 'Ya\xDB'],
  ['a Mac', '\x82anta'],
  ['MS-DOS', 'G\x81m\x81\x9F'],
  ['MS-DOS', 'K\x99FTE'],
  ['a damaged UTF-8 file', 'K\xC3\xBCpe\xC3'],
])('the letters of %s are refused: %j', (_whose, name) => {
  // The header holds no letter that counts as honest, so the name alone decides. The quoted words
  // stand in both languages' messages.
  expect(() => readCsvFile(bytesOf(`ad;fiyat\n${name};250`))).toThrow('“CSV UTF-8”')
})

test.each([
  ['K\xFDrm\xFDz\xFD \xFEal', 'Kırmızı şal'],
  ['G\xDCM\xDC\xDE K\xDCPE', 'GÜMÜŞ KÜPE'],
  ['\x8Akoda paspas', 'Škoda paspas'],
  ['Wei\xDF', 'Weiß'],
  ['Cr\xE8me br\xFBl\xE9e', 'Crème brûlée'],
  ['27\x94 ekran, 5\x80', '27” ekran, 5€'],
  ['hepsi\xDDndirimde \xE7ay', 'hepsiİndirimde çay'],
])("Windows' letters are read, those of foreign names too: %j", (written, name) => {
  expect(readCsvFile(bytesOf(written))).toBe(name)
})

// \x81 and \x8D count as mixed up, against no honest letter; the \0 is what prevents a refusal.
test('a file that is no text is left to the service, which says so', () => {
  expect(readCsvFile(bytesOf('PK\x03\x04\0\x81\x8D'))).toContain('PK')
})

test('in UTF-8 every letter is meant', () => {
  const name = 'GŸmŸß kŸpe'
  expect(readCsvFile(new TextEncoder().encode(name).buffer)).toBe(name)
})
