/*
 * Pins which endings of the app's Google sign-in count as cancelled, and so do not fall back to
 * the web's.
 */
import { expect, test } from 'vitest'
import { nativeGoogleErrorInfo } from './native-session.ts'

// Code 12501 means cancelled even as a bare number, while 12500 is a failure.
test.for([
  [undefined, false],
  ['', false],
  ['The user canceled the sign-in flow.', false],
  [12501, false],
  [{ code: 12501 }, false],
  [new Error('Activity is cancelled by the user.'), false],
  ['no_credentials', true],
  ['16: Cannot find a matching credential', true],
  ['12500: sign-in failed', true],
  [{ message: 'Network error' }, true],
])('after the app’s Google sign-in ended with %j, the web’s begins: %s', ([error, fallback]) => {
  expect(nativeGoogleErrorInfo(error).fallback).toBe(fallback)
})
