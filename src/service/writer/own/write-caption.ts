import type { PlatformId } from '#core/config/platforms.ts'
import { asSentence, capitalise } from '#locale/letters.ts'
import { shortenToFit } from '#platforms/rules/shorten.ts'
import type { CaptionLength, CaptionTone } from '#posts/rewrite-options.ts'
import { isEnglish } from './is-english.ts'
import type { Material } from './material.ts'
import { readsAsList } from './read-notes.ts'
import { CHATTY_SHAPES, lines, LONG_SHAPES, paragraphs, PLAIN_SHAPES, type CaptionParts } from './shapes.ts'
import { ANYTHING } from './shop-kinds.ts'
import { VOICES } from './voices.ts'

interface Manner {
  tone: CaptionTone
  length: CaptionLength
  /** Moves the choice of lines, so that two platforms do not get the same ones. */
  step: number
}

/** How people write on a platform; what the person asks for goes before it. */
const MANNERS: Partial<Record<PlatformId, Partial<Manner>>> = {
  facebook: { step: 1 },
  x: { length: 'kisa', step: 2 },
  tiktok: { tone: 'eglenceli', length: 'kisa' },
  linkedin: { tone: 'profesyonel' },
  youtube: { step: 2 },
}

const LENGTHS: CaptionLength[] = ['uzun', 'orta', 'kisa']

const isChatty = ({ tone }: Manner) => tone === 'samimi' || tone === 'eglenceli'

function leadsFor({ kind, words, assignment }: Material, { tone }: Manner): string[] {
  const voice = VOICES[assignment.locale]
  if (tone !== 'profesyonel') return tone === 'eglenceli' ? words.playfulLeads : words.leads
  return kind === ANYTHING || kind.invitation === 'ask' ? voice.plainLeads : voice.formalLeads
}

function opening(material: Material, manner: Manner): Pick<CaptionParts, 'title' | 'ledTitle' | 'lead'> {
  const { name, kind, notes, usesEmoji, rotate, assignment } = material
  const [lead] = notes.opening ? [] : rotate(leadsFor(material, manner), manner.step)
  const emoji = usesEmoji && manner.tone !== 'profesyonel' && kind.emoji
  const title = emoji ? `${name} ${emoji}` : name
  if (!lead) return { title, ledTitle: title, lead: '' }
  return {
    title,
    ledTitle: asSentence(`${lead}: ${title}`, assignment.locale),
    // A lead that is half a sentence needs the name after it.
    lead: `${lead}:`,
  }
}

function details({ notes, assignment: { locale } }: Material, { tone, length }: Manner): string {
  const mayList = length !== 'kisa' && (tone === 'satis' || tone === 'profesyonel')
  const written = notes.details.map((pieces) => {
    const sentence = pieces.join(', ')
    // "Interior and exterior" has no dot on its capital.
    const letters = isEnglish(sentence) ? 'en' : locale
    return mayList && readsAsList(pieces)
      ? lines(...pieces.map((piece) => `• ${capitalise(piece, letters)}`))
      : asSentence(sentence, letters)
  })
  return written.join(written.some((text) => text.includes('\n')) ? '\n' : ' ')
}

function ideas({ kind, words, seasonLine, notes, rotate }: Material, { length, step }: Manner): string {
  // Lines that are true of anything add nothing to the shopkeeper's own.
  if (kind === ANYTHING && length !== 'uzun' && notes.details.length > 0) return ''
  const all = rotate(seasonLine ? [...words.ideas, seasonLine] : words.ideas, step)
  return all.slice(0, length === 'uzun' ? 3 : 1).join(' ')
}

function invitation(material: Material, { tone, step }: Manner, platform: PlatformId): string {
  const { kind, statement, notes, agrees, rotate, assignment } = material
  const voice = VOICES[assignment.locale]
  // There is no inbox on YouTube.
  if (platform === 'youtube') return statement ? '' : voice.subscribe
  const mayNotBeForSale = kind === ANYTHING && !notes.price && tone !== 'satis'
  const usual = statement || mayNotBeForSale ? 'ask' : kind.invitation
  const fitting = [usual ? voice[usual] : voice.order[tone], voice.ask].map((all) => all.filter(agrees))
  return rotate(fitting.find((some) => some.length > 0) ?? [], step)[0] ?? ''
}

function signature({ usesEmoji, assignment: { shop } }: Material, { tone }: Manner): string {
  const pin = shop.place && usesEmoji && tone !== 'profesyonel' ? '📍 ' : ''
  return pin + [shop.name, shop.place].filter(Boolean).join(' · ')
}

/** The shopkeeper's own message, in no other tone than it came in. */
function passOn(material: Material, manner: Manner, platform: PlatformId): string {
  const { name, offer, statement, assignment } = material
  const head = asSentence(name, assignment.locale)
  const told = lines(details(material, manner), offer)
  if (manner.length === 'kisa') return lines(head, told)
  const invite = statement !== 'greeting' && invitation(material, manner, platform)
  return paragraphs(head, told, lines(invite, signature(material, manner)))
}

function compose(material: Material, manner: Manner, platform: PlatformId): string {
  if (material.statement) return passOn(material, manner, platform)
  const { words, offer, rotate } = material
  const told = details(material, manner)
  const parts: CaptionParts = {
    ...opening(material, manner),
    facts: told.includes('\n') ? paragraphs(told, offer) : lines(told, offer),
    ideas: ideas(material, manner),
    question: (isChatty(manner) && rotate(words.questions, manner.step)[0]) || '',
    invitation: invitation(material, manner, platform),
    signature: signature(material, manner),
  }

  if (manner.length === 'kisa') {
    return lines(
      parts.ledTitle,
      parts.facts,
      isChatty(manner) ? !parts.facts && parts.question : parts.invitation,
    )
  }
  const shapes = manner.length === 'uzun' ? LONG_SHAPES : isChatty(manner) ? CHATTY_SHAPES : PLAIN_SHAPES
  return rotate(shapes, manner.step)[0]!(parts)
}

/** One platform's caption. Where room is short, the writer's own lines go before anything that it was told. */
export function writeCaption(
  material: Material,
  platform: PlatformId,
  fits: (text: string) => boolean,
): string {
  const { voice } = material.assignment
  const usual = MANNERS[platform]
  // Nobody jokes unasked about a thing that they do not know.
  const usualTone = material.kind === ANYTHING && usual?.tone === 'eglenceli' ? undefined : usual?.tone
  const tone = voice.tone ?? usualTone ?? 'samimi'
  const wished = voice.length ?? usual?.length ?? 'orta'

  const versions = LENGTHS.slice(LENGTHS.indexOf(wished)).map((length) =>
    paragraphs(material.notes.opening, compose(material, { tone, length, step: usual?.step ?? 0 }, platform)),
  )
  const bare = lines(
    material.notes.opening,
    material.name,
    material.offer,
    details(material, { tone, length: 'kisa', step: 0 }),
  )
  return versions.find(fits) ?? shortenToFit(bare, fits)
}
