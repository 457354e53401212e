/*
 * Checks that a handoff can be taken once, and that stored data is filtered by age and shape on
 * the way out.
 */
import { expect, test } from 'vitest'
import { saveHandoff, takeHandoff, TOOL_HANDOFF_STORAGE_KEY } from './handoff.ts'

/**
 * A fixed clock makes the age limit exact: 1,800,000 ms still passes, one more does not.
 */
const NOW = 10_000_000
const dataUrl = 'data:image/png;base64,AA=='

test('a result is handed over once', () => {
  saveHandoff({ hashtags: ['yaz', '#indirim'] })
  expect(takeHandoff()).toEqual({ hashtags: ['yaz', '#indirim'] })
  expect(takeHandoff()).toBeNull()
})

test.for([
  ['half an hour old', { hashtags: ['çay'], at: NOW - 1_800_000 }, { hashtags: ['çay'] }],
  ['older', { hashtags: ['çay'], at: NOW - 1_800_001 }, null],
  ['undated', { hashtags: ['çay'] }, null],
  ['odd tags', { hashtags: ['iki söz', '##a', {}, 2026], at: NOW }, { hashtags: ['2026'] }],
  ['a foreign address', { image: { dataUrl: 'https://example.com/a.png' }, at: NOW }, null],
  [
    'a photo beside bad tags',
    { hashtags: ['-'], image: { dataUrl }, at: NOW },
    { image: { dataUrl, name: 'gorsel.jpg' } },
  ],
] as const)('what is found in storage is checked: %s', ([, stored, taken]) => {
  // Written directly, past `saveHandoff`, so that missing dates and malformed entries can be
  // tried.
  sessionStorage.setItem(TOOL_HANDOFF_STORAGE_KEY, JSON.stringify(stored))
  expect(takeHandoff(NOW)).toEqual(taken)
  // Rejected data must be gone as well.
  expect(sessionStorage.getItem(TOOL_HANDOFF_STORAGE_KEY)).toBeNull()
})
