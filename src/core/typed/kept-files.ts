/** Picked files, which the tab's storage cannot hold. What a closed tab has left goes after three days. */
const LEFT_FOR_MS = 3 * 24 * 60 * 60 * 1000
/** A nearly full phone needs its room for the next photo: a file is kept where it would fit in so many times. */
const TIMES_ROOM = 5

/** A long text is kept like a file. */
export type KeptFile = Blob | string

const answerOf = <T>(request: IDBRequest<T>) =>
  new Promise<T>((resolve, reject) => {
    request.onsuccess = () => resolve(request.result)
    request.onerror = () => reject(request.error)
  })

/** Opened for each use: a phone closes it while the page is in the background. */
async function inDatabase<T>(
  work: (files: IDBObjectStore, lastSeen: IDBObjectStore) => Promise<T>,
): Promise<T> {
  const opening = indexedDB.open('pelora-typed')
  opening.onupgradeneeded = () => {
    opening.result.createObjectStore('files')
    opening.result.createObjectStore('last-seen')
  }
  const database = await answerOf(opening)
  try {
    const transaction = database.transaction(['files', 'last-seen'], 'readwrite')
    return await work(transaction.objectStore('files'), transaction.objectStore('last-seen'))
  } finally {
    database.close()
  }
}

async function hasRoomFor(file: KeptFile): Promise<boolean> {
  const size = typeof file === 'string' ? file.length : file.size
  const { quota = Infinity, usage = 0 } = (await navigator.storage?.estimate?.()) ?? {}
  return quota - usage > size * TIMES_ROOM
}

export async function dropLeftFiles(): Promise<void> {
  await inDatabase(async (files, lastSeen) => {
    const [ids, times] = await Promise.all([
      answerOf(lastSeen.getAllKeys()),
      answerOf<number[]>(lastSeen.getAll()),
    ])
    for (const [at, id] of ids.entries()) {
      if (times[at]! > Date.now() - LEFT_FOR_MS) continue
      files.delete(id)
      lastSeen.delete(id)
    }
  })
}

/** Fails where the browser keeps nothing for this page. */
export async function keepFile(id: string, file: KeptFile): Promise<void> {
  if (!(await hasRoomFor(file))) return
  await inDatabase(async (files, lastSeen) => {
    lastSeen.put(Date.now(), id)
    await answerOf(files.put(file, id))
  })
  await dropLeftFiles()
}

/** Those that are still there, by their ids. */
export async function readFiles(ids: string[]): Promise<Map<string, KeptFile>> {
  const found = await inDatabase((files, lastSeen) =>
    Promise.all(
      ids.map(async (id) => {
        lastSeen.put(Date.now(), id)
        return [id, await answerOf<KeptFile | undefined>(files.get(id))] as const
      }),
    ),
  )
  return new Map(found.filter((entry): entry is readonly [string, KeptFile] => entry[1] !== undefined))
}

export async function dropFile(id: string): Promise<void> {
  await inDatabase(async (files, lastSeen) => {
    files.delete(id)
    lastSeen.delete(id)
  })
}
