/*
 * Judges a file's format from its first bytes, its name and its MIME type. `sniffImageFormat`
 * names one format, `isHeicBlob` answers for HEIC alone, and `looksLikeImageFile` decides without
 * reading the file. The first two can differ: with the major brand `isom` and a compatible `heic`,
 * a nameless file is `unknown` to the one and HEIC to the other.
 */
import type { ImageFormatKind } from '#media/formats.ts'
import { readBytes, textAt } from './bytes.ts'

export const SNIFF_LENGTH = 64

/**
 * None of these patterns may get the `g` flag: `test` would then remember its place from one call
 * to the next.
 */
const RAW_EXTENSION_PATTERN =
  /\.(dng|cr2|cr3|nef|nrw|arw|srf|sr2|orf|rw2|raf|srw|pef|raw|3fr|erf|kdc|mrw|x3f)$/i
const IMAGE_EXTENSION_PATTERN = /\.(jpe?g|jfif|png|webp|gif|hei[cf]|avif|bmp|tiff?)$/i
const HEIC_EXTENSION_PATTERN = /\.hei[cf]$/i
const HEIC_TYPE_PATTERN = /^image\/hei[cf](-sequence)?$/i
/**
 * `mif1` and `msf1` name the general HEIF container and not a codec, so other formats can carry
 * them as well.
 */
const HEIC_BRANDS = ['heic', 'heix', 'hevc', 'hevx', 'heim', 'heis', 'mif1', 'msf1']
const AVIF_BRANDS = ['avif', 'avis']

/** What a file is. Its first bytes count; name and type only where the bytes say nothing. */
export function sniffImageFormat(head: Uint8Array, name = '', mime = ''): ImageFormatKind {
  // Twelve bytes end right behind the major brand, so compatible brands play no part here.
  const kind = kindByBytes(textAt(head, 0, 12))
  const namedRaw = RAW_EXTENSION_PATTERN.test(name)
  // Most cameras wrap their RAW data in one of these two.
  if (namedRaw && (kind === 'jpeg' || kind === 'tiff')) return 'raw'
  if (kind) return kind
  // Reached only when the bytes gave no answer, for instance for an empty head.
  if (/hei[cf]/i.test(mime) || HEIC_EXTENSION_PATTERN.test(name)) return 'heic'
  if (/tiff/i.test(mime) || /\.tiff?$/i.test(name)) return 'tiff'
  return namedRaw ? 'raw' : 'unknown'
}

function kindByBytes(head: string): ImageFormatKind | undefined {
  const startsWith = (...marks: string[]) => marks.some((mark) => head.startsWith(mark))
  if (startsWith('\xff\xd8\xff')) return 'jpeg'
  if (startsWith('\x89PNG') && head.length >= 8) return 'png'
  // Bytes 4 to 7 are the file's length and are skipped. WAV files begin with `RIFF` too, so the
  // second word is needed.
  if (startsWith('RIFF') && head.slice(8) === 'WEBP') return 'webp'
  if (startsWith('GIF87a', 'GIF89a')) return 'gif'
  if (startsWith('BM')) return 'bmp'
  if (head.slice(4, 8) === 'ftyp' && head.length >= 12) {
    // Brands are padded to four characters: `crx ` has to become `crx` to match below.
    const brand = head.slice(8).replaceAll('\0', ' ').trim()
    if (AVIF_BRANDS.includes(brand)) return 'avif'
    if (HEIC_BRANDS.includes(brand)) return 'heic'
    if (brand === 'crx') return 'raw'
  }
  // The number 42 in either byte order. Some cameras put another mark behind `II`, which the next
  // line catches.
  if (startsWith('II*\0', 'MM\0*')) return 'tiff'
  if (startsWith('IIU', 'IIR', 'FUJIFILM') && head.length >= 4) return 'raw'
  return undefined
}

/** More generous than the sniffer: type, name or any of the file's brands is enough. */
export async function isHeicBlob(blob: Blob): Promise<boolean> {
  if (HEIC_TYPE_PATTERN.test(blob.type)) return true
  if (blob instanceof File && HEIC_EXTENSION_PATTERN.test(blob.name)) return true
  // A file that cannot be read counts as an empty one and gives `false` instead of an error.
  const head = await readBytes(blob.slice(0, 32)).catch(() => new Uint8Array())
  if (textAt(head, 4, 4) !== 'ftyp') return false
  const brandAt = (offset: number) => textAt(head, offset, 4).toLowerCase()
  // AVIF files list `mif1` too.
  if (AVIF_BRANDS.includes(brandAt(8))) return false
  // The major brand is at 8 and the list of compatible ones starts at 16. The brand at 28 ends
  // with the 32 bytes that were read.
  return [8, 12, 16, 20, 24, 28].some((offset) => HEIC_BRANDS.includes(brandAt(offset)))
}

export function looksLikeImageFile(name: string, mime: string): boolean {
  const type = mime.trim().toLowerCase()
  // A stated type settles it alone. Only a missing or general one lets the name speak.
  if (type && type !== 'application/octet-stream') return type.startsWith('image/')
  return IMAGE_EXTENSION_PATTERN.test(name) || RAW_EXTENSION_PATTERN.test(name)
}
