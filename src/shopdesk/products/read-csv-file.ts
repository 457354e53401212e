import { defineTexts } from '#core/config/locale.ts'
import { pageLocale } from '#locale/page-locale.ts'
import { decodeTurkish, decodeUtf8 } from './import-file.ts'

const OTHER_LETTERS = defineTexts({
  tr: 'Dosyanın Türkçe harfleri okunamadı. Excel’de “CSV UTF-8” türüyle yeniden kaydet ve yükle.',
  en: "The file's Turkish letters could not be read. In Excel, save it again as “CSV UTF-8” and upload that.",
})

/**
 * What the letters of a Mac, of MS-DOS and of a damaged file become where Windows' are expected, and nobody writes:
 * "GŸmŸß kŸpe", "Kİrmİzİ ßal", "Bšrek", "‡anta", "KÃ¼pe". "Škoda", "Weiß" and "Crème" are honest.
 */
const MIXED_UP = new RegExp(
  [
    // Windows has no such letters.
    String.raw`[\u0080-\u009F]`,
    String.raw`Ÿ(?=\p{Ll})|(?<=\p{Ll})Ÿ`,
    String.raw`(?<=\p{Ll})İ|(?<=\p{L})İ(?=\p{Ll})`,
    String.raw`(?<!\p{L})ß|(?<=(?<!e)i|e|[tyk]a)ß`,
    String.raw`(?<=[aeıioöuüšŸİ])Û|(?<=[AEIİOÖUÜ])Ú`,
    String.raw`(?<=[^\P{L}aeıioöuü])š(?=[^\P{L}aeıioöuü])|(?<!\p{L})š(?=[zrd])`,
    String.raw`(?<!\d)[†‡‚™€…˜](?=\p{L})|(?<=\p{L})[”‰ƒ](?=\p{L})|(?<=\p{L})[§¦˜]`,
    '[ÃÄÅ][±°§¶¼Ÿ]',
  ].join('|'),
  'gu',
)
/** Bytes that stand for no letter elsewhere. */
const HONEST = /[çğıöşü]/g

const count = (text: string, signs: RegExp) => text.match(signs)?.length ?? 0

/**
 * A file whose letters are mixed up is refused: customers would see its names at once. One that is no text, such as
 * Excel's own, the service refuses by its kind.
 */
export function readCsvFile(bytes: ArrayBuffer): string {
  const text = decodeUtf8(bytes)
  if (text !== undefined) return text
  const windows = decodeTurkish(bytes)
  if (!windows.includes('\0') && count(windows, MIXED_UP) > count(windows, HONEST))
    throw new Error(OTHER_LETTERS[pageLocale()])
  return windows
}
