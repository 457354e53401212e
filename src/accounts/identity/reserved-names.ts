import type { Bilingual } from '#core/config/locale.ts'
import { withoutInvisible } from '#locale/invisible.ts'
import { IDENTITY_FIELDS, type IdentityField, type SignupIdentity } from './identity.ts'

/** `handle` is for names that work as identities, `display` for free text such as a business name. */
type NameStrength = 'handle' | 'display'

const words = (text: string) => text.trim().split(/\s+/)

/** A handle may not even begin or end with one of these. */
export const RESERVED_CORE_NAMES = words(`
  admin administrator administrador sysadmin superadmin superuser webmaster hostmaster postmaster moderator
  moderater moderatr support yonetici yonetim owner official staff security billing dovrelworks dovrelwork`)

const FAMILY_NAMES = words('pelora tarvik ardena sonvel dovrel')

/** A handle may not hold one of these as a word of its own. */
export const RESERVED_NAMES = words(`
  mod mods adm ads api www mail email root help system payment ${FAMILY_NAMES.join(' ')} founder
  null undefined nil none anonymous`)

/** Everyday Turkish words, so reserved only as the whole name. */
export const RESERVED_LOCAL_NAMES = words(
  'destek yardim sahip sistem resmi guvenlik odeme kurucu anonim test',
)

const RESERVED_WORDS = new Set([...RESERVED_CORE_NAMES, ...RESERVED_NAMES])
const RESERVED_WHOLE = new Set([...RESERVED_WORDS, ...RESERVED_LOCAL_NAMES])

function letterTable(from: string, to: string): Record<string, string> {
  return Object.fromEntries(Array.from(from, (letter, index) => [letter, to.charAt(index)]))
}

/** Cyrillic and Greek letters that pass for Latin ones. */
export const CONFUSABLE_LETTERS = {
  ...letterTable('аеорсхуіјԁѕһӏмтнкв', 'aeopcxyijdshlmthkb'),
  ...letterTable('αοεινρτκμ', 'aoeivptkm'),
}

const LEET_LETTERS = letterTable('034578@$!|', 'oeastbasil')

export const RESERVED_NAME_MESSAGE: Bilingual = {
  tr: 'Bu ad kullanılamaz, başka bir ad seç.',
  en: "This name can't be used. Pick another one.",
}

export function normalizeNameForCheck(name: string | null | undefined): string {
  return withoutInvisible((name ?? '').normalize('NFKC'))
    .replace(/[İIı]/g, 'i')
    .toLowerCase()
    .normalize('NFD')
    .replace(/[\u0300-\u036F]/g, '')
    .replace(/./g, (letter) => CONFUSABLE_LETTERS[letter] ?? letter)
}

function replaceLeetDigits(text: string, one: 'i' | 'l'): string {
  return text.replace(/./g, (sign) => (sign === '1' ? one : (LEET_LETTERS[sign] ?? sign)))
}

function nameCheckCandidates(text: string): string[] {
  const forms = [text, text.replace(/^[\d\s._-]+|(?<![\d\s._-])[\d\s._-]+$/g, '')]
  return [
    ...new Set(forms.flatMap((form) => [form, replaceLeetDigits(form, 'i'), replaceLeetDigits(form, 'l')])),
  ]
}

function isReservedCandidate(candidate: string, strength: NameStrength): boolean {
  const pieces = candidate.split(/[^a-z]+/)
  const letters = pieces.join('')
  if (RESERVED_WHOLE.has(letters)) return true
  if (strength === 'display') return false
  return (
    pieces.some((piece) => RESERVED_WORDS.has(piece)) ||
    RESERVED_CORE_NAMES.some((word) => letters.startsWith(word) || letters.endsWith(word))
  )
}

/** Whether a name would pass for staff, the system or the family's products, however it is disguised. */
export function isReservedName(name: string | null | undefined, strength: NameStrength = 'handle'): boolean {
  const text = normalizeNameForCheck(name).trim()
  // A leading "@" may be a handle's mark, or stand for an "a".
  return [text.replace(/^@+/, ''), text]
    .flatMap(nameCheckCandidates)
    .some((candidate) => isReservedCandidate(candidate, strength))
}

/** A capital "I" passes for an "l". */
const lookOf = (text: string) => replaceLeetDigits(normalizeNameForCheck(text), 'i').replaceAll('l', 'i')

/** Whether it holds a name of ours, also as "P.e.l.0.r.a". A shop may, but where we speak ourselves it would pass for us. */
export function namesFamily(text: string): boolean {
  const closedUp = lookOf(text).replace(/(?<=(?<![a-z])[a-z])[^a-z]+(?=[a-z](?![a-z]))/g, '')
  // "GardenArt" holds one by chance.
  return FAMILY_NAMES.some((name) => closedUp.replaceAll('gardena', '').includes(lookOf(name)))
}

/** Agreed with others. The forms here ask `reservedIdentityFields`. */
export function reservedNameMessage(
  name: string | null | undefined,
  strength: NameStrength = 'handle',
  english = false,
): string | undefined {
  return isReservedName(name, strength) ? RESERVED_NAME_MESSAGE[english ? 'en' : 'tr'] : undefined
}

export function reservedIdentityFields(names: Partial<SignupIdentity>): IdentityField[] {
  return IDENTITY_FIELDS.filter((field) =>
    isReservedName(names[field], field === 'nickname' ? 'handle' : 'display'),
  )
}
