import type { PlatformId } from '#core/config/platforms.ts'
import { asSentence, plainLetters } from '#locale/letters.ts'
import { shortenToFit } from '#platforms/rules/shorten.ts'
import type { CaptionLength, CaptionTone } from '#posts/rewrite-options.ts'
import { isIn, wordsIn } from '#service/inbox/asked-thing.ts'
import { isAboutDelivery } from '#service/inbox/customer-words.ts'
import { FOOD_KINDS } from './food-kinds.ts'
import { lines, paragraphs, sayingMore } from './lines.ts'
import type { Material } from './material.ts'
import { ANYTHING, NOTICE } from './shop-kinds.ts'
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

/** How the title stands above the rest, and the last line above the signature. */
const SHAPES = [lines, paragraphs].flatMap((below) => [
  { below, above: lines },
  { below, above: paragraphs },
])

/** Of a thing that nobody knows, and of news, the writer has hardly anything to say. */
const isPlain = ({ kind }: Material) => kind === ANYTHING || kind === NOTICE

function leadsFor({ words, agrees, assignment }: Material, tone: CaptionTone): string[] {
  if (tone !== 'profesyonel') return tone === 'eglenceli' ? words.playfulLeads : words.leads
  return words.leads.length > 0 ? VOICES[assignment.locale].formalLeads.filter(agrees) : []
}

/** Invites to write only where there is something to order, book or apply for. */
function invitationsFor(
  { kind, statement, notes, details, assignment }: Material,
  tone: CaptionTone,
): string[] {
  const { apply, book, order } = VOICES[assignment.locale]
  if (statement === 'vacancy') return apply
  if (statement) return statement === 'solemn' && notes.price ? order.profesyonel : []
  if (kind.invitation) return kind.invitation === 'book' ? book : []
  // Whoever wants a simit walks in.
  const isAtCounter = kind === ANYTHING || (FOOD_KINDS.includes(kind) && tone !== 'profesyonel')
  return tone === 'satis' || !isAtCounter || isAboutDelivery(details)
    ? order[tone === 'eglenceli' ? 'samimi' : tone]
    : []
}

/** What the writer adds to the text that stands above. */
function ownLines(material: Material, { tone, length, step }: Manner, platform: PlatformId, above: string) {
  const { statement, words, details, offer, agrees, rotate, assignment } = material
  // There is no inbox on YouTube.
  const isOnYouTube = platform === 'youtube' && !statement
  const invitations = isOnYouTube
    ? [VOICES[assignment.locale].subscribe]
    : invitationsFor(material, tone).filter(agrees)
  const leads = leadsFor(material, tone).map((lead) => lead.replace(/[^?!.”]”?$/u, '$&.'))
  const ideas = tone === 'profesyonel' && length !== 'uzun' ? [] : words.ideas
  const questions = tone === 'samimi' || tone === 'eglenceli' ? words.questions : []
  /** One of each group, none of which says again what the others do. */
  const oneOf = (...groups: string[][]) =>
    groups.reduce<string[]>((chosen, all) => {
      const more = sayingMore(all, lines(above, ...chosen))
      return [...chosen, ...rotate(more.length > 0 ? more : all, step).slice(0, 1)]
    }, [])
  if (length === 'uzun') return lines(oneOf(leads, ideas, questions).join(' '), ...oneOf(invitations))

  const turn = assignment.take + step
  const told = statement ? above : details || offer
  const isNew = told && turn === 0 && !assignment.shop.lastCaptions?.some((caption) => caption.includes(told))
  // The first text of a plain thing says what it was told, and a short one does so every other time.
  const isQuiet = length === 'kisa' ? turn % 2 === 0 && tone !== 'eglenceli' : isPlain(material) && isNew
  const isAsked = tone === 'satis' || isOnYouTube || statement === 'vacancy'
  const last = isAsked ? invitations : []
  const others = [...ideas, ...questions]
  if (tone === 'eglenceli' && leads.length > 0)
    return lines(...oneOf(leads, length === 'kisa' ? [] : others, last))
  const any = [...leads, ...others, ...(isAsked ? [] : invitations)]
  return lines(...oneOf(isQuiet ? [] : any, last))
}

/** The shop's own words open the text. The name stands above them only where they don't say it. */
function titleOf(material: Material, tone: CaptionTone): string {
  const { name, statement, kind, details, usesEmoji, assignment } = material
  if (statement) return asSentence(name, assignment.locale)
  const told = wordsIn(plainLetters(details))
  if (details && wordsIn(plainLetters(name)).every((word) => isIn(told, word))) return ''
  return [name, usesEmoji && tone !== 'profesyonel' && kind.emoji].filter(Boolean).join(' ')
}

function signature({ usesEmoji, assignment: { shop } }: Material, { tone }: Manner): string {
  const pin = shop.place && usesEmoji && tone !== 'profesyonel' ? '📍 ' : ''
  return pin + [shop.name, shop.place].filter(Boolean).join(' · ')
}

function compose(material: Material, manner: Manner, platform: PlatformId): string {
  const { statement, details, offer, rotate } = material
  const [title, facts] = [titleOf(material, manner.tone), lines(details, offer)]
  const own = ownLines(material, manner, platform, lines(title, facts))
  if (manner.length === 'kisa') return lines(title, facts, own)
  const [{ below, above } = SHAPES[2]!] = statement ? [] : rotate(SHAPES, manner.step)
  return paragraphs(below(title, facts), above(own, signature(material, manner)))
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
  const usualTone = isPlain(material) && usual?.tone === 'eglenceli' ? undefined : usual?.tone
  const tone = voice.tone ?? usualTone ?? 'samimi'
  const wished = voice.length ?? usual?.length ?? 'orta'

  const versions = LENGTHS.slice(LENGTHS.indexOf(wished)).map((length) =>
    paragraphs(material.notes.opening, compose(material, { tone, length, step: usual?.step ?? 0 }, platform)),
  )
  const bare = lines(material.notes.opening, material.name, material.offer, material.details)
  return versions.find(fits) ?? shortenToFit(bare, fits)
}
