/*
 * Checks through the shared module-level draft that word changes skip the wordless store, and that
 * an ended draft is no longer kept.
 */
import { act } from 'react'
import { expect, test } from 'vitest'
import { render } from '#core/testing/render.tsx'
import { changeDraft, endDraft, endKeptDraft, useWordlessDraft } from './draft-store.ts'
import { keptPosts } from './kept-posts.ts'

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
  // First render, the switch to x, and the reset by endDraft; the three typed changes add no
  // entry.
  expect(drawn).toEqual(['instagram', 'x', 'instagram'])
})

test('what still changes on screen after the post was made brings no form back', () => {
  changeDraft({ productName: 'Papatya' })
  endKeptDraft()
  // The draft on screen still holds Papatya, so keeping this change would write the name back.
  changeDraft({ readQuery: '?product=Papatya' })
  expect(keptPosts.get().productName).toBe('')
  // Lifts the block on keeping, which would otherwise swallow Lale.
  endDraft()
  changeDraft({ productName: 'Lale' })
  expect(keptPosts.get().productName).toBe('Lale')
  endDraft()
})
