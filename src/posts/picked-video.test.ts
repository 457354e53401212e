/*
 * Follows one post's picked file through the store, before and after the server has an address for
 * it.
 */
import { expect, test } from 'vitest'
import { getPickedVideo, setPickedVideo } from './picked-video.ts'

test('a device lets go of its video once the server plays another one, be it of the same size', () => {
  // One byte each, so that size cannot tell them apart.
  const [first, second] = [new File(['a'], 'a.mp4'), new File(['b'], 'b.mp4')]
  const held = (videoUrl?: string) => getPickedVideo({ id: 'simit', videoUrl })
  setPickedVideo('simit', first)
  expect([held(), held('/other.mp4')]).toEqual([first, undefined])
  // With its address known, the file survives that address and no other.
  setPickedVideo('simit', second, '/second.mp4')
  expect([held(), held('/second.mp4'), held('/other.mp4')]).toEqual([second, second, undefined])
})
