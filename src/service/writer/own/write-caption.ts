import type { PlatformId } from '#core/config/platforms.ts'
import { asSentence } from '#locale/letters.ts'
import { shortenToFit } from '#platforms/rules/shorten.ts'
import type { CaptionLength, CaptionTone } from '#posts/rewrite-options.ts'
import { isEnglish } from './is-english.ts'
import type { Material } from './material.ts'
import { type CaptionParts, inShape, lines, LONG_SHAPES, paragraphs, SHAPES } from './shapes.ts'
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

function opening(material: Material, manner: Manner): Pick<CaptionParts, 'title' | 'ledTitle'> {
  const { name, statement, kind, notes, usesEmoji, rotate, assignment } = material
  const [lead] = notes.opening || statement ? [] : rotate(leadsFor(material, manner), manner.step)
  const emoji = usesEmoji && manner.tone !== 'profesyonel' && kind.emoji
  const title = statement ? asSentence(name, assignment.locale) : [name, emoji].filter(Boolean).join(' ')
  return { title, ledTitle: lead ? asSentence(`${lead}: ${title}`, assignment.locale) : title }
}

const details = ({ notes, assignment: { locale } }: Material) =>
  notes.details
    .map((pieces) => pieces.join(', '))
    // "Interior and exterior" has no dot on its capital.
    .map((sentence) => asSentence(sentence, isEnglish(sentence) ? 'en' : locale))
    .join(' ')

function ideas({ kind, words, notes, rotate }: Material, { length, step }: Manner): string {
  // Lines that are true of anything add nothing to the shopkeeper's own.
  if (kind === ANYTHING && length !== 'uzun' && notes.details.length > 0) return ''
  return rotate(words.ideas, step)
    .slice(0, length === 'uzun' ? 3 : 1)
    .join(' ')
}

function invitation(material: Material, { tone, step }: Manner, platform: PlatformId): string {
  const { kind, statement, notes, agrees, rotate, assignment } = material
  const voice = VOICES[assignment.locale]
  if (statement === 'greeting') return ''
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

function compose(material: Material, manner: Manner, platform: PlatformId): string {
  const { statement, words, offer, rotate } = material
  const question = (isChatty(manner) && rotate(words.questions, manner.step)[0]) || ''
  const invite = invitation(material, manner, platform)
  const parts: CaptionParts = {
    ...opening(material, manner),
    facts: lines(details(material), offer),
    ideas: ideas(material, manner),
    question,
    invitation: invite,
    lastWord: question || invite,
    signature: signature(material, manner),
  }

  if (manner.length === 'kisa') {
    return lines(
      parts.ledTitle,
      parts.facts,
      isChatty(manner) ? !parts.facts && parts.question : parts.invitation,
    )
  }
  const shapes = manner.length === 'uzun' ? LONG_SHAPES : SHAPES
  return inShape(parts, (statement ? SHAPES : rotate(shapes, manner.step))[0]!)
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
  const bare = lines(material.notes.opening, material.name, material.offer, details(material))
  return versions.find(fits) ?? shortenToFit(bare, fits)
}
