/*
 * Keeps each user's conversations with the assistant and carries one exchange from message to
 * stored answer. A message is tried as a desk command, then with the provider, then with the
 * shop's own writer. Question and answer are stored together once the answer is there, so a thread
 * holds whole pairs. Threads belong to the user, while the answers draw on the workspace. The list
 * and the dropping of old threads both rely on the sorting by updatedAt.
 */
import { randomUUID } from 'node:crypto'
import { Refusal } from '#core/operations/refusal.ts'
import { DAY_MS } from '#locale/dates.ts'
import type { AssistantMessage, AssistantThreadSummary, ChatTurn, Transcript } from '#planning/chat/chat.ts'
import type { Actor } from '#service/accounts/actor.ts'
import type { UserId } from '#service/store/owner.ts'
import { collection } from '#service/store/store.ts'
import { runDeskCommand } from './desk-command.ts'
import { ownAnswer } from './own-answer.ts'
import { askForAnswer } from './provider-answer.ts'

const HISTORY_LENGTH = 20
/** One that the history lists no more may still be open in a tab, or come back when a newer one is cleared. */
const KEPT_UNLISTED_MS = 30 * DAY_MS
const TITLE_LENGTH = 60
/**
 * Takes a base64 data URL of a JPEG, PNG or WebP. At least one character must follow the comma, so
 * an empty picture fails.
 */
const PHOTO = /^data:image\/(?:jpeg|png|webp);base64,[\w+/]+=*$/

const REFUSALS = {
  gone: { tr: 'Bu sohbet bulunamadı.', en: 'That chat was not found.' },
  noPhoto: { tr: 'Okumak için bir fotoğraf ekle.', en: 'Add a photo to read it.' },
}

interface Thread extends AssistantThreadSummary {
  turns: ChatTurn[]
  /**
   * An ISO time in UTC, whose order as text is its order in time; dropOldThreads compares it that
   * way.
   */
  updatedAt: string
}

const threads = collection<Thread, UserId>('assistant-thread', { sortBy: (thread) => thread.updatedAt })

const historyOf = (userId: UserId): AssistantThreadSummary[] =>
  threads.list(userId, { limit: HISTORY_LENGTH }).map(({ id, title }) => ({ id, title }))

function dropOldThreads(userId: UserId): void {
  const keptFrom = new Date(Date.now() - KEPT_UNLISTED_MS).toISOString()
  // The offset passes over the listed threads, so those stay however old they are.
  for (const { id, updatedAt } of threads.list(userId, { offset: HISTORY_LENGTH }))
    if (updatedAt < keptFrom) threads.remove(userId, id)
}

function titleOf(message: string): string {
  const line = message.replace(/\s+/g, ' ')
  // The cut may fall between the two halves of an emoji; toWellFormed replaces the stray half with
  // U+FFFD, so that the title remains valid text.
  return line.length > TITLE_LENGTH ? `${line.slice(0, TITLE_LENGTH).toWellFormed().trimEnd()}…` : line
}

/** A conversation is stored with its first message. */
export function openThread({ userId }: Actor) {
  return { threadId: randomUUID() as string, history: historyOf(userId) }
}

export function loadThread({ userId }: Actor, id: string): Transcript {
  const thread = threads.get(userId, id)
  // The lookup goes by user, so a thread of somebody else is refused just like one that does not
  // exist.
  if (!thread) throw new Refusal(REFUSALS.gone, 404)
  return { turns: thread.turns, history: historyOf(userId) }
}

export function clearThread({ userId }: Actor, id: string): { ok: true } {
  threads.remove(userId, id)
  return { ok: true }
}

/** The photo is shown to a provider, and never kept. */
export async function sendMessage(actor: Actor, sent: AssistantMessage): Promise<Transcript> {
  const { userId, workspaceId } = actor
  const { threadId: id, message, modes, imageData, locale } = sent
  // Image data sent without the vision mode is dropped unchecked.
  const photo = modes.includes('vision') ? imageData : undefined
  if (photo !== undefined && !PHOTO.test(photo)) throw new Refusal(REFUSALS.noPhoto)

  const earlier = threads.get(userId, id)?.turns ?? []
  // Each step runs only if the one before returned null or undefined. Half the number of turns is
  // the number of earlier exchanges: after two of them 4 / 2 gives take 2, and the ideas differ
  // from those before.
  const answer =
    runDeskCommand(actor, message, locale) ??
    (await askForAnswer(workspaceId, sent, earlier, photo)) ??
    ownAnswer(workspaceId, sent, earlier.length / 2)

  // Another tab may have added to the conversation, or cleared it, while the answer was written.
  const { title = titleOf(message), turns = [] } = threads.get(userId, id) ?? {}
  // Added to the turns read just now, not to `earlier`. If the thread was cleared meanwhile, it
  // begins anew with this exchange. No await stands between that read and the put, so no other
  // request in this process can slip in.
  turns.push({ id: randomUUID(), role: 'user', text: message })
  turns.push({ id: randomUUID(), role: 'assistant', text: answer })
  threads.put(userId, id, { id, title, turns, updatedAt: new Date().toISOString() })
  dropOldThreads(userId)
  return loadThread(actor, id)
}
