/*
 * Keeps samples of a workspace's captions: up to five typed by hand and up to three learned from
 * published posts. Both lists and the switch for learning sit in one record, which each change
 * reads and writes back whole. Typed samples can be refused with a message, while a post that does
 * not qualify for learning is passed over silently.
 */
import { randomUUID } from 'node:crypto'
import {
  type CaptionVoiceSample,
  type CaptionVoiceSamples,
  MAX_SAMPLE_LENGTH,
  MIN_SAMPLE_LENGTH,
} from '#accounts/voice/caption-voice.ts'
import type { PlatformId } from '#core/config/platforms.ts'
import { Refusal } from '#core/operations/refusal.ts'
import { captionForPlatform } from '#platforms/caption/sections.ts'
import { shortenToFit, splitClosingTags } from '#platforms/rules/shorten.ts'
import type { Post } from '#posts/post.ts'
import { requireDetails } from '#service/posts/posts.ts'
import type { WorkspaceId } from '#service/store/owner.ts'
import { collection } from '#service/store/store.ts'
import { hasProvider } from '#service/writer/ask.ts'

const MOST_TYPED = 5
const MOST_LEARNED = 3

const REFUSALS = {
  full: {
    tr: `En fazla ${MOST_TYPED} örnek kaydedebilirsin. Önce birini sil.`,
    en: `You can keep up to ${MOST_TYPED} samples. Delete one first.`,
  },
  gone: { tr: 'Bu örnek silinmiş.', en: 'That sample has been deleted.' },
}

type Sample = Omit<CaptionVoiceSample, 'source'>

interface StoredSamples {
  typed: Sample[]
  /** Oldest first; each has the id of its post. */
  learned: Sample[]
  learn: boolean
}

const stored = collection<StoredSamples>('caption-voice')

const read = (workspaceId: WorkspaceId): StoredSamples =>
  stored.get(workspaceId, 'own') ?? { typed: [], learned: [], learn: false }

function change(workspaceId: WorkspaceId, changes: Partial<StoredSamples>): { ok: true } {
  stored.put(workspaceId, 'own', { ...read(workspaceId), ...changes })
  return { ok: true }
}

export function readCaptionVoice(workspaceId: WorkspaceId): CaptionVoiceSamples {
  // The source is not stored: it follows from the list a sample is in.
  const { typed, learned, learn } = read(workspaceId)
  const samples: CaptionVoiceSample[] = [
    ...typed.map((sample) => ({ ...sample, source: 'manual' as const })),
    ...learned.map((sample) => ({ ...sample, source: 'published' as const })),
  ]
  return { samples, learn, ownWriterOnly: !hasProvider(workspaceId) }
}

/** An empty id adds a sample. The same words are kept once, so a lost answer may be asked for again. */
export function saveSample(workspaceId: WorkspaceId, { id, body }: Sample): { ok: true } {
  const { typed } = read(workspaceId)
  if (id) {
    if (!typed.some((sample) => sample.id === id)) throw new Refusal(REFUSALS.gone, 404)
    // An edit keeps the sample's place and adds none, so it is allowed with five stored.
    return change(workspaceId, { typed: typed.map((sample) => (sample.id === id ? { id, body } : sample)) })
  }
  // Comes before the limit, so repeating the fifth sample still succeeds.
  if (typed.some((sample) => sample.body === body)) return { ok: true }
  if (typed.length >= MOST_TYPED) throw new Refusal(REFUSALS.full)
  return change(workspaceId, { typed: [...typed, { id: randomUUID(), body }] })
}

export function deleteSample(workspaceId: WorkspaceId, id: string): { ok: true } {
  const { typed, learned } = read(workspaceId)
  const isKept = (sample: Sample) => sample.id !== id
  // The id may be in either list, so both are filtered; one found in neither is no error.
  return change(workspaceId, { typed: typed.filter(isKept), learned: learned.filter(isKept) })
}

/**
 * Switching it off only stops new samples; those already learned stay.
 */
export const setLearning = (workspaceId: WorkspaceId, learn: boolean) => change(workspaceId, { learn })

/** Told of every copy that goes out. A writer that learned from its own words would only repeat itself. */
export function learnFromPublished(workspaceId: WorkspaceId, post: Post, platform: PlatformId): void {
  const { learn, learned } = read(workspaceId)
  // A post that goes out to several platforms is told of once for each, and its id lets just one
  // copy be learned.
  if (!learn || learned.some(({ id }) => id === post.id)) return
  // Both captions pass through this, so a change in the closing tags alone does not count as the
  // user's own words.
  const wordsOf = (caption: string) => splitClosingTags(captionForPlatform(caption, platform)).body
  const words = wordsOf(post.caption)
  // Without a stored draft the caption is compared with itself, so nothing is learned from that
  // post.
  const drafted = requireDetails(workspaceId, post.id).draftedCaption ?? post.caption
  if (words === wordsOf(drafted) || words.length < MIN_SAMPLE_LENGTH) return

  const body = shortenToFit(words, (text) => text.length <= MAX_SAMPLE_LENGTH)
  // The newest goes last and the oldest drops out: a, b, c and then d leaves b, c, d.
  change(workspaceId, { learned: [...learned, { id: post.id, body }].slice(-MOST_LEARNED) })
}
