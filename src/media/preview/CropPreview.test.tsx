/*
 * Drives the whole preview through its rendered elements: the tests fire pointer, wheel and key
 * events, press buttons by their Turkish labels and compare the crops that the preview reports.
 * `showPreview` sets up a photo of known size and collects those crops in order, so that one
 * report too many fails a test as well. The video test renders the component directly, as it has
 * no photo to load.
 */
import { useState, type ComponentProps } from 'react'
import { expect, test, vi } from 'vitest'
import { button, fire, press, render } from '#core/testing/render.tsx'
import { DEFAULT_CROP } from '#media/crop.ts'
import type { Crop } from '#media/formats.ts'
import { CropPreview } from './CropPreview.tsx'

type Props = Partial<ComponentProps<typeof CropPreview>>

/** A square photo in a frame of 360 by 450. Pressing "next" gives the preview the second set of properties. */
async function showPreview(first: Props = {}, next: Props = {}) {
  const crops: Crop[] = []
  function Host() {
    const [props, setProps] = useState(first)
    return (
      <>
        <CropPreview src="/a.jpg" alt="Börek" onCropChange={(crop) => crops.push(crop)} {...props} />
        <button onClick={() => setProps(next)}>next</button>
      </>
    )
  }
  const page = await render(<Host />)
  const photo = page.querySelector<HTMLImageElement>('img[alt=Börek]')!
  // The size has to be there before the load event, whose handler is given this image to measure.
  Object.defineProperties(photo, { naturalWidth: { value: 1000 }, naturalHeight: { value: 1000 } })
  await fire(photo, new Event('load'))
  const surface = page.querySelector('.preview-frame button')
  // `button` keeps its default of 0, without which the surface would ignore the press.
  const finger = (type: string, pointerId: number, clientX = 0, clientY = 0) =>
    fire(surface, new PointerEvent(`pointer${type}`, { bubbles: true, pointerId, clientX, clientY }))
  return { page, photo, surface, finger, crops }
}

test('after "Otomatik" the photo can be dragged as far as it covers the frame', async () => {
  const onPanChange = vi.fn()
  const { finger, crops } = await showPreview({ onPanChange })
  expect(() => button('Kadrajı Sıfırla')).toThrow('no button')
  await press('Otomatik')
  await finger('down', 1, 100, 100)
  await finger('move', 1, 136, 150)
  await finger('move', 1, 400, 150)
  await finger('up', 1)
  await finger('move', 1, 0, 0)
  // The first entry is the fill: the square lies 360 wide in the frame and needs 450 / 360 = 1.25
  // to cover the height. Moving 36 of 360 pixels adds 0.1, and the next move stops at 0.125, half
  // of the 0.25 that sticks out. The height fits exactly, so y stays 0. The move after the release
  // adds no entry.
  expect(crops).toEqual([0, 0.1, 0.125].map((x) => ({ x, y: 0, scale: 1.25 })))
  // This shift is in pixels: 0.125 * 360 = 45.
  expect(onPanChange).toHaveBeenLastCalledWith({ x: 45, y: 0, scale: 1.25 })

  await press('Kadrajı Sıfırla')
  expect(crops.at(-1)).toEqual(DEFAULT_CROP)
})

test('a pinch zooms, and turns into a drag without a jump', async () => {
  const { finger, crops } = await showPreview({ crop: { x: 0.1, y: 0, scale: 2 } })
  await finger('down', 1, 100)
  await finger('down', 2, 200)
  await finger('move', 2, 250)
  await finger('cancel', 1)
  await finger('move', 2, 286)
  // The distance grows from 100 to 150, so scale 2 becomes 3. The finger that stays starts anew at
  // 250, and its 36 pixels add 0.1 to x.
  expect(crops).toEqual([
    { x: 0.1, y: 0, scale: 3 },
    { x: 0.2, y: 0, scale: 3 },
  ])
})

test('wheel, buttons and arrow keys change the crop, and the page does not scroll', async () => {
  const { surface, crops } = await showPreview()
  const wheel = new WheelEvent('wheel', { deltaY: -1, cancelable: true })
  await fire(surface, wheel)
  await fire(surface, new KeyboardEvent('keydown', { key: 'ArrowDown', bubbles: true }))
  await press('Uzaklaştır')
  expect(wheel.defaultPrevented).toBe(true)
  // 1.15 - 0.25 would be 0.9; it is held at 1, which also drops the shift of 0.03.
  expect(crops).toEqual([{ x: 0, y: 0, scale: 1.15 }, { x: 0, y: 0.03, scale: 1.15 }, DEFAULT_CROP])
})

test("the caller's crop is shown as it will be drawn, and survives a new photo", async () => {
  const crop = { x: 3, y: 3, scale: 1.25 }
  const { photo, crops, surface } = await showPreview(
    { crop, readOnly: true },
    { crop: { ...crop }, src: '/b.jpg' },
  )
  expect(surface).toBeNull()
  await press('next')
  // The 3 is held at 0.125 across and at 0 down, yet `crops` stays empty: correcting what is shown
  // is not reported.
  expect(photo.style.transform).toBe('translate(12.5%, 0%) scale(1.25)')
  expect(crops).toEqual([])
})

test('without a crop from the caller a new photo starts afresh', async () => {
  const { photo, crops } = await showPreview({}, { src: '/b.jpg' })
  await press('Yakınlaştır')
  await press('next')
  expect(crops).toEqual([{ x: 0, y: 0, scale: 1.25 }, DEFAULT_CROP])
  expect(photo.style.transform).toContain('scale(1)')
})

test('a video has a play button until it plays, and no crop', async () => {
  const page = await render(<CropPreview src="/cover.jpg" videoSrc="/a.mp4" />)
  const video = page.querySelector('video')!
  expect(page.querySelectorAll('button')).toHaveLength(1)
  await press('Videoyu Oynat')
  expect([video.hasAttribute('controls'), page.querySelector('button')]).toEqual([true, null])
  await fire(video, new Event('ended'))
  expect(button('Videoyu Oynat')).toBeDefined()
})
