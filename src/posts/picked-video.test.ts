import { expect, test } from 'vitest'
import { getPickedVideo, setPickedVideo } from './picked-video.ts'

test('a device lets go of its video once the server has got another one from elsewhere', () => {
  const fileOf = (bytes: number) => new File([new Uint8Array(bytes)], 'a.mp4')
  const [first, second] = [fileOf(10), fileOf(20)]
  const held = (videoSize?: number) => getPickedVideo({ id: 'simit', videoSize })
  setPickedVideo('simit', first)
  expect([held(), held(0), held(10), held(30)]).toEqual([first, first, first, undefined])
  setPickedVideo('simit', second, 30)
  expect([held(30), held(20), held(10)]).toEqual([second, second, undefined])
})
