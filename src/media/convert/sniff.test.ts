/*
 * Checks how bytes, name and type are weighed against each other when a file's format is judged.
 * The three functions rank them differently, so each has its own table, and many rows let two of
 * the signs disagree.
 */
import { expect, test } from 'vitest'
import { isHeicBlob, looksLikeImageFile, sniffImageFormat } from './sniff.ts'

/**
 * Latin-1 makes one byte of each character. UTF-8 would make two of `\xff`.
 */
const bytes = (text: string) => new Uint8Array(Buffer.from(text, 'latin1'))
/**
 * The start of an ISO media file: four bytes of box length, `ftyp`, then the major brand at byte
 * 8.
 */
const branded = (brands: string) => `\0\0\0\x20ftyp${brands}`

// The bytes beat the name, so a PNG called `.HEIC` is a PNG. A camera's extension is the exception
// for JPEG and TIFF bytes. `isom` says nothing about pictures, so there the name decides.
test.each([
  ['\xff\xd8\xff', 'photo.png', 'image/png', 'jpeg'],
  ['\xff\xd8\xff', 'IMG_0001.NEF', '', 'raw'],
  ['\x89PNG\r\n\x1a\n', 'IMG_1.HEIC', '', 'png'],
  ['RIFF\0\0\0\0WEBPVP8 ', '', '', 'webp'],
  ['RIFF\0\0\0\0WAVE', '', '', 'unknown'],
  ['GIF89a', '', '', 'gif'],
  ['BM', '', '', 'bmp'],
  [branded('avis'), '', '', 'avif'],
  [branded('mif1'), 'photo.jpg', '', 'heic'],
  [branded('crx '), '', '', 'raw'],
  [branded('isom'), 'clip.mp4', 'video/mp4', 'unknown'],
  [branded('isom'), 'IMG_1.HEIF', '', 'heic'],
  ['MM\0*', 'scan.tif', '', 'tiff'],
  ['II*\0', 'photo.dng', '', 'raw'],
  ['IIRO', '', '', 'raw'],
  ['FUJIFILMCCD-RAW', '', '', 'raw'],
  ['', '', 'image/TIFF', 'tiff'],
  ['', 'old.x3f', '', 'raw'],
])('%j named %j of type %j is %s', (head, name, mime, kind) => {
  expect(sniffImageFormat(bytes(head), name, mime)).toBe(kind)
})

// Behind the major brand come four bytes of version, so the compatible `heic` stands at byte 16.
// An AVIF file is refused by its major brand before its `mif1` is looked at.
test.each([
  ['its name', '', 'IMG_0001.HEIC', '', true],
  ['its type', '', 'photo', 'image/heif-sequence', true],
  ['its major brand', branded('mif1'), 'photo.jpg', '', true],
  ['a compatible brand', branded('abcd\0\0\0\0heic'), 'photo', '', true],
  ['the mif1 of an AVIF file', branded('avif\0\0\0\0mif1'), 'photo.avif', '', false],
  ['a brand outside a container', 'the word heic!!!', 'notes', '', false],
])('HEIC by %s', async (_, head, name, type, expected) => {
  expect(await isHeicBlob(new File([bytes(head)], name, { type }))).toBe(expected)
})

// A stated type beats the name, which is why `photo.jpg` sent as text is refused.
// `application/octet-stream` counts as no type.
test.each([
  ['', ' Image/WebP', true],
  ['scan.TIFF', 'application/octet-stream', true],
  ['IMG_1.CR2', '', true],
  ['photo.jpg', 'text/plain', false],
  ['notes.txt', '', false],
])('%j of type %j looks like a picture: %s', (name, mime, expected) => {
  expect(looksLikeImageFile(name, mime)).toBe(expected)
})
