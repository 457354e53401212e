/*
 * Drives the resizer through file drops and format clicks while the test decides when each
 * conversion and drawing ends. Both are mocked with promises kept in call order, so index 1 is the
 * second call, whichever ends first. Every test also checks that the object URLs it created are
 * released.
 */
import { act } from 'react'
import { beforeEach, expect, onTestFinished, test, vi } from 'vitest'
import { fire, render } from '#core/testing/render.tsx'
import type { PostImageRequest } from '#media/compose/request.ts'
import { PHOTO_FAILURES } from '#media/failures.ts'
import { DEFAULT_FOCUS_BOX } from '#media/formats.ts'
import { ResizerTool } from './ResizerTool.tsx'

// Each conversion and drawing waits until the test lets it end, in the order that the test chooses.
const { conversions, drawings, waitIn } = vi.hoisted(() => {
  type Waiting = PromiseWithResolvers<unknown>[]
  const waitIn = (list: Waiting) => () => {
    const work = Promise.withResolvers<unknown>()
    list.push(work)
    return work.promise
  }
  return { conversions: [] as Waiting, drawings: [] as Waiting, waitIn }
})
vi.mock('#media/convert/convert-file.ts', () => ({ convertImageFile: waitIn(conversions) }))
vi.mock('#media/process.ts', () => ({
  // Only drawings for upload wait and are counted; other outputs are answered at once and do not
  // shift the indexes.
  processPostImage: async ({ output }: PostImageRequest) =>
    output === 'upload' ? waitIn(drawings)() : { processed: 'data:image/jpeg;base64,' },
}))

const liveUrls = new Set<string>()

beforeEach(() => {
  // Emptied in place, since the mocks hold on to these same arrays.
  conversions.length = drawings.length = 0
  vi.spyOn(URL, 'createObjectURL').mockImplementation(() => {
    // A unique address for each call lets the set notice every single one that is not revoked.
    const url = `blob:${crypto.randomUUID()}`
    liveUrls.add(url)
    return url
  })
  vi.spyOn(URL, 'revokeObjectURL').mockImplementation((url) => void liveUrls.delete(url))
  // Runs after the tool has left the page.
  onTestFinished(() => expect([...liveUrls], 'pictures that were never released').toEqual([]))
})

const find = (selector: string) => document.querySelector<HTMLElement>(selector)
const download = () => find('[data-testid=resizer-download]')?.getAttribute('download')
const choose = (format: string) => act(async () => find(`[data-testid=ig-format-${format}]`)?.click())

async function drop(name: string) {
  const dataTransfer = { files: [new File([], name)] }
  // A plain `Event` has no `dataTransfer`, so it is attached by hand.
  await fire(find('label'), Object.assign(new Event('drop', { bubbles: true }), { dataTransfer }))
  // The first file starts a dynamic import, which must settle before the picture part can render.
  await act(() => vi.dynamicImportSettled())
}

const converted = (index: number) =>
  act(async () =>
    conversions[index]!.resolve({
      master: new Blob(),
      width: 800,
      height: 1000,
      focus: DEFAULT_FOCUS_BOX,
      pick: { format: 'portrait' },
    }),
  )

/**
 * The address comes from the spied `createObjectURL`, so the tool has to revoke it, even for a
 * drawing that is out of date.
 */
function drawn(index: number) {
  const processedBlob = new Blob()
  return act(async () =>
    drawings[index]!.resolve({ processedBlob, processed: URL.createObjectURL(processedBlob) }),
  )
}

test('of two files the one taken last wins, however slow the first is', async () => {
  await render(<ResizerTool lang="tr" />)
  await drop('slow.heic')
  await drop('quick.jpg')
  await converted(1)
  await converted(0)
  await drawn(0)
  // One drawing in all: the late conversion of the first file must not start another.
  expect([download(), drawings.length]).toEqual(['quick-1080x1350.jpg', 1])
  expect(find('[role=progressbar]')).toBeNull()
})

test('the download is always named for the picture that it holds', async () => {
  const onDone = vi.fn<() => void>()
  const reported = vi.fn<(error: unknown) => void>()
  vi.stubGlobal('reportError', reported)
  await render(<ResizerTool lang="tr" onDone={onDone} />)
  await drop('cake.jpg')
  await converted(0)
  await drawn(0)

  await choose('portrait')
  expect(drawings, 'the suggested format is not drawn again').toHaveLength(1)

  await choose('square')
  await choose('story')
  // Square ends after story was chosen, so its result is already out of date.
  await drawn(1)
  await act(async () => drawings[2]!.reject(new Error('out of memory')))
  expect(download()).toBe('cake-1080x1350.jpg')
  // Neither the outdated drawing nor the failed one counts as done; only the failure is reported.
  expect([onDone.mock.calls.length, reported.mock.calls.length]).toEqual([1, 1])

  await drop('bread.jpg')
  await converted(1)
  // The old picture and its name stay together until the new photo has been drawn.
  expect(download()).toBe('cake-1080x1350.jpg')
  // Index 3, after portrait, square and story of the first photo.
  await drawn(3)
  expect(download(), 'a new photo starts from its own suggestion').toBe('bread-1080x1350.jpg')
})

test('a decoder that did not arrive is not blamed on the file', async () => {
  await render(<ResizerTool lang="en" />)
  await drop('cake.heic')
  await act(async () => conversions[0]!.reject(new Error(PHOTO_FAILURES.offline)))
  expect(find('[role=alert]')?.textContent).toContain('Check your connection')
})
