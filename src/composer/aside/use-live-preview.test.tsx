/*
 * Checks that `useLivePreview` reports an unreadable logo through the toast a single time. The
 * wanted preview, the image processing and the wait are mocked, so each draft change runs the
 * hook's render straight away with a chosen list of logos.
 */
import { act } from 'react'
import { expect, test, vi } from 'vitest'
import { changeDraft, useDraft } from '#composer/draft/draft-store.ts'
import { renderWithData } from '#core/testing/render.tsx'
import { toast } from '#core/ui/overlay/toast.ts'
import { processPostImage, type ProcessedPostImage } from '#media/process.ts'
import { useLivePreview } from './use-live-preview.ts'

vi.mock('#core/ui/overlay/toast.ts')
vi.mock('#media/process.ts')
vi.mock('#media/worker/when-settled.ts', () => ({
  whenSettled: (work: (isCurrent: () => boolean) => unknown) => void work(() => true),
}))
vi.mock('./score-and-title.ts')
vi.mock('./wanted-preview.ts', () => ({
  // The key follows the draft's `occasion`, so a new `look …` value makes the shown preview
  // outdated and starts another render.
  useWantedPreview: () => ({ key: useDraft().occasion, request: { photoDataUrl: 'photo' } }),
}))

test('a logo that cannot be read is told once, and not with each new preview', async () => {
  function Preview() {
    useLivePreview()
    return null
  }
  await renderWithData(<Preview />)
  const told = []
  // Only "gone" in round one and "broken" in round three are new, hence the counts 1, 1, 2, 2.
  for (const unreadLogos of [['gone'], ['gone'], ['gone', 'broken'], ['broken']]) {
    vi.mocked(processPostImage).mockResolvedValueOnce({ unreadLogos } as ProcessedPostImage)
    await act(async () => changeDraft({ photo: 'photo', occasion: `look ${told.length}` }))
    told.push(vi.mocked(toast.error).mock.calls.length)
  }
  expect(told).toEqual([1, 1, 2, 2])
})
