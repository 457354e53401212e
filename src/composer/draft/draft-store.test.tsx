import { act } from 'react'
import { expect, test } from 'vitest'
import { render } from '#core/testing/render.tsx'
import { changeDraft, endDraft, useWordlessDraft } from './draft-store.ts'

test('a letter typed draws nothing anew that shows no words', async () => {
  const drawn: string[] = []
  function Channels() {
    drawn.push(useWordlessDraft().platforms.join())
    return null
  }
  await render(<Channels />)
  await act(async () => changeDraft({ productName: 'S', topicBrief: 'taze' }))
  await act(async () => changeDraft({ platforms: ['x'] }))
  await act(async () => changeDraft({ productName: 'Si' }))
  await act(async () => endDraft())
  expect(drawn).toEqual(['instagram', 'x', 'instagram'])
})
