import type { PlatformId } from '#core/config/platforms.ts'
import type { CaptionLength, CaptionTone } from '#posts/rewrite-options.ts'
import { shortenToFit } from '#service/writer/shorten.ts'
import { asSentence, capitalise } from './letters.ts'
import type { Material } from './material.ts'
import { readsAsList } from './read-notes.ts'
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

const lines = (...parts: (string | false | undefined)[]) => parts.filter(Boolean).join('\n')
const paragraphs = (...parts: (string | false | undefined)[]) => parts.filter(Boolean).join('\n\n')

function opening({ name, kind, words, rotate, assignment }: Material, { tone, step }: Manner): string {
  if (tone === 'profesyonel') {
    const leads = kind.invitation === 'ask' ? words.leads : VOICES[assignment.locale].formalLeads
    return asSentence(`${rotate(leads, step)[0]}: ${name}`, assignment.locale)
  }
  const [lead] = rotate(tone === 'eglenceli' ? words.playfulLeads : words.leads, step)
  return tone === 'satis' ? `${name} ${kind.emoji}\n${lead}.` : `${lead}: ${name} ${kind.emoji}`
}

function details({ notes, assignment: { locale } }: Material, { tone, length }: Manner): string {
  const mayList = length !== 'kisa' && (tone === 'satis' || tone === 'profesyonel')
  const written = notes.details.map((pieces) =>
    mayList && readsAsList(pieces)
      ? lines(...pieces.map((piece) => `• ${capitalise(piece, locale)}`))
      : asSentence(pieces.join(', '), locale),
  )
  return written.join(written.some((text) => text.includes('\n')) ? '\n' : ' ')
}

function ideas({ words, seasonLine, rotate }: Material, { length, step }: Manner): string {
  const all = rotate(seasonLine ? [...words.ideas, seasonLine] : words.ideas, step)
  return all.slice(0, length === 'uzun' ? 3 : 1).join(' ')
}

function invitation(
  { kind, rotate, assignment }: Material,
  { tone, step }: Manner,
  platform: PlatformId,
): string | undefined {
  const voice = VOICES[assignment.locale]
  // There is no inbox on YouTube.
  if (platform === 'youtube') return voice.subscribe
  return rotate(kind.invitation ? voice[kind.invitation] : voice.order[tone], step)[0]
}

function signature({ assignment: { shop } }: Material, { tone }: Manner): string {
  const pin = shop.place && tone !== 'profesyonel' ? '📍 ' : ''
  return pin + [shop.name, shop.place].filter(Boolean).join(' · ')
}

/** The shopkeeper's own message, in no other tone than it came in. */
function passOn(material: Material, manner: Manner, platform: PlatformId): string {
  const { name, offer, statement, rotate, assignment } = material
  const head = asSentence(name, assignment.locale)
  const told = lines(details(material, manner), offer)
  if (manner.length === 'kisa') return lines(head, told)
  const invites = statement === 'news' && platform !== 'youtube'
  const invite = invites && rotate(VOICES[assignment.locale].ask, manner.step)[0]
  return paragraphs(head, told, lines(invite, signature(material, { ...manner, tone: 'profesyonel' })))
}

function compose(material: Material, manner: Manner, platform: PlatformId): string {
  if (material.statement) return passOn(material, manner, platform)
  const { tone, length, step } = manner
  const head = opening(material, manner)
  const told = details(material, manner)
  const invite = invitation(material, manner, platform)
  const thoughts = ideas(material, manner)
  const isChatty = tone === 'samimi' || tone === 'eglenceli'
  const question = isChatty ? material.rotate(material.words.questions, step)[0] : undefined

  if (length === 'kisa') {
    const needsMore = !told && !material.offer
    return lines(head, told, material.offer, isChatty ? needsMore && question : invite)
  }
  return paragraphs(
    head,
    told.includes('\n') ? paragraphs(told, material.offer) : lines(told, material.offer),
    length === 'uzun' ? paragraphs(thoughts, question) : [thoughts, question].filter(Boolean).join(' '),
    lines(invite, signature(material, manner)),
  )
}

/** One platform's caption. Where room is short, the writer's own lines go before anything that it was told. */
export function writeCaption(
  material: Material,
  platform: PlatformId,
  fits: (text: string) => boolean,
): string {
  const { assignment } = material
  const usual = MANNERS[platform]
  const tone = assignment.tone ?? usual?.tone ?? 'samimi'
  const wished = assignment.length ?? usual?.length ?? 'orta'

  const versions = LENGTHS.slice(LENGTHS.indexOf(wished)).map((length) =>
    compose(material, { tone, length, step: usual?.step ?? 0 }, platform),
  )
  const bare = lines(material.name, material.offer, details(material, { tone, length: 'kisa', step: 0 }))
  return versions.find(fits) ?? shortenToFit(bare, fits)
}
