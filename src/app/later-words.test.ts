/*
 * Gives a value that the types forbid to functions that find words for what the server sends. Each
 * has to fall back on something, be it the value itself, an empty text or a general word, instead
 * of throwing.
 */
import { expect, test } from 'vitest'
import { platformName } from '#platforms/names.ts'
import { videoLimitNote } from '#platforms/rules/video-limits.ts'
import { heldState } from '#posts/post-status.ts'
import { bioTapKindLabel } from '#site/bio/bio-taps.ts'

/** As a server of a later release may send it, whatever the types say. */
const LATER = 'yenilik' as never

test.each([
  ['a platform', () => platformName(LATER, 'connect'), 'yenilik'],
  ['its limits', () => videoLimitNote([LATER], { bytes: 5e6, seconds: 5 }, 'tr'), ''],
  ['what holds a plan back', () => heldState(LATER).tr, 'Bekletiliyor'],
  ['a tap on the bio page', () => bioTapKindLabel(LATER, 'tr'), 'Diğer'],
])('%s that this release does not know has words', (_what, told, words) => {
  expect(told()).toBe(words)
})
