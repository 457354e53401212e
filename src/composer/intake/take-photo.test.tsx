/*
 * Checks what the draft holds when photo picks, tool results, dropped media and a change of user
 * overlap. Conversion is mocked, and `pick` hands each test the moment at which a conversion
 * succeeds or fails, so that the order of events is fixed and needs no timers. The results are
 * then read from the shared draft store. That store outlasts a single test, which is why the draft
 * is ended and the recorded mock calls are cleared before each one.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import {
  changeDraft,
  clearDraft,
  currentDraft,
  dropMedia,
  endDraft,
  switchMediaKind,
} from '#composer/draft/draft-store.ts'
import { ownName } from '#composer/draft/draft.ts'
import { keptPosts } from '#composer/draft/kept-posts.ts'
import { sessionStore } from '#core/session/session.ts'
import { toast } from '#core/ui/overlay/toast.ts'
import { convertImageFile } from '#media/convert/convert-file.ts'
import type { MasterImage } from '#media/convert/convert-image.ts'
import { changeOf, NO_EDIT } from '#media/editor/photo-edit.ts'
import { PHOTO_FAILURES } from '#media/failures.ts'
import { DEFAULT_FOCUS_BOX } from '#media/formats.ts'
import { handlePhotoFile, reworkPhoto } from './take-photo.ts'

vi.mock('#media/convert/convert-file.ts')
vi.mock('#core/ui/overlay/toast.ts')

/** A pick whose conversion ends when the test says so. */
function pick(name: string) {
  // `finish` and `fail` return the promise of the whole pick, not of the conversion. Awaiting them
  // therefore waits until the draft has been dealt with too.
  const conversion = Promise.withResolvers<MasterImage>()
  // Serves a single call, and such results are used up in the order in which they were queued.
  vi.mocked(convertImageFile).mockReturnValueOnce(conversion.promise)
  const taken = handlePhotoFile(new File([], name))
  return {
    finish() {
      conversion.resolve({ master: new Blob(), pick: { format: 'square' } } as MasterImage)
      return taken
    },
    fail(message: string = PHOTO_FAILURES.unreadable) {
      conversion.reject(new Error(message))
      return taken
    },
  }
}

const pickedName = () => currentDraft().photoMeta?.source?.name

beforeEach(() => {
  endDraft()
  // Clears the recorded calls, so that the checks on how often a toast appeared count the current
  // test alone.
  vi.clearAllMocks()
})

// Under the rule in `runIntake`, a pick stops counting once a later one has delivered: after turn
// 2 has delivered, turn 1 is refused.
test('a slow first photo does not replace a later one', async () => {
  const [slow, quick] = [pick('slow'), pick('quick')]
  await quick.finish()
  await slow.finish()
  expect(pickedName()).toBe('quick')
})

// Only a delivery outdates earlier picks. The broken one never delivers, so the good one before it
// still counts although it finishes last.
test('a later photo that cannot be read leaves the earlier one, and says what to do', async () => {
  const [good, broken] = [pick('good'), pick('broken')]
  await broken.fail()
  await good.finish()
  expect(pickedName()).toBe('good')
  expect(toast.error).toHaveBeenCalledExactlyOnceWith(
    'Bu fotoğraf okunamadı. JPEG olarak tekrar dene.',
    undefined,
  )
})

// An unreadable photo would fail again after a reload, so it is not kept waiting. With the
// `outdated` failure the file is kept in `waiting`, and the earlier photo stays in place in both
// cases.
test('a photo waits for the next page only when our own code did not come', async () => {
  await pick('first').finish()
  await pick('broken').fail()
  expect(currentDraft()).toMatchObject({ waiting: null, picked: { name: 'first' } })
  await pick('good').fail(PHOTO_FAILURES.outdated)
  expect(currentDraft()).toMatchObject({ waiting: { name: 'good' }, picked: { name: 'first' } })
})

test('an edited photo stands again where the device had no room for the one before the edit', async () => {
  const file = new File([], 'edited')
  // This record has no `from`, the photo before the edit. The edited file is therefore taken as a
  // plain photo, with no edit history and nothing to go back to.
  const edited = { fromFocus: DEFAULT_FOCUS_BOX, focus: DEFAULT_FOCUS_BOX, change: changeOf(NO_EDIT) }
  changeDraft({ waiting: { name: 'edited', file, edited } })
  vi.mocked(convertImageFile).mockResolvedValueOnce({
    master: new Blob(),
    pick: { format: 'square' },
  } as MasterImage)
  expect(await handlePhotoFile(file)).toBe(true)
  expect(currentDraft()).toMatchObject({ waiting: null, uneditedPhoto: null, picked: { edited: undefined } })
})

// Both interruptions happen while the conversion is pending. The pick then reports false and the
// draft stays without a photo.
test.for([
  ['the form was cleared', clearDraft],
  ['the person switched to video', () => dropMedia({ mediaKind: 'video' })],
] as const)('a photo that finishes after %s is dropped', async ([, interrupt]) => {
  const late = pick('late')
  interrupt()
  expect(await late.finish()).toBe(false)
  expect(currentDraft().photo).toBeNull()
})

test("a photo that a tool brings to a video's draft leaves the video to come back to", async () => {
  const clip = { name: 'clip', file: new File([], 'clip') }
  changeDraft({ mediaKind: 'video', picked: clip })
  const photo = pick('card')
  expect(keptPosts.get().waiting, 'what a reload begins with').toEqual(clip)
  await photo.finish()
  switchMediaKind('video')
  expect(currentDraft().waiting).toEqual(clip)
})

test("a new photo frees the last one and takes its title along, but not the person's own name", async () => {
  const revoke = vi.spyOn(URL, 'revokeObjectURL')
  await pick('first').finish()
  // Kept now, because the draft will hold another address by the time the revocation is checked.
  const first = currentDraft().photo
  // Set without `ownName`, so the name counts as the photo's title and goes when the photo does.
  changeDraft({ productName: 'Simit', titleState: 'done' })
  await pick('second').finish()
  expect(currentDraft()).toMatchObject({ productName: '', titleState: 'idle' })
  expect(revoke).toHaveBeenCalledWith(first)

  changeDraft(ownName('Açma'))
  await pick('third').finish()
  expect(currentDraft().productName).toBe('Açma')
})

test("the sample's name goes with the sample, and stays with what a tool makes of it", async () => {
  const sample = Promise.resolve({ file: new File([], 'sample'), isSample: true })
  await pick('first').finish()
  // Answers all further conversions in this test, unlike the single-use results that `pick`
  // queues.
  vi.mocked(convertImageFile).mockResolvedValue({ master: new Blob(), pick: {} } as MasterImage)
  await reworkPhoto(() => sample)
  changeDraft(ownName('Ispanaklı börek'))
  // A tool's result is still the sample, so the mark and the name stay. The fresh pick below
  // removes both, even though the name was typed by the person.
  await reworkPhoto(async () => ({ file: new File([], 'cut-out') }))
  expect(currentDraft()).toMatchObject({ productName: 'Ispanaklı börek', picked: { isSample: true } })
  await handlePhotoFile(new File([], 'carpet'))
  expect(currentDraft()).toMatchObject({ productName: '', productNameTouched: false })
  expect(currentDraft().picked?.isSample).toBeUndefined()
})

// The tool starts on the first photo and ends after the second has arrived. Even its failure stays
// silent, since it concerns a photo that is no longer there.
test.for(['result', 'failure'])("a tool's %s is dropped once another photo was picked", async (outcome) => {
  await pick('first').finish()
  const work = Promise.withResolvers<{ file: File }>()
  const reworked = reworkPhoto(() => work.promise)
  await pick('second').finish()
  if (outcome === 'result') work.resolve({ file: new File([], 'cut-out') })
  else work.reject(new Error('Görsel yüklenemedi'))
  expect(await reworked).toBe(false)
  expect(pickedName()).toBe('second')
  expect(toast.error).not.toHaveBeenCalled()
})

test("one person's draft is not shown to the next", async () => {
  const signIn = (id: string) =>
    sessionStore.set({
      isPending: false,
      user: { id, displayName: null, primaryEmail: null, profileImageUrl: null, isDevFallback: false },
    })
  signIn('nermin')
  changeDraft(ownName('Simit'))
  // Started under the first user and finished under the second, so neither the name nor the late
  // photo may reach the new draft.
  const late = pick('late')
  signIn('selin')
  await late.finish()
  expect(currentDraft()).toMatchObject({ productName: '', photo: null })
})
