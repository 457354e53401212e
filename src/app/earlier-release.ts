/**
 * Earlier releases kept what was half typed in a tab in other places and forms. Their page finds this release when it
 * loads anew, so what it has left is put where this one looks. Nobody will miss this file once such tabs are closed.
 */
const FORM_PREFIX = 'pelora-typed-'
const POST_KEY = 'pelora-parked-draft'
const CROP_KEY = 'pelora-create-crop'
/** They held whole lists, and hold since what was changed in them. */
const LIST_FORM = /^pelora-typed-(.+)-(repost-queue|settings)$/
const POST_TEXT = /^(.+)-(title|caption|hashtags)$/
/** Before each platform's text, in a caption that has several. In small letters it is the platform's id. */
const LABEL = /(?:^|\n\n)(Instagram|TikTok|Facebook|X|LinkedIn|YouTube|Pinterest|Threads)\n/

interface Reply {
  key: string
  name: string
  text: string
}

/** Of a post's text, `text` and the `stored` one that it was typed over; of any other form, `typed`. */
interface LeftForm {
  writer: string
  text: string
  stored: string
  typed: { held?: Reply | null; orphan?: Reply | null }
}

interface LeftQueue {
  id: string
  name: string
  postIds: string[]
  everyDays: string
  hour: string
}

interface LeftPost {
  ownerId: string
  fields: object
  fileKey: string
  fileName: string
}

/** The texts of one post were kept apart, and are one form now. */
function put(writer: string, name: string, fields: object): void {
  const key = `${FORM_PREFIX}${writer}-${name}`
  const others = JSON.parse(sessionStorage.getItem(key) ?? '{}')
  sessionStorage.setItem(key, JSON.stringify({ ...others, ...fields }))
}

function textsIn(field: string, text: string): Record<string, string> {
  const [start = '', ...sections] = field === 'caption' ? text.split(LABEL) : [text]
  if (start || sections.length === 0) return { [field]: text }
  return Object.fromEntries(
    sections.flatMap((label, at) => (at % 2 ? [] : [[label.toLowerCase(), sections[at + 1] ?? '']])),
  )
}

function moveText(postId: string, field: string, { writer, text, stored }: LeftForm): void {
  const before = textsIn(field, stored)
  const changed = Object.entries(textsIn(field, text)).filter(([part, value]) => value !== before[part])
  const changes = changed.map(([part, value]) => [part, { value, known: [before[part] ?? ''] }])
  put(writer, `post-${postId}`, Object.fromEntries(changes))
}

function moveForm(name: string, form: LeftForm): void {
  const [, postId, field] = POST_TEXT.exec(name) ?? []
  if (postId && field) return moveText(postId, field, form)
  const { writer, typed } = form
  if (name !== 'reply') return put(writer, name, typed)
  const replies = [typed.held, typed.orphan].flatMap((reply) => (reply ? [[reply.key, reply]] : []))
  put(writer, 'inbox', { replies: Object.fromEntries(replies) })
}

/** Of a stored queue nobody knows any more which posts were changed. Those of a new one were all ticked. */
function moveQueue(writer: string, { id, postIds, name, everyDays, hour }: LeftQueue): void {
  const ticks = id ? [] : postIds.map((postId) => [postId, true])
  put(writer, `repost-queue-${id}`, { name, everyDays, hour, ticks })
  put(writer, 'repost-queue-edited', { '': id })
}

function moveTags(writer: string, { pinnedHashtags, ...fields }: { pinnedHashtags: string[] }): void {
  const tags = pinnedHashtags.map((tag, at) => [`tag${at}`, tag])
  put(writer, 'settings', { ...fields, ...Object.fromEntries(tags) })
}

/** The browser's cache held the photo or the video, of the last tab alone: its key says whether that is this one's. */
async function takeFile({ fileKey, fileName }: LeftPost) {
  const [answer] = await (await caches.open(POST_KEY)).matchAll()
  if (answer?.headers.get('etag') !== fileKey) return null
  const blob = await answer!.blob()
  const keptFile = crypto.randomUUID()
  const { keepFile } = await import('#core/typed/kept-files.ts')
  await keepFile(keptFile, new File([blob], fileName, { type: blob.type }))
  await caches.delete(POST_KEY)
  return { name: fileName, file: { keptFile } }
}

async function movePost(left: LeftPost): Promise<void> {
  const waiting = await takeFile(left).catch(() => null)
  const crop = JSON.parse(localStorage.getItem(CROP_KEY) ?? 'null')
  put(left.ownerId, 'post', { ...left.fields, waiting, crop })
}

function moveList(key: string, text: string): void {
  const [, writer, name] = LIST_FORM.exec(key) ?? []
  if (!writer || !/"(?:postIds|pinnedHashtags)":/.test(text)) return
  sessionStorage.removeItem(key)
  if (name === 'settings') moveTags(writer, JSON.parse(text))
  else moveQueue(writer, JSON.parse(text))
}

export async function takeUpEarlierRelease(): Promise<void> {
  for (const [key, text] of Object.entries(sessionStorage)) {
    const isForm = key.startsWith(FORM_PREFIX) && text.startsWith('{"writer":')
    if (isForm) moveForm(key.slice(FORM_PREFIX.length), JSON.parse(text))
    else if (key === POST_KEY) await movePost(JSON.parse(text))
    else {
      moveList(key, text)
      continue
    }
    sessionStorage.removeItem(key)
  }
}
