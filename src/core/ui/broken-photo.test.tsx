import { runInNewContext } from 'node:vm'
import { expect, test } from 'vitest'
import { BROKEN_PHOTO_SCRIPT } from './broken-photo-script.ts'

test('a picture is marked while what it shows did not load', () => {
  runInNewContext(BROKEN_PHOTO_SCRIPT, { document })
  const photo = document.body.appendChild(document.createElement('img'))
  const isMarkedAfter = (type: string) => {
    // Such an event does not bubble, like a picture's own `load` and `error`, so it reaches the
    // document only because the script listens in the capture phase.
    photo.dispatchEvent(new Event(type))
    return photo.hasAttribute('data-broken')
  }
  expect([isMarkedAfter('load'), isMarkedAfter('error'), isMarkedAfter('load')]).toEqual([false, true, false])
})
