import { plainLetters } from '#locale/letters.ts'
import { patternOf, wordsIn } from './asked-thing.ts'
import { GREETINGS, TITLES } from './customer-words.ts'

// A capital letter alone makes no name: "Teşekkürler, Sevgiler", "our Pistachio Baklava".

const NAME = String.raw`(?<name>\p{Lu}\p{L}+)`
const ENDING = String.raw`(?:['’]?\p{Ll}+)?(?!\p{L})`

/** Streets, and people by their titles, introductions and signatures. */
const NAMES = [
  String.raw`(?<name>\p{L}+)\.? (?:[Cc]ad(?:de\p{L}*|\.)|[Cc]d\.|[Ss]ok(?:a[kğ]\p{L}*|\.)|[Ss]k\.|[Mm]ah(?:alle\p{L}*|\.)|[Bb]ulvar\p{L}*|[Mm]eydanı\p{L}*|[Pp]asajı\p{L}*|[Çç]arşısı\p{L}*|AVM|Plaza)`,
  String.raw`${NAME} (?:[Ss]treet|St\.|[Rr]oad|[Aa]venue|[Ss]quare|[Mm]all)`,
  String.raw`${NAME} (?:[Bb]ey|[Hh]anım|[Uu]sta|[Aa]bi|[Aa]bla|[Hh]oca|[Tt]eyze|[Aa]mca)${ENDING}`,
  String.raw`(?:Mr|Mrs|Ms|Dr)\.? ${NAME}`,
  String.raw`(?:[Bb]en(?:im adım)?|[Aa]dım|[Mm]y name is|I['’]m|[Tt]his is) ${NAME}`,
  String.raw`(?:[Ss]evgiler|[Ss]aygılar|[Rr]egards|[Ss]incerely|[Ww]ishes)\p{Ll}*[,.!]?\s+${NAME}(?: \p{Lu}\p{L}+)*[.!]?$`,
].map((pattern) => new RegExp(`(?<!\\p{L})${pattern}`, 'gu'))

/** In an answer to "neredesiniz" whatever has the ending of a place, stands in an address or before what lies around. */
const PLACES = [
  String.raw`${NAME}(?=[,/] ?\p{Lu})`,
  String.raw`(?:[Aa]dres|[Kk]onum|[Yy]er|[Aa]ddress|[Ll]ocation)\p{Ll}*(?: is)?:? ${NAME}`,
  String.raw`^${NAME}[.!]?$`,
  String.raw`(?<name>\p{Lu}\p{L}+)['’]\p{Ll}+`,
  String.raw`(?<name>\p{L}{3,}?)[dt][ae](?:y[ıi][mz])?(?!\p{L})`,
  String.raw`(?<name>\p{L}{2,}) (?:karşı|yan|arka|üst|alt|köşe|iç|yakın|ön|civar|bitiş|merkez)[ıiuü]\p{L}*`,
  String.raw`(?<!\p{L})(?:at|in|on|near|opposite|behind|beside|next to)(?: the)? (?<name>\p{L}+)`,
].map((pattern) => new RegExp(pattern, 'gu'))

/** These look like it too, and name no place. */
const NO_PLACE = new RegExp(
  `^(?:${GREETINGS}|${TITLES}|tesekkur|sevgi|saygi|tabi|elbet|evet|tamam|yes|sure|thank|hi|hello|ne?re|bura|sura|ora|bu|su|adres|konum|harita|dukkan|magaza|yer|iletisim|hizmet|profil|bio|site|sayfa|instagram|whatsapp|mesaj|dm|soru|numara|detay|saat|gun|hafta|ara|her|our|the|touch|this|your|time|town|person|map)\\p{L}*$`,
  'u',
)

function unknownIn(patterns: RegExp[], reply: string, known: string): string | undefined {
  const words = wordsIn(plainLetters(known)).filter((word) => word.length > 1)
  const isKnown = (name: string) => words.some((word) => new RegExp(`^${patternOf(word)}$`, 'u').test(name))
  return patterns
    .flatMap((pattern) => [...reply.matchAll(pattern)].map(({ groups }) => plainLetters(groups!.name!)))
    .find((name) => !isKnown(name) && !NO_PLACE.test(name))
}

/** A street or a person of whom nobody told. */
export const unknownNameIn = (reply: string, told: string) => unknownIn(NAMES, reply, told)

/** Whatever an answer to "neredesiniz" says of the place beyond what was told of it. */
export const unknownPlaceIn = (reply: string, told: string) => unknownIn(PLACES, reply, told)
