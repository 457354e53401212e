import { randomUUID } from 'node:crypto'
import type { TeamNote } from '#posts/review/approval.ts'
import { personName } from '#service/accounts/account.ts'
import type { Actor } from '#service/accounts/actor.ts'
import { requirePost } from '#service/posts/posts.ts'
import type { UserId, WorkspaceId } from '#service/store/owner.ts'
import { collection } from '#service/store/store.ts'

interface Note extends Pick<TeamNote, 'id' | 'at' | 'body'> {
  postId: string
  writtenBy: UserId
}

const notes = collection<Note>('team-note', { sortBy: (note) => note.at })

/** Oldest first. */
export function listNotes({ workspaceId, userId }: Actor, postId: string): TeamNote[] {
  return notes.list(workspaceId, { where: { postId }, order: 'asc' }).map(({ id, at, body, writtenBy }) => ({
    id,
    author: personName(writtenBy),
    at,
    body,
    mine: writtenBy === userId,
  }))
}

export function addNote({ workspaceId, userId }: Actor, { postId, body }: Pick<Note, 'postId' | 'body'>) {
  requirePost(workspaceId, postId)
  const id = randomUUID()
  notes.put(workspaceId, id, { id, postId, body, writtenBy: userId, at: new Date().toISOString() })
  return { ok: true }
}

export function removeNotes(workspaceId: WorkspaceId, postId: string): void {
  for (const { id } of notes.list(workspaceId, { where: { postId } })) notes.remove(workspaceId, id)
}
