/*
 * Runs the unlock rules on a faked clock, so that the half hour of an open console and the quarter
 * hour of a block are checked at their exact ends.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { makeActor } from '#tests/kit/make-actor.ts'
import { consoleCode, isUnlocked, unlockConsole } from './unlock.ts'

const pass = (minutes: number) => vi.advanceTimersByTime(minutes * 60_000)
const makeStaff = () => makeActor({ staffRole: 'mod', sessionId: 'laptop' })

beforeEach(() => void vi.useFakeTimers({ toFake: ['Date'] }))
afterEach(() => void vi.useRealTimers())

test('the code opens the session that gave it, for half an hour', () => {
  const staff = makeStaff()
  unlockConsole(staff, ` ${consoleCode()} `)
  pass(29.9)
  expect([staff, { ...staff, sessionId: 'phone' }, makeStaff()].map(isUnlocked)).toEqual([true, false, false])
  // This makes 30 minutes in all. The end must lie after now, so the last instant is already
  // closed.
  pass(0.1)
  expect(isUnlocked(staff)).toBe(false)
})

test('five wrong codes stop that person on every device, the right code too, and nobody else', () => {
  const staff = makeStaff()
  // Guesses 0 to 4 are compared and found wrong. From the sixth attempt on, the limit answers
  // first.
  for (let guess = 0; guess < 100; guess++) {
    const told = guess < 5 ? 'Şifre yanlış' : 'Çok fazla'
    expect(() => unlockConsole({ ...staff, sessionId: `device ${guess}` }, String(guess))).toThrow(told)
  }
  pass(14)
  expect(() => unlockConsole(staff, consoleCode())).toThrow('1 dakika sonra')
  expect(unlockConsole(makeStaff(), consoleCode())).toEqual({ ok: true })
  pass(1)
  expect(unlockConsole(staff, consoleCode())).toEqual({ ok: true })
})
