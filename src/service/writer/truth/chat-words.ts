// A model writes as if into a chat window, where its marks are drawn and only the person who asked reads its preamble.
import { plainLetters } from '#locale/letters.ts'
import { LIRA } from '#locale/units.ts'
import { replacePlain } from '#service/words/number-words.ts'

const MARKS: [mark: RegExp, kept: string][] = [
  [/^ *(?:```\w*|-{3,}|\*{3,}) *$/gm, ''],
  [/^#{1,6} +(.+)$/gm, '$1'],
  [/^ *\* +(\S.*)$/gm, '• $1'],
  [/^> +(\S.*)$/gm, '$1'],
  [/\*\*([^*]+)\*\*/g, '$1'],
  [/(?<![\p{L}\d*])\*([^\s*](?:[^*\n]*[^\s*])?)\*(?![\p{L}\d*])/gu, '$1'],
  [/(?<![\p{L}\d_@./])_{1,2}([^\s_](?:[^_\n]*[^\s_])?)_{1,2}(?![\p{L}\d_])/gu, '$1'],
  [/`([^`\n]+)`/g, '$1'],
  [/\[([^[\]\n]+)\]\((https?:[^)\s]+)\)/g, '$1: $2'],
]
const IN_QUOTES = /^["“”«]([^"“”«»]+)["“”»]$/

// The patterns below are for `plainLetters`.

const YES = 'tabii?(?: ki)?|elbette|memnuniyetle|sure|of course|certainly|absolutely'
const AGREED = String.raw`(?:${YES}|harika|tamam|peki|great)(?!\p{L})`
const HERE = String.raw`(?<!\p{L})(?:iste|asagida|hazir(?:ladim)?|here(?:'s| is| are)|below)(?!\p{L})`
/** What a model calls its own text. A shop says "gönderimiz", may sell a "yatak başlığı", or be Metin's. */
const ITS_TEXT = [
  String.raw`(?<!\p{L})(?:metin(?= *:)|metn\p{L}*|caption\p{L}*|aciklama(?!miz)\p{L}*|text|post|reply|shorte\p{L}+ version)(?!\p{L})`,
  String.raw`(?:gonderi|paylasim|hikaye|yanit|cevab|mesaj|baslig|satir)i?n(?:iz)?(?!\p{L})`,
  String.raw`kisa(?:ltilmis)? (?:bir )?(?:hal|versiyon)\p{L}*`,
].join('|')

const NEW_LINE = String.raw`(?<!\s)(?=[^\S\n]*\n)\s+`
const WORDS = [
  // "Tabii! İşte metnin:", but not "İşte bayramın yıldızı:".
  String.raw`^(?:${AGREED}[^\n:]*[!.,] )?(?=[^\n:.!?]*${HERE})[^\n:.!?]*(?:${ITS_TEXT})[^\n:.!?]*:\s*`,
  String.raw`^[^\n]*${HERE}[^\n]*(?:hazirladig|yazdig|istedig|oneri)\p{L}*[^\n]*:\s*\n\s*`,
  String.raw`^(?:${YES})[!.]?\s*\n\s*`,
  String.raw`^(?:(?:instagram|facebook|tiktok|linkedin|x|gonderi|paylasim) )?(?:metni?|metin|aciklama(?:si)?|caption|text|kisaltilmis \p{L}+)\s*:\s*(?!\d)`,
  String.raw`${NEW_LINE}(?:umarim (?:begenir|isin(?:iz)?e yarar)|baska bir (?:isteg|degisikli)|i hope this helps|let me know if|feel free to (?:adjust|edit|change|tweak))[^\n]*$`,
  // "(Not: Emojiyi değiştirebilirsin.)", but not "Not: Siparişler iki gün önceden".
  String.raw`${NEW_LINE}\(?note?\s*:[^\n]*(?<!\p{L})(?:oneririm|ekledim|kullandim|yazdim|degistirebilir|i(?:'ve| have)? (?:added|used|suggest))[^\n]*$`,
  String.raw`${NEW_LINE}(?:istersen|dilersen)[^\n]*(?:${ITS_TEXT}|versiyon)[^\n]*bilirim[^\n]*$`,
  String.raw`(?<!\s)\s*\((?:\d+ (?:karakter|characters)|(?:karakter sayisi|character count): ?\d+)\)$`,
].map((pattern) => new RegExp(pattern, 'gu'))

/** Short, or a text of nothing but brackets would take minutes. */
const TO_FILL_IN = String.raw`[^\[\]{}<>\n]{0,60}\p{L}[^\[\]{}<>\n]{0,60}`
/** "Üzgünüm, bu isteğe yardımcı olamam", and blanks: "[Telefon numaranız]", "{isim}", "____", "0532 XXX XX XX". */
const UNWRITTEN = new RegExp(
  [
    String.raw`(?:yapay zeka|dil) (?:modeli|asistani)\p{L}*|(?:bu )?(?:isteg|konu|talep)\p{L}* yardimci olama\p{L}*`,
    String.raw`uzgunum,? [^\n.!?]*[ae]m(?:[ae](?:m|yiz|yacagim)|iyor(?:um|uz))(?!\p{L})|(?:gorsel|fotograf|resm)\p{L}* goremiyorum|as an ai|language model|(?<!\p{L})i (?:can't|cannot|am unable to) (?:help|assist|write)`,
    String.raw`\[${TO_FILL_IN}\]|\{${TO_FILL_IN}\}|<${TO_FILL_IN}>|_{3,}`,
    String.raw`(?:secenek|alternatif|versiyon|option|version) 1\s*:`,
    String.raw`\d[ .-]*x{2,}(?!\p{L})|(?<!\p{L})x{2,} ?${LIRA}`,
    String.raw`\((?:[^()\n]+ )?(?:adiniz|adresiniz|numaraniz|linkiniz|fiyatiniz|your [^()\n]+)\)`,
  ].join('|'),
  'gu',
)

/** The text without marks, preamble and quotation marks. What the shop has typed itself stays: "*indirim*". */
export function withoutChat(written: string, told: string): string {
  const plainTold = plainLetters(told)
  const isTold = (found: string) => plainTold.includes(plainLetters(found).trim())
  const unmarked = MARKS.reduce(
    (text, [mark, kept]) =>
      text.replace(mark, (found, ...groups) =>
        isTold(found) ? found : kept.replace(/\$(\d)/g, (_, group) => String(groups[group - 1])),
      ),
    written.trim(),
  )
  const alone = WORDS.reduce(
    (text, words) => replacePlain(text, words, ({ 0: found }) => (isTold(found) ? found : '')).trim(),
    unmarked.trim(),
  )
  return alone.replace(IN_QUOTES, (found, text) => (isTold(found) ? found : text))
}

/** What shows that there is no text yet: an apology, or a blank to fill in. */
export function unwrittenIn(written: string, told: string): string | undefined {
  const plainTold = plainLetters(told)
  return plainLetters(written)
    .match(UNWRITTEN)
    ?.find((words) => !plainTold.includes(words))
}
