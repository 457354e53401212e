/*
 * Checks how long a crop made by hand holds: for its own photo and frame shape, through a change
 * of layout and a fresh page load.
 */
import { afterEach, expect, test } from 'vitest'
import { changeCrop, handCropOf, placeByHand } from './crop-store.ts'
import { changeDraft, currentDraft, endDraft } from './draft-store.ts'
import { frameOf } from './frame.ts'
import { keptPosts } from './kept-posts.ts'

const MUG = { x: 0.3, y: 0.15, w: 0.4, h: 0.7 }
const BY_HAND = { x: 0.1, y: 0, scale: 1.5 }

function pickMug(photo: string) {
  changeDraft({
    photo,
    picked: { name: 'kupa.jpg' },
    photoMeta: {
      width: 2000,
      height: 1500,
      focus: MUG,
      pick: 'landscape',
      format: 'jpeg',
      source: null,
      hasAlpha: false,
    },
  })
}

afterEach(endDraft)

test('a photo placed by hand stays as it is under another layout; the next one is placed anew', () => {
  pickMug('/kupa.jpg')
  placeByHand(BY_HAND, { x: 0, y: 0, scale: 1 })
  // Placing by hand noted "square" in placedIn, which keeps the frame when the layout goes. The
  // next photo has no such note and gets its own landscape.
  changeDraft({ useBuiltInLayout: false, templateId: '' })
  expect([frameOf(currentDraft()).igFormat, handCropOf(currentDraft())]).toEqual(['square', BY_HAND])

  pickMug('/tabak.jpg')
  expect([frameOf(currentDraft()).igFormat, handCropOf(currentDraft())]).toEqual(['landscape', undefined])
})

test('a page that is loaded anew uses a crop in the format that it was made for', () => {
  pickMug('/kupa.jpg')
  changeDraft({ formatChoice: 'square' })
  placeByHand(BY_HAND, { x: 0, y: 0, scale: 1 })
  changeDraft({ formatChoice: 'portrait' })
  // Plays the page load: the kept crop carries its square ratio, so it is not taken for the
  // portrait frame that the draft has now.
  changeCrop(keptPosts.get().crop!)
  expect(handCropOf(currentDraft())).toBeUndefined()
  changeDraft({ formatChoice: 'square' })
  expect(handCropOf(currentDraft())).toEqual(BY_HAND)
})
