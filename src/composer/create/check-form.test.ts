/*
 * Checks that the caption's length counts only where the caption is sent.
 */
import { expect, test } from 'vitest'
import { EMPTY_DRAFT, type Draft } from '#composer/draft/draft.ts'
import { checkForm } from './check-form.ts'

test('a caption that is never sent refuses no Story', async () => {
  // 2300 letters are too many for the feed post, yet pass below once the format is a Story.
  const draft: Draft = { ...EMPTY_DRAFT, photo: 'a', productName: 'Simit', readyCaption: 'a'.repeat(2300) }
  await expect(checkForm(draft, false, 'tr')).rejects.toThrow('aşıyor')
  const story: Draft = { ...draft, formatChoice: 'story', platforms: ['instagram'] }
  await expect(checkForm(story, false, 'tr')).resolves.toBeUndefined()
  await expect(checkForm({ ...story, includeFacebook: true }, false, 'tr')).resolves.toBeUndefined()
})
