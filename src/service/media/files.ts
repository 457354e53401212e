import { constants } from 'node:fs'
import { mkdir, open, rm } from 'node:fs/promises'
import { dirname, join } from 'node:path'
import { DATA_DIR } from '#service/store/data-dir.ts'
import type { WorkspaceId } from '#service/store/owner.ts'

// Both names are made by the service; nothing that a caller sent becomes part of a path.
const folderOf = (owner: WorkspaceId) => join(DATA_DIR, 'media', owner)
export const fileOf = (owner: WorkspaceId, id: string) => join(folderOf(owner), id)

/** Writes at a place in the file, and is done only when the bytes are on the disk. */
export async function writeAt(file: string, position: number, bytes: Uint8Array): Promise<void> {
  await mkdir(dirname(file), { recursive: true, mode: 0o700 })
  const handle = await open(file, constants.O_WRONLY | constants.O_CREAT, 0o600)
  try {
    // A disk that fills up takes a part of the bytes and complains only at the next write.
    for (let written = 0; written < bytes.length;) {
      written += (await handle.write(bytes, written, bytes.length - written, position + written)).bytesWritten
    }
    await handle.datasync()
  } finally {
    await handle.close()
  }
}

export const removeFile = (owner: WorkspaceId, id: string) => rm(fileOf(owner, id), { force: true })

export const removeFilesOf = (owner: WorkspaceId) => rm(folderOf(owner), { recursive: true, force: true })
