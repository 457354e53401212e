// A post has one caption. Where platforms get different texts, it holds a section for each: a line with the
// platform's label, its text, a blank line. This form is stored, so page and service both read it here.
import type { PlatformId } from '#core/config/platforms.ts'
import { platformName } from '#platforms/names.ts'

const WITH_SECTION: readonly PlatformId[] = [
  'instagram',
  'tiktok',
  'facebook',
  'x',
  'linkedin',
  'youtube',
  'pinterest',
  'threads',
]

export type ByPlatform<T = string> = Partial<Record<PlatformId, T>>

export type Section = readonly [platform: PlatformId, text: string]

const LABELS = new Map<string, string>(WITH_SECTION.map((platform) => [platform, platformName(platform)]))
const ANY_LABEL = `(?:${[...LABELS.values()].join('|')})`
const TYPED_LABEL = new RegExp(`^${ANY_LABEL} *$`, 'gm')
const ESCAPED_LABEL = new RegExp(`^(${ANY_LABEL} *) $`, 'gm')

/** For words that go into a caption: a line that is only a platform's name gets a blank, so that it is no label. */
export const escapeLabels = (text: string) => text.replace(TYPED_LABEL, '$& ')

export const unescapeLabels = (text: string) => text.replace(ESCAPED_LABEL, '$1')

function readSection(caption: string, opening: string): string | undefined {
  const section = new RegExp(`${opening}(?=\\n)([^]*?)(?=\\n\\n${ANY_LABEL}\\n|$)`).exec(caption.trim())
  return unescapeLabels(section?.[1] ?? '').trim() || undefined
}

export function platformCaptionSection(caption: string, platform: string): string | undefined {
  const label = LABELS.get(platform.toLowerCase())
  return label && readSection(caption, `(?:^|\\n\\n)${label}`)
}

/**
 * What one platform gets of a caption. Labels never go out: a platform without a section gets the first one.
 * A caption that does not begin with a label is one text, whatever its later lines say.
 */
export function captionForPlatform(caption: string, platform: string): string {
  const first = readSection(caption, `^${ANY_LABEL}`)
  return first ? (platformCaptionSection(caption, platform) ?? first) : unescapeLabels(caption).trim()
}

/** In their order; none for a caption that is one text. */
export function listSections(caption: string): Section[] {
  if (!readSection(caption, `^${ANY_LABEL}`)) return []
  const placeOf = ([platform]: Section) => `\n\n${caption.trim()}`.indexOf(`\n\n${LABELS.get(platform)}\n`)
  return WITH_SECTION.map((platform): Section => [platform, platformCaptionSection(caption, platform) ?? ''])
    .filter(([, text]) => text)
    .toSorted((a, b) => placeOf(a) - placeOf(b))
}

/** Those whose own texts a caption can hold: the ones with a label, else the first. All others get the first text. */
export function withOwnText(platforms: readonly PlatformId[]): PlatformId[] {
  const labelled = platforms.filter((platform) => LABELS.has(platform))
  return labelled.length > 0 ? labelled : platforms.slice(0, 1)
}

/** One text where it serves all platforms, else a section for each that can have one. */
export function joinSections(texts: readonly Section[]): string {
  const speaking = withOwnText(texts.map(([platform]) => platform))
  const own = texts.filter(([platform]) => speaking.includes(platform))
  const [first = ''] = own.map(([, text]) => text)
  if (own.every(([, text]) => text === first)) return escapeLabels(first)
  return own.map(([platform, text]) => `${LABELS.get(platform)}\n${escapeLabels(text)}`).join('\n\n')
}
