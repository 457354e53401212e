/*
 * Keeps the notes that a team writes under a post, one record for each note, listed by workspace
 * and post. Reading turns the stored writer into a name and marks the reader's own notes. Adding
 * also tells of the note, while moving and removing touch the records alone.
 */
import { randomUUID } from 'node:crypto'
import type { TeamNote } from '#posts/review/approval.ts'
import { personName } from '#service/accounts/account.ts'
import type { Actor } from '#service/accounts/actor.ts'
import { requirePost } from '#service/posts/posts.ts'
import type { UserId, WorkspaceId } from '#service/store/owner.ts'
import { collection, transaction } from '#service/store/store.ts'
import { tellOfNote } from './approval-notices.ts'
import type { Person } from './rights.ts'

interface Note extends Pick<TeamNote, 'id' | 'at' | 'body'> {
  postId: string
  writtenBy: UserId
}

const notes = collection<Note>('team-note', { sortBy: (note) => note.at })

/** Oldest first. */
export function listNotes({ workspaceId, userId }: Person, postId: string): TeamNote[] {
  return notes.list(workspaceId, { where: { postId }, order: 'asc' }).map(({ id, at, body, writtenBy }) => ({
    id,
    author: personName(writtenBy),
    at,
    body,
    mine: writtenBy === userId,
  }))
}

/** One that comes again, however late, has the id that it had before its answer was lost. */
export function addNote(
  { workspaceId, userId }: Actor,
  { id = randomUUID(), postId, body }: Pick<Note, 'postId' | 'body'> & { id?: string },
) {
  const post = requirePost(workspaceId, postId)
  // An id that is already stored skips both the write and the notice, yet the answer is the same.
  // The first body stays, even if the repeat brings another.
  if (!notes.get(workspaceId, id)) {
    // Read before the new note is stored, so it names the writers of earlier notes only. Somebody
    // who wrote two of them stands in it twice.
    const writers = notes.list(workspaceId, { where: { postId } }).map(({ writtenBy }) => writtenBy)
    transaction(() => {
      notes.put(workspaceId, id, { id, postId, body, writtenBy: userId, at: new Date().toISOString() })
      tellOfNote({ userId, workspaceId }, post, body, writers)
    })
  }
  return { ok: true }
}

export function moveNotes(workspaceId: WorkspaceId, fromPostId: string, postId: string): void {
  // Id, time and writer stay, so the moved notes sort by their own times among those that the
  // other post has.
  for (const note of notes.list(workspaceId, { where: { postId: fromPostId } }))
    notes.put(workspaceId, note.id, { ...note, postId })
}

export function removeNotes(workspaceId: WorkspaceId, postId: string): void {
  for (const { id } of notes.list(workspaceId, { where: { postId } })) notes.remove(workspaceId, id)
}
